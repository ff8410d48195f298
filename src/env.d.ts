/// <reference types="vite/client" />

/** True where the component gallery is part of the app: in development and in browser tests. */
declare const __GALLERY__: boolean

interface ImportMetaEnv {
  readonly VITE_API_ENV?: string
  readonly VITE_LOCAL_API_URL?: string
  readonly VITE_UAT_API_HOST?: string
  readonly VITE_UAT_WEB_HOST?: string
  readonly VITE_LUMO_API_HOST?: string
  readonly VITE_LUMO_WEB_HOST?: string
  readonly VITE_IMAGE_HOST?: string
  readonly VITE_SPECIAL_LOGIN_PHONE?: string
  readonly VITE_STORAGE_DOMAIN?: string
}

declare module '*.vue' {
  import type { DefineComponent } from 'vue'
  const component: DefineComponent<object, object, unknown>
  export default component
}

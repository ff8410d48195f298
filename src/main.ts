import { createSSRApp } from 'vue'
import App from './App.vue'
import { permission } from './directives/permission'
import './hooks/use-close-on-back' // hears of a way back before the framework's router does
import DefaultLayout from './layouts/DefaultLayout.vue'
import TabBarLayout from './layouts/TabBarLayout.vue'
import './platform/element-queries'
import { createStores } from './store'
import { useAuthStore } from './store/modules/auth.store'
import { fileUploader } from './utils/file-uploader'
import { noteMessage, repeatMessage } from './utils/loading-indicator'
import { connectSession } from './utils/request'
import './ui/kit-popup'

uni.addInterceptor('showToast', { invoke: noteMessage })
// #ifdef APP
uni.addInterceptor('navigateBack', { success: repeatMessage })
// #endif

export function createApp() {
  const app = createSSRApp(App)
  app.use(createStores())
  app.directive('Permission', permission)
  app.component('layout-default-uni', DefaultLayout)
  app.component('layout-tabbar-uni', TabBarLayout)
  connectSession({
    token: () => useAuthStore().token,
    systemType: () => useAuthStore().systemType,
    end: () => useAuthStore().logout(),
  })
  fileUploader.whoUploads = () => ({ brandId: useAuthStore().brandInfo?.id, staffId: useAuthStore().staffInfo?.id })
  return { app }
}

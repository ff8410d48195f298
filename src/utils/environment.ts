export type EnvironmentName = 'dev' | 'local' | 'test' | 'uat' | 'lumo'

export interface Environment {
  /** Base URL of the REST service. */
  apiBaseUrl: string
  /** Host of the web pages that members open, such as the payment page. */
  saasUrl: string
}

const settings = import.meta.env
const apiPath = '/api'
/** Of the development back end. Whole, because members open it on their own phones. */
const ownWebHost = `${typeof location === 'undefined' ? '' : location.origin}/web`

export const apiEnvironments: Record<EnvironmentName, Environment> = {
  // dev and test are answered on the app's own address by the development back end.
  dev: { apiBaseUrl: apiPath, saasUrl: ownWebHost },
  local: { apiBaseUrl: settings.VITE_LOCAL_API_URL ?? apiPath, saasUrl: ownWebHost },
  test: { apiBaseUrl: apiPath, saasUrl: ownWebHost },
  uat: { apiBaseUrl: `${settings.VITE_UAT_API_HOST}${apiPath}`, saasUrl: settings.VITE_UAT_WEB_HOST ?? '' },
  lumo: { apiBaseUrl: `${settings.VITE_LUMO_API_HOST}${apiPath}`, saasUrl: settings.VITE_LUMO_WEB_HOST ?? '' },
}

const isEnvironment = (name: string): name is EnvironmentName => name in apiEnvironments
const chosen = settings.VITE_API_ENV ?? 'dev'
const apiEnv: EnvironmentName = isEnvironment(chosen) ? chosen : 'dev'

/** Signed addresses of stored files lie on a host of this domain. */
export const storageDomain = settings.VITE_STORAGE_DOMAIN || '127.0.0.1'

/** The environment that this build works in. */
export const activeEnv = { apiEnv, ...apiEnvironments[apiEnv] }

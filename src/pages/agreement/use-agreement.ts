import { getCurrentInstance } from 'vue'
import { usePageParameters } from '@/hooks/use-page-parameters'

interface OpenedPage {
  getOpenerEventChannel?: () => UniApp.EventChannel | undefined
}

/** Whether the opener wants an answer, and the way to give it. For the page's own setup: only the page knows its opener. */
export function useAgreement() {
  const page = getCurrentInstance()?.proxy as OpenedPage | null
  const isOffered = !!usePageParameters<'pages/agreement/private'>().showAgree

  function accept() {
    page?.getOpenerEventChannel?.()?.emit('acceptAgreementStatus', { isAgree: true })
    uni.navigateBack()
  }

  return { isOffered, accept }
}

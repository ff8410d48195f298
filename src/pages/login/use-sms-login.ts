import { computed, onBeforeUnmount, ref, watch } from 'vue'
import { authApi, type Captcha, type LoginReply } from '@/api/auth'
import { afterBurst } from '@/utils/burst'
import { phonePattern } from '@/utils/patterns'
import type { ApiResponse } from '@/utils/request'
import { setSpecialLoginMode, specialLoginPhone } from './special-login'
import { useCountdown } from './use-countdown'

const say = (title: string) => void uni.showToast({ title, icon: 'none', duration: 3000 })

/** Phone number, then captcha, then the code that the SMS brings. */
export function useSmsLogin() {
  const phone = ref('')
  const captcha = ref<Captcha>()
  const captchaCode = ref('')
  const verifyCode = ref('')
  const isSmsSent = ref(false)
  const countdown = useCountdown()
  const isPhoneValid = computed(() => phonePattern.test(phone.value))

  /** Counts what makes answers under way worthless: an edit of the phone number, a newer captcha, leaving. */
  let sequence = 0

  function forgetCodes() {
    isSmsSent.value = false
    captchaCode.value = ''
    verifyCode.value = ''
  }

  const refreshCaptcha = afterBurst(async () => {
    const own = ++sequence
    try {
      const { data } = await authApi.getCaptcha()
      if (own !== sequence) return
      captcha.value = data
      forgetCodes()
    } catch {
      // the request has said why; a tap on the picture's place asks again
    }
  }, 500)

  watch(phone, (typed) => {
    sequence++
    refreshCaptcha.cancel()
    captcha.value = undefined
    forgetCodes()
    countdown.reset()
    if (!isPhoneValid.value) return
    setSpecialLoginMode(typed === specialLoginPhone)
    refreshCaptcha()
  })

  onBeforeUnmount(() => {
    sequence++
    refreshCaptcha.cancel()
  })

  /** Says what is missing of the phone number and the captcha. */
  function checkFields() {
    if (!phone.value) say('请输入您的手机号码')
    else if (!isPhoneValid.value) say('您的手机号码输入有误，请重新输入')
    else if (captchaCode.value) return true
    else {
      isSmsSent.value = false
      say('请输入图形验证')
    }
    return false
  }

  async function sendSms() {
    if (countdown.isRunning.value || !checkFields()) return
    countdown.start()
    const own = sequence
    const check = { captchaId: captcha.value?.captchaId ?? '', captchaCode: captchaCode.value, phone: phone.value }
    try {
      const { msg } = await authApi.checkCaptcha(check)
      if (own !== sequence) return
      isSmsSent.value = true
      verifyCode.value = ''
      uni.showToast({ title: msg || '验证码已发送', icon: 'success', duration: 3000 })
    } catch {
      if (own !== sequence) return
      countdown.reset()
      isSmsSent.value = false
      verifyCode.value = ''
      refreshCaptcha()
    }
  }

  function checkSmsCode() {
    if (!isSmsSent.value) {
      say(verifyCode.value ? '请输入正确的图形验证' : '请获取短信验证码')
      verifyCode.value = ''
    } else if (!verifyCode.value) say('请您输入短信验证码')
    else if (verifyCode.value.length !== 6) say('短信验证码输入错误，为6位数字验证码')
    else return true
    return false
  }

  /** Nothing when a field is missing; rejects when the back end refuses. */
  async function signIn(): Promise<ApiResponse<LoginReply | null> | undefined> {
    if (!checkFields() || !checkSmsCode()) return
    try {
      return await authApi.smsLogin({ verifyCode: verifyCode.value, phone: phone.value })
    } catch (error) {
      refreshCaptcha()
      throw error
    }
  }

  return { phone, isPhoneValid, captcha, captchaCode, verifyCode, countdown, refreshCaptcha, sendSms, signIn }
}

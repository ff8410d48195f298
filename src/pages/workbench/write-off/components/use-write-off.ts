import { reactive } from 'vue'
import { approvalApi } from '@/api/finance/approval'
import type { Member } from '@/api/member'
import { useForm } from '@/hooks/use-form'
import { useAuthStore } from '@/store/modules/auth.store'
import { textOrDash } from '@/utils/display-text'
import { VerifyChannel } from '@/utils/enumerations'
import { phonePattern } from '@/utils/patterns'
import { customerFields, findCustomer } from './customer'
import { useTyped } from './use-typed'
import { voucherFields } from './voucher-fields'

export const withoutBlanks = (text: string) => text.replace(/\s/g, '')
export const kindsOf = ({ memberTypes }: Member) => memberTypes?.map(({ name }) => name).join('、')

function explainKnown(known: Member, phone: string) {
  const facts = {
    手机号: phone,
    姓名: known.name,
    所属门店: known.storeName,
    身份: kindsOf(known),
    跟进人: known.staffName,
  }
  const content = Object.entries(facts).map(([label, value]) => `${label}：${textOrDash(value)}`)
  uni.showModal({ title: '添加失败，手机号已存在', content: content.join('\n'), showCancel: false })
}

/** A voucher on its way to being redeemed: what its code stands for, and whose phone it is. */
export function useWriteOff() {
  const auth = useAuthStore()
  const values = reactive({
    receiptCode: '',
    phone: '',
    // Of somebody new.
    name: '',
    gender: undefined as number | undefined,
    birthday: '' as number | string,
    staffId: auth.staffId,
    staffName: auth.staffInfo?.name ?? '',
  })
  const code = () => withoutBlanks(values.receiptCode)

  const voucher = useTyped(code, async (platformVerificationCode) => {
    const { data } = await approvalApi.preVerify({ storeId: auth.storeId, platformVerificationCode })
    return data ?? undefined
  })
  const member = useTyped(
    () => (phonePattern.test(values.phone) ? values.phone : ''),
    findCustomer,
  )

  /**
   * Somebody new may have become a member meanwhile: then staff are told, and confirm again for that member. A code may go
   * without its product, but only once they have read that its check failed, and when it fails again.
   */
  async function isReady() {
    if (!member.found.value) {
      const known = await member.look()
      if (known) explainKnown(known, values.phone)
      if (known || member.hasFailed.value) return false
    }
    const isFaultKnown = voucher.hasFailed.value
    await voucher.look()
    return isFaultKnown || !voucher.hasFailed.value
  }

  function redeem() {
    const { receiptCode: _, phone, name, ...customer } = values
    return approvalApi.verify({
      ...voucherFields(voucher.found.value),
      storeId: auth.storeId,
      storeName: auth.currentStore?.name ?? '',
      receiptCode: code(),
      verifyChannel: VerifyChannel.ON_SITE,
      phone,
      ...(member.found.value ? customerFields(member.found.value) : { userId: '', name: name.trim(), ...customer }),
    })
  }

  return { form: useForm({ values, isReady, send: redeem, done: '操作成功' }), voucher, member }
}

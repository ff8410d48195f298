/** Opens the phone's dialler. A browser shows the number. */
export function callPhone(phoneNumber: string, failure = '拨打电话失败') {
  if (!phoneNumber) return void uni.showToast({ title: '电话号码为空', icon: 'none' })
  const isMasked = phoneNumber.includes('*')
  if (isMasked) return void uni.showToast({ title: '暂无可用号码', icon: 'none' })
  // #ifdef APP
  uni.makePhoneCall({
    phoneNumber,
    fail: ({ errMsg }) => {
      if (!errMsg?.includes('cancel')) uni.showToast({ title: failure, icon: 'none' })
    },
  })
  // #endif
  // #ifdef H5
  void failure
  uni.showModal({ title: '拨打电话', content: phoneNumber, showCancel: false })
  // #endif
}

import type { DictEntry } from '../../src/api/dict'

/** Entries numbered from 1; the code is the id as text. */
const entries = (...names: string[]): DictEntry[] =>
  names.map((name, index) => ({ id: index + 1, code: String(index + 1), name }))

/** Sources that are shown, but can't be chosen. */
const madeByTheApp = ['会员邀请', '小程序注册']

/** The dictionaries that a brand keeps itself. */
export const brandDictionaries: Record<string, DictEntry[]> = {
  user_source: entries('自然到店', '朋友介绍', '地推活动', '美团/大众点评', '抖音', ...madeByTheApp).map((entry) =>
    madeByTheApp.includes(entry.name) ? { ...entry, type: 1 } : entry,
  ),
  user_level: entries('普通', '重点', 'VIP'),
  user_follow_up_type: entries('电话', '微信', '到店面谈', '短信'),
}

export const dictionaries: Record<string, DictEntry[]> = {
  user_consume_intention: entries('会员卡', '私教课', '团课', '游泳'),
  iot_entry_method: entries('人脸识别', '扫码', '手动录入'),
  iot_device_type: entries('面板机', '摄像头', '健身设备', '网络设备', '开关面板'),
  deposit_expense_type: entries('购卡/课', '续卡/课', '升卡/课'),
  industry_type: entries('体育健身', '休闲娱乐'),
  fitness_biz_type: entries('综合健身房', '私教工作室', '瑜伽馆', '游泳馆'),
  plan_train_type: entries('增肌', '减脂', '塑形', '体能提升', '康复'),
  intensity_pref: entries('低强度', '中强度', '高强度'),
  training_hobby: entries('力量训练', '有氧训练', '拉伸', '搏击'),
}

import type { FormData, FormFieldConfig } from '@/components/common/form/form-field'
import SelectorArea from '@/components/selectors/SelectorArea.vue'

const options = (...labels: string[]) => labels.map((label, index) => ({ label, value: index + 1 }))
const regions = [
  [{ label: '浙江省', value: '330000' }],
  [{ label: '杭州市', value: '330100' }],
  [{ label: '上城区', value: '330102' }],
]

/** One field of each kind that a form has. */
export const sampleFields: FormFieldConfig[] = [
  { type: 'input', prop: 'storeName', label: '门店名称', required: true },
  {
    type: 'input',
    prop: 'legalName',
    label: '营业执照上登记的门店经营主体全称',
    placeholder: '主体全称',
    labelConfig: { overflow: true, width: '200rpx' },
  },
  { type: 'input', prop: 'storeNo', label: '门店编号', defaultValue: '只读的值', edit: false },
  { type: 'upload', prop: 'video', label: '门店视频', config: { accept: 'video', limit: 1 } },
  { type: 'upload', prop: 'photos', label: '门店照片', config: { accept: 'image', limit: 9, multiple: true } },
  { type: 'input', mode: 'password', prop: 'password', label: '操作密码' },
  {
    type: 'input',
    mode: 'number',
    prop: 'cityCode',
    label: '所在城市',
    edit: false,
    disabled: true,
    formatter: (value) => `城市编码：${value}`,
  },
  { type: 'input', mode: 'textarea', prop: 'address', label: '详细地址' },
  { type: 'picker', mode: 'cascade', prop: 'region', label: '注册地区', disabled: true, options: regions },
  { type: 'component', prop: 'registeredArea', label: '登记区域', disabled: true, componentName: SelectorArea },
  { type: 'picker', prop: 'kind', label: '门店类型', options: options('直营店', '加盟店', '合作店') },
  { type: 'picker', mode: 'select', prop: 'size', label: '门店规模', config: { type: 'radio' }, options: options('大型', '中型', '小型') },
  {
    type: 'checkbox',
    prop: 'services',
    label: '提供服务',
    disabled: true,
    config: { inline: true },
    options: options('会员卡', '私教课', '团课', '游泳', '康复'),
  },
  {
    type: 'radio',
    prop: 'status',
    label: '门店状态',
    options: [
      { label: '正常', value: 1 },
      { label: '停用', value: 0 },
    ],
  },
  { type: 'slot', prop: 'area', label: '所在区域' },
  { type: 'date', prop: 'openedOn', label: '开业日期' },
  { type: 'date', prop: 'openedAt', label: '开业时间', placeholder: '请选择', config: { type: 'datetime' } },
  { type: 'switch', prop: 'isPublic', label: '对外展示' },
]

export const sampleValues = (): FormData => ({
  storeName: '湖滨店',
  legalName: '',
  video: [],
  photos: [],
  cityCode: 330100,
  address: '云澜路18号',
  region: ['330000', '330100', '330102'],
  registeredArea: ['330000', '330100', '330102'],
  kind: 1,
  size: 2,
  services: [1, 2],
  status: 1,
  area: [],
  openedOn: '2024-05-01',
  isPublic: true,
})

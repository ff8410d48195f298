import type { FitnessAction, FitnessMetric, Recipe } from '../../../src/api/training/fitness-library'
import type { Tools } from '../tools'

/** With the field of a body scan that holds its value; without one no scan knows it. */
export type Metric = FitnessMetric & { bodyMeasureCode?: string }

/** What the brand's coaches choose from. */
export interface LibraryRecords {
  metrics: Metric[]
  actionCategories: { id: number; title: string }[]
  actionTags: { id: number; name: string }[]
  actions: (FitnessAction & { categoryId: number; tagIds: number[] })[]
  recipes: (Recipe & { createTime: string })[]
}

const [strength, cardio] = [1, 2]

const metrics: [name: string, unit: string, bodyMeasureCode?: string][] = [
  ['体重', 'kg', 'weight'],
  ['脂肪量', 'kg', 'fat'],
  ['肌肉量', 'kg', 'muscle'],
  ['去脂体重', 'kg', 'ffb'],
  ['BMI', '', 'bmi'],
  ['基础代谢', 'kcal', 'bmr'],
  ['身体年龄', '岁', 'metabolicAge'],
  ['腰围', 'cm'],
  ['深蹲重量', 'kg'],
  ['平板支撑时长', '秒'],
]

const categories = ['胸部', '背部', '肩部', '手臂', '臀腿', '核心', '全身', '有氧', '拉伸']
const tags = ['杠铃', '哑铃', '壶铃', '固定器械', '自重', '弹力带']

const actions: [name: string, category: string, tags: string, pose: string, calories: number, sets?: number, reps?: number, restSeconds?: number][] = [
  ['杠铃卧推', '胸部', '杠铃', 'press', 0.6, 4, 10, 90],
  ['哑铃上斜卧推', '胸部', '哑铃', 'press', 0.55, 4, 12, 60],
  ['俯卧撑', '胸部', '自重', 'pushup', 0.4, 3, 15, 45],
  ['跪姿俯卧撑', '胸部', '自重', 'pushup', 0.3],
  ['俯身哑铃划船', '背部', '哑铃', 'row', 0.45, 4, 12, 60],
  ['坐姿器械划船', '背部', '固定器械', 'row', 0.4, 4, 12, 60],
  ['弹力带划船', '背部', '弹力带', 'row', 0.25, 3, 15, 45],
  ['哑铃肩推', '肩部', '哑铃', 'press', 0.45, 4, 10, 60],
  ['弹力带面拉', '肩部', '弹力带', 'row', 0.2, 3, 15, 45],
  ['哑铃弯举', '手臂', '哑铃', 'row', 0.3, 3, 12, 45],
  ['窄距俯卧撑', '手臂', '自重', 'pushup', 0.4, 3, 12, 45],
  ['杠铃深蹲', '臀腿', '杠铃', 'squat', 0.8, 5, 8, 120],
  ['高脚杯深蹲', '臀腿', '壶铃,哑铃', 'goblet', 0.6, 4, 12, 60],
  ['保加利亚分腿蹲', '臀腿', '哑铃,自重', 'split', 0.55, 3, 10, 60],
  ['罗马尼亚硬拉', '臀腿', '杠铃,哑铃', 'rdl', 0.7, 4, 10, 90],
  ['臀桥', '臀腿', '自重', 'bridge', 0.35, 3, 15, 45],
  ['弓步蹲', '臀腿', '自重,哑铃', 'lunge', 0.45, 3, 12, 60],
  ['倒蹬', '臀腿', '固定器械', 'press', 0.6, 4, 12, 60],
  ['坐姿腿屈伸', '臀腿', '固定器械', 'extension', 0.3, 3, 15, 45],
  ['登山跑', '核心', '自重', 'climber', 0.5, 3, 20, 30],
  ['平板支撑交替触肩', '核心', '自重', 'pushup', 0.35, 3, 16, 45],
  ['单腿臀桥', '核心', '自重', 'bridge', 0.4, 3, 12, 45],
  ['壶铃摆动', '全身', '壶铃', 'swing', 0.7, 4, 15, 60],
  ['波比跳', '全身', '自重', 'burpee', 1.1, 3, 10, 60],
  ['开合跳', '有氧', '自重', 'jack', 0.3, 3, 30, 30],
  ['原地高抬腿', '有氧', '自重', 'climber', 0.3, 3, 40, 30],
  ['有氧波比', '有氧', '自重', 'burpee', 0.9, 4, 12, 45],
  ['弓步伸展', '拉伸', '自重', 'lunge', 0.1, 2, 8, 15],
  ['仰卧桥式伸展', '拉伸', '自重', 'bridge', 0.1],
]
const cardioNames = new Set(['登山跑', '壶铃摆动', '波比跳', '开合跳', '原地高抬腿', '有氧波比'])

const recipes: [name: string, icon: string][] = [
  ['高蛋白早餐碗', 'bowl-food'], ['清蒸鲈鱼配糙米', 'fish'], ['鸡胸藜麦沙拉', 'plant'], ['燕麦牛奶水煮蛋', 'egg'], ['番茄牛腩配杂粮饭', 'cooking-pot'],
  ['虾仁西兰花', 'shrimp'], ['紫薯酸奶杯', 'orange-slice'], ['菌菇豆腐汤', 'bowl-steam'], ['香煎三文鱼配芦笋', 'fish-simple'], ['训练后香蕉奶昔', 'pint-glass'],
]

export function makeLibrary({ files, clock }: Tools): LibraryRecords {
  const actionCategories = categories.map((title, index) => ({ id: 41 + index, title }))
  const actionTags = tags.map((name, index) => ({ id: 71 + index, name }))
  return {
    metrics: metrics.map(([name, unit, bodyMeasureCode], index) => ({ id: 21 + index, name, unit, bodyMeasureCode })),
    actionCategories,
    actionTags,
    actions: actions.map(([actionName, categoryName, tagNames, pose, caloriesBurned, sets, reps, restSeconds], index) => ({
      id: 301 + index,
      actionName,
      actionType: cardioNames.has(actionName) ? cardio : strength,
      thumbnailUrl: files.action(pose),
      categoryId: actionCategories.find(({ title }) => title === categoryName)!.id,
      categoryName,
      tagIds: actionTags.filter(({ name }) => tagNames.split(',').includes(name)).map(({ id }) => id),
      caloriesBurned,
      sets,
      reps,
      restSeconds,
    })),
    recipes: recipes.map(([recipeName, icon], index) => ({
      id: 601 + index,
      recipeName,
      coverImage: [files.cover(icon, index)],
      createTime: clock.now().subtract(60 + index, 'day').format('YYYY-MM-DD HH:mm:ss'),
    })),
  }
}

import type { SurveyTemplate } from '../../../src/api/training/health-survey'

const [one, several, line, text] = [1, 2, 3, 4]
type Question = [type: number, content: string, ...options: string[]]

const make = (id: number, name: string, sections: Record<string, Question[]>): Required<SurveyTemplate> => {
  let questionId = id * 100
  const models = Object.entries(sections).map(([title, questions], index) => ({
    id: id * 10 + index,
    name: title,
    questions: questions.map(([questionType, content, ...optionContent]) => ({ id: ++questionId, questionType, content, optionContent })),
  }))
  return { id, name, questionCount: questionId - id * 100, models }
}

/** The brand's health questionnaires. */
export const makeQuestionnaires = () => [
  make(91, '新会员运动前健康筛查', {
    健康与病史: [
      [one, '医生是否说过您有心脏问题，只能在医生建议下运动？', '是', '否'],
      [one, '近一个月，休息时是否出现过胸痛？', '是', '否'],
      [one, '是否曾因头晕失去平衡，或失去过知觉？', '是', '否'],
      [several, '以下哪些情况您曾经有过？', '高血压', '糖尿病', '哮喘', '腰椎间盘突出', '膝关节损伤', '以上都没有'],
      [line, '目前在服用的药物'],
    ],
    运动习惯: [
      [one, '最近三个月每周运动几次？', '0次', '1–2次', '3–4次', '5次以上'],
      [several, '平时做哪些运动？', '跑步', '游泳', '瑜伽', '力量训练', '球类', '骑行', '徒步'],
      [one, '每天大约久坐多久？', '4小时以内', '4–8小时', '8小时以上'],
      [line, '每晚大约睡多久？'],
    ],
    目标与限制: [
      [several, '最想先改善的是什么？', '体重', '体型', '力量', '体能', '疼痛'],
      [text, '有没有做了会不舒服的动作？'],
      [text, '还有什么希望教练知道的？'],
    ],
  }),
  make(92, '产后恢复评估', {
    基本情况: [
      [line, '产后多少周？'],
      [one, '分娩方式', '顺产', '剖宫产'],
      [one, '医生是否已允许恢复运动？', '是', '否'],
    ],
    身体感受: [
      [several, '最近有哪些不适？', '腰背痛', '骨盆区疼痛', '漏尿', '腹直肌分离', '以上都没有'],
      [text, '最希望先恢复什么？'],
    ],
  }),
  make(93, '中老年体能筛查', {
    日常活动: [
      [one, '能否不扶扶手上两层楼？', '能', '有些吃力', '不能'],
      [one, '近半年是否跌倒过？', '是', '否'],
      [line, '最近一次体检的血压'],
    ],
  }),
]

import type { Random } from '../random'

const surnames = [...'王李张刘陈杨赵黄周吴徐孙胡朱高林何郭马罗梁宋郑谢韩唐冯于董萧程曹袁邓许傅沈曾彭吕苏卢蒋蔡贾丁魏薛叶阎余潘杜戴夏钟汪田任姜范方石姚谭廖邹熊金陆郝孔白崔康毛邱秦江史顾侯邵孟龙万段雷钱汤尹黎易常武乔贺赖龚文', '欧阳', '上官', '司徒', '诸葛']
const femaleNames = ['嘉宁', '思雨', '雨桐', '若彤', '佳怡', '静', '婷', '欣妍', '晓雯', '梦琪', '诗涵', '雅琴', '美玲', '丹', '雪', '可欣', '语嫣', '慧敏', '芷若', '曼青', '倩', '安然', '书瑶', '念慈', '依诺', '秋月', '琳', '小曼', '海燕', '映雪']
const maleNames = ['一鸣', '思远', '浩然', '子轩', '俊杰', '伟', '磊', '志强', '天宇', '明哲', '建国', '宇航', '博文', '鹏', '睿', '泽宇', '文斌', '凯', '承志', '铭', '嘉豪', '晨', '振华', '一凡', '立群', '家辉', '勇', '子墨', '云飞', '海涛']
/** As long as a name may be. */
const longNames = ['阿卜杜热依木·买买提', '古丽娜扎尔·艾尼瓦尔', '上官婉清·凯瑟琳娜']
const female = 2

export function nameFor(random: Random, gender: number, index: number) {
  if (index % 41 === 17) return longNames[index % longNames.length]
  return random.pick(surnames) + random.pick(gender === female ? femaleNames : maleNames)
}

/** Eleven digits that no network has given out, another one for each index. */
export const phoneFor = (index: number) => `101${String((index * 48_271_093 + 16_402_275) % 100_000_000).padStart(8, '0')}`

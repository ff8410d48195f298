import { act, each, heading, numeral, ok, shareGround, shortcut, small, wait, type Picture } from './picture'

const planIcons = {
  training: 'barbell',
  cardio: 'person-simple-run',
  repetitions: 'repeat',
  stages: 'stairs',
  phase: 'stairs',
  calories: 'fire',
  duration: 'timer',
  cycles: 'calendar-check',
  'preparation-times': 'notebook',
  'start-date': 'calendar-blank',
  'end-date': 'calendar-check',
}

const parts = (folder: string, name = 'part'): Record<string, Picture> =>
  Object.fromEntries([1, 2, 3, 4, 5].map((part) => [`training-management/${folder}${name}${part}.png`, numeral(part, '#fff', act)]))

const stageColors = [act, ok, wait, '#7a5af0', '#00a0b0', '#d9577a']

export const trainingPictures: Record<string, Picture> = {
  ...each(planIcons, (name) => `training-management/plan/${name}.svg`, shortcut),
  ...parts('plan-share-'),
  ...parts('preparation-class/'),
  ...parts('review/'),
  ...Object.fromEntries(
    stageColors.map((color, index) => [
      `training-management/training-plan-share-calendar-marker-${index + 1}.png`,
      small('barbell-fill', color),
    ]),
  ),
  'training-management/training-plan-share-calendar-marker.png': small('barbell-fill', '#a3a9b5'),
  'training-management/training-plan-share-background.png': shareGround('#016fde', '#7cbcff'),
  'training-management/training-plan-share-footer.png': { drawing: 'share-footer', size: 1125 },
  'training-management/training-plan-share-date-icon.png': shortcut('calendar-blank'),
  'training-management/training-plan-share-goal-icon.png': shortcut('target'),
  'training-management/plan-title.png': heading('训练计划'),
  'training-management/review/share-background.png': shareGround('#0a7ad8', '#8fd0ff'),
  'training-management/review/assessment-conclusion.png': shortcut('clipboard-text'),
  'training-management/review/metric-change-conclusion.png': shortcut('chart-line-up'),
  'training-management/review/diet-advice.png': shortcut('bowl-food', ok),
  'icon/training-goal-target.png': shortcut('target', ok),
}

import { stageColors } from '../src/components/business/share/stage-colors'
import { each, heading, ok, shortcut, type Picture } from './picture'
import { shareFigure, shareGround, shareMarker, shareNumeral } from './share-art'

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

export const trainingPictures: Record<string, Picture> = {
  ...each(planIcons, (name) => `training-management/plan/${name}.svg`, shortcut),
  ...Object.fromEntries([1, 2, 3, 4, 5].map((part) => [`training-management/share-part${part}.png`, shareNumeral(part)])),
  ...Object.fromEntries(
    stageColors.map((color, index) => [
      `training-management/share-calendar-marker-${index + 1}.png`,
      shareMarker(color),
    ]),
  ),
  'training-management/share-calendar-marker.png': shareMarker(),
  'training-management/share-ground.png': shareGround,
  'training-management/share-plan-title.png': heading('训练计划'),
  'training-management/share-plan-figure.png': shareFigure('running'),
  'training-management/share-review-title.png': heading('训练复盘'),
  'training-management/share-review-figure.png': shareFigure('cheering'),
  'training-management/share-preparation-title.png': heading('备课计划'),
  'training-management/share-preparation-figure.png': shareFigure('lifting'),
  'training-management/share-footer.png': { drawing: 'share-footer', size: 1125 },
  'training-management/share-date-icon.png': shortcut('calendar-blank'),
  'training-management/share-goal-icon.png': shortcut('target'),
  'training-management/review/assessment-conclusion.png': shortcut('clipboard-text'),
  'training-management/review/metric-change-conclusion.png': shortcut('chart-line-up'),
  'training-management/review/diet-advice.png': shortcut('bowl-food', ok),
  'icon/training-goal-target.png': shortcut('target', ok),
}

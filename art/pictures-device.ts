import { act, care, drawing, each, label, ok, rest, shortcut, small, wait, type Picture } from './picture'

const measures = {
  weight: 'scales',
  fat: 'drop-half',
  'fat-free-body-weight': 'person-arms-spread',
  'inorganic-salt': 'bone',
  muscle: 'hand-fist',
  protein: 'egg',
  water: 'drop',
  bmi: 'gauge',
  'basal-metabolism': 'fire',
  'body-age': 'hourglass-medium',
  gender: 'gender-intersex',
  height: 'ruler',
}

const cardMeasures = {
  'body-composition': 'scales',
  'basal-metabolic-rate': 'fire',
  'body-mass-index': 'gauge',
  weight: 'drop-half',
  'fat-free-body-weight': 'person-arms-spread',
  protein: 'hourglass-medium',
}

const devices = {
  'panel-machine': 'device-tablet',
  camera: 'security-camera',
  fitness: 'barbell',
  network: 'wifi-high',
  'switch-panel': 'toggle-right',
  'panel-machine-icon': 'door-open',
  'switch-panel-icon': 'lightbulb',
}

const large = (icon: string, color: string): Picture => ({ icon: `${icon}-duotone`, color, size: 720 })

export const devicePictures: Record<string, Picture> = {
  ...each(measures, (name) => `iot/${name}.webp`, shortcut),
  ...each(cardMeasures, (name) => `iot/body-measure-card/${name}.png`, shortcut),
  ...each(devices, (name) => `iot/${name}.png`, shortcut),
  'iot/light-open.png': large('lightbulb-filament', '#f0a100'),
  'iot/light-close.png': large('lightbulb', rest),
  'iot/panel-machine-img.png': large('device-tablet', act),
  'iot/control-open.png': small('power', ok),
  'iot/control-close.png': small('power', rest),
  'iot/body-bg.webp': drawing('body-time', 1053),
  'iot/time.webp': small('clock', '#fff'),
  'iot/date.webp': small('calendar-blank', label),
  'iot/dropdown.webp': small('caret-down', label),
  'iot/normal.webp': small('smiley-fill', ok),
  'iot/overweight.webp': small('warning-circle-fill', wait),
  'iot/segment-muscle-body.webp': drawing('body-muscle', 957),
  'iot/segment-fat-body.webp': drawing('body-fat', 957),
  'iot/video-play.png': { icon: 'play-circle-fill', color: '#fff', size: 192 },
  'iot/video-delete.png': small('trash', care),
  'iot/video-cover-edit.png': small('image', act),
  'iot/video-rename.png': small('pencil-simple-line', act),
  'iot/video-upload-placeholder.png': { drawing: 'video-placeholder', size: 720 },
  'icon/coach-schedule-export-background.webp': { drawing: 'schedule-head', size: 1500 },
}

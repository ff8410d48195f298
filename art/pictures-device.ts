import { act, care, drawing, each, label, ok, shortcut, small, wait, type Picture } from './picture'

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
}

export const devicePictures: Record<string, Picture> = {
  ...each(measures, (name) => `iot/${name}.webp`, shortcut),
  ...each(cardMeasures, (name) => `iot/body-measure-card/${name}.png`, shortcut),
  ...each(devices, (name) => `iot/${name}.png`, shortcut),
  'iot/panel-machine-icon.png': drawing('door', 168),
  'iot/switch-panel-icon.png': drawing('light', 168),
  'iot/light-open.png': drawing('light-on', 720),
  'iot/light-close.png': drawing('light-off', 720),
  'iot/panel-machine-img.png': drawing('door', 720),
  'iot/control-open.png': small('power', ok),
  'iot/control-close.png': small('power', label),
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

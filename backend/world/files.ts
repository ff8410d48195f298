import { Refusal } from '../refusal'
import { drawDocument } from './document'
import { drawBody, drawCover, drawPage, drawPortrait, drawRoom } from './pictures'
import { drawAction } from './training/action-pictures'

export interface StoredFile {
  /** Media type. */
  type: string
  /** Demo pictures are drawn when somebody looks at them. */
  content: Uint8Array | (() => string | Uint8Array)
}

/** Where everything lies that the app stores. It shares its host with app and API, which use other first segments. */
export const storageFolder = 'files'

/** The object storage. Requests name a file by its key, replies by its signed address: records hold the latter. */
export class StoredFiles {
  private readonly files = new Map<string, StoredFile>()

  constructor(readonly host: string) {}

  put(key: string, file: StoredFile) {
    this.files.set(key, file)
  }

  get(key: string) {
    return this.files.get(key)
  }

  /** All that lies here now, for another storage. */
  all() {
    return [...this.files]
  }

  /** For a key that a request brings; "" (no file) stays so. */
  urlOf(key: string) {
    if (key === '') return ''
    if (!this.files.has(key)) throw new Refusal(`存储中没有这个文件：${key}`)
    return `${this.host}/${key.split('/').map(encodeURIComponent).join('/')}?signature=development`
  }

  /** The other way, for rich text, which names its pictures by their keys. */
  keyOf(url: string) {
    return decodeURIComponent(url.slice(this.host.length + 1).split('?')[0])
  }

  /** Demo pictures, by a number of the record they belong to. Each gives the signed address. */
  portrait(seed: number, sex = 1) {
    return this.draw(`portrait-${sex}-${seed % 60}`, () => drawPortrait(seed % 60, sex))
  }

  body(seed: number, isAfter: boolean) {
    return this.draw(`body-${seed % 60}-${isAfter ? 'after' : 'before'}`, () => drawBody(seed % 60, isAfter))
  }

  room(seed: number) {
    return this.draw(`room-${seed % 5}`, () => drawRoom(seed))
  }

  /** Somebody doing an exercise: "squat", "row" … */
  action(pose: string) {
    return this.draw(`action-${pose}`, () => drawAction(pose))
  }

  /** The icon's name is one of the Phosphor set: "barbell", "person-simple-run" … */
  cover(icon: string, seed = 0) {
    return this.draw(`${icon}-${seed % 5}`, () => drawCover(icon, seed))
  }

  /** A PDF with a heading and some lines. */
  document(title: string, lines: string[]) {
    const key = `${storageFolder}/demo/${title}.pdf`
    this.put(key, { type: 'application/pdf', content: () => drawDocument(title, lines) })
    return this.urlOf(key)
  }

  /** The picture of one page of a document. */
  page(name: string, title: string, paragraphs: string[]) {
    return this.draw(name, () => drawPage(title, paragraphs))
  }

  private draw(name: string, content: () => string) {
    const key = `${storageFolder}/demo/${name}.svg`
    this.put(key, { type: 'image/svg+xml', content })
    return this.urlOf(key)
  }
}

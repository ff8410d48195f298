import type { Frame } from '@playwright/test'
import type { Clock } from './clock'
import type { Journal } from './journal'

export interface Answer {
  index: number
  value?: string
}

/** Something that the phone itself draws over the app. */
interface Piece {
  text: string
  title?: string
  /** From left to right; the last says yes. */
  buttons?: string[]
  /** A picture over the whole screen. */
  picture?: string
  /** What a field for text says while it is empty. */
  hint?: string
  /** It takes every tap. */
  covers?: boolean
  /** A message that was taken away. */
  isOver?: boolean
  answer?: (answer: Answer) => void
}

interface WaitingOptions {
  modal?: boolean
  loading?: { display?: string; icon?: string }
}

/** Messages, the waiting sign and dialogs. */
export class Overlay {
  private readonly pieces = new Map<number, Piece>()
  private lastId = 0

  constructor(private readonly options: { clock: Clock; journal: Journal; update: () => void }) {}

  /** They are drawn into the view that is seen, under the names that the browser build has for them: stories find both alike. */
  draw(frame: Frame) {
    const pieces = [...this.pieces].map(([id, { answer: _, ...piece }]) => ({ id, ...piece }))
    return frame.evaluate(drawPieces, pieces)
  }

  answer(id: number, answer: Answer) {
    const piece = this.pieces.get(id)
    this.remove(id)
    piece?.answer?.(answer)
  }

  private add(piece: Piece) {
    const id = ++this.lastId
    this.pieces.set(id, piece)
    this.options.update()
    return id
  }

  /**
   * A busy machine looks late: a message is found a little longer, until the next tap or the next message, though it covers
   * nothing any more. How long it stood, the journal knows.
   */
  clearMessages() {
    for (const [id, { isOver }] of this.pieces) if (isOver) this.remove(id)
  }

  private remove(id: number) {
    if (this.pieces.delete(id)) this.options.update()
  }

  private ask(piece: Piece) {
    this.options.journal.note('dialog', [piece.title, piece.text, piece.buttons?.join('/')].filter(Boolean).join(': '))
    this.add({ covers: true, ...piece })
  }

  /** As `plus.nativeUI` has them. */
  parts() {
    const { clock, journal } = this.options
    const say = (text: string, covers = false) => {
      const message = journal.beginMessage(text, clock.now())
      const piece: Piece = { text, covers }
      this.clearMessages()
      const id = this.add(piece)
      return () => {
        message.gone ??= clock.now()
        Object.assign(piece, { covers: false, isOver: true })
        this.options.update()
        clock.set(() => this.remove(id), 8000)
      }
    }
    const signs = new Set<() => void>()
    return {
      toast: (text: string) => void clock.set(say(text), 2000),
      showWaiting: (text: string, { modal, loading = {} }: WaitingOptions = {}) => {
        const isMessage = loading.display === 'none' || loading.icon
        const id = isMessage ? undefined : this.add({ text, covers: modal })
        const close = isMessage ? say(text, modal) : () => this.remove(id!)
        signs.add(close)
        return journal.standIn('waiting', { close })
      },
      closeWaiting: () => signs.forEach((close) => close()),
      previewImage: (urls: string[], { current = 0 }: { current?: number }) =>
        void this.add({ text: '', picture: urls[current], covers: true }),
      alert: (text: string, answer: Piece['answer'], title?: string, button = '确定') =>
        this.ask({ text, title, buttons: [button], answer }),
      confirm: (text: string, answer: Piece['answer'], title: string, _buttons: unknown, buttons: string[]) =>
        this.ask({ text, title, buttons, answer }),
      prompt: (text: string, answer: Piece['answer'], title: string, hint: string, buttons: string[]) =>
        this.ask({ text, title, buttons, hint, answer }),
      /** The app asks one thing this way: where a picture comes from. The file chooser takes the place of both, camera and album. */
      actionSheet: (_options: object, answer: (answer: Answer) => void) => void setTimeout(() => answer({ index: 2 })),
    }
  }
}

/** Runs inside the view. What stands already stays as it is, with what was typed into it. */
function drawPieces(pieces: (Omit<Piece, 'answer'> & { id: number })[]) {
  const add = (parent: Element, kind: string, className: string, text = '') =>
    parent.appendChild(Object.assign(document.createElement(kind), { className, textContent: text }))
  const overlay = document.querySelector('phone-overlay') ?? document.documentElement.appendChild(document.createElement('phone-overlay'))
  for (const old of [...overlay.children]) if (!pieces.some(({ id }) => String(id) === old.id)) old.remove()
  for (const { id, text, title, buttons, picture, hint, covers } of pieces) {
    const old = document.getElementById(String(id))
    if (old) {
      old.style.pointerEvents = covers ? 'auto' : 'none'
      continue
    }
    const cover = add(overlay, 'div', '')
    cover.id = String(id)
    cover.style.cssText = `position: fixed; inset: 0; z-index: 99999; display: flex; align-items: center; justify-content: center;
      pointer-events: ${covers ? 'auto' : 'none'}; font: 16px/1.5 sans-serif; white-space: pre-wrap`
    const box = add(cover, 'div', buttons ? 'uni-modal' : 'uni-toast')
    box.style.cssText = `max-width: 80%; padding: 16px; border-radius: 8px; ${buttons ? 'background: white; box-shadow: 0 0 0 999px #0006' : 'background: #000a; color: white'}`
    if (picture) Object.assign(add(box, 'img', 'uni-system-preview-image'), { src: picture })
    if (title) add(box, 'b', 'uni-modal__title', title)
    add(box, 'div', 'uni-modal__bd', text)
    const field = hint === undefined ? undefined : (add(box, 'textarea', 'uni-modal__textarea') as HTMLTextAreaElement)
    if (field) field.placeholder = hint!
    buttons?.forEach((name, index) => {
      const button = add(box, 'div', `uni-modal__btn uni-modal__btn_${index === buttons.length - 1 ? 'primary' : 'default'}`, name)
      button.style.cssText = 'display: inline-block; padding: 12px'
      button.onclick = () => (window as unknown as { __answer: (...given: unknown[]) => void }).__answer(id, { index, value: field?.value })
    })
  }
}

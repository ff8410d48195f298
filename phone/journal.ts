interface Message {
  text: string
  begun: number
  gone?: number
  /** The person has gone on meanwhile: something else may take its place. */
  isPast?: boolean
}

/** Time enough to read a message, and how soon it comes back, or another takes its place, also on a busy machine: milliseconds. */
const readable = 1000
const blink = 500

/** What went wrong, and what happened besides. */
export class Journal {
  faults: string[] = []
  /** Dialogs, warnings, requests. */
  events: string[] = []
  private readonly messages: Message[] = []
  /** Calls to parts of a phone that don't exist here: nothing is proved of them. */
  readonly lacking = new Set<string>()

  fault(where: string, error: unknown) {
    const { message, stack } = (error ?? {}) as Partial<Error>
    this.faults.push(`${where}: ${stack ? `${message}\n${stack.split('\n').slice(0, 6).join('\n')}` : String(error)}`)
  }

  note(kind: string, text: unknown) {
    this.events.push(`${kind}: ${typeof text === 'string' ? text : JSON.stringify(text)}`)
  }

  /** Whoever takes the message away says when it was gone. */
  beginMessage(text: string, begun: number) {
    this.note('message', text)
    const last = this.messages.at(-1)
    if (last?.text === text && begun - (last.gone ?? begun) < blink) return Object.assign(last, { gone: undefined })
    const message: Message = { text, begun }
    this.messages.push(message)
    return message
  }

  /** It is heard of after what the app does at once. */
  noteTap(at: number) {
    for (const message of this.messages) message.isPast ||= at - (message.gone ?? at) < blink
  }

  /** The messages that were taken away before anybody could read them. A newer one may take the place of an old one at any time. */
  get unread() {
    return this.messages.flatMap(({ text, begun, gone = Infinity, isPast }, index) => {
      const isReplaced = this.messages[index + 1]?.begun - gone < blink
      return gone - begun < readable && !isReplaced && !isPast ? [`${text}: ${gone - begun} ms`] : []
    })
  }

  /** An object that knows only what stands in it; a call to anything else is noted and does nothing. */
  standIn<Known extends object>(name: string, known: Known): Known {
    return new Proxy(known, {
      get: (target, key) => {
        if (key in target || typeof key === 'symbol') return Reflect.get(target, key)
        if (key === 'then' || key === 'toJSON' || key.startsWith('__')) return undefined
        this.lacking.add(`${name}.${key}`)
        return () => undefined
      },
    })
  }
}

/** What went wrong, and what happened besides. */
export class Journal {
  faults: string[] = []
  /** Toasts, dialogs, warnings, requests. */
  events: string[] = []
  /** Calls to parts of a phone that don't exist here: nothing is proved of them. */
  readonly lacking = new Set<string>()

  fault(where: string, error: unknown) {
    const { message, stack } = (error ?? {}) as Partial<Error>
    this.faults.push(`${where}: ${stack ? `${message}\n${stack.split('\n').slice(0, 6).join('\n')}` : String(error)}`)
  }

  note(kind: string, text: unknown) {
    this.events.push(`${kind}: ${typeof text === 'string' ? text : JSON.stringify(text)}`)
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

/** Runs in the page's web view: only there can a form be scrolled whatever it lies in. */
const messages = '.wd-cell__error-message, .wd-input__error-message, .wd-textarea__error-message'

export default {
  methods: {
    /** `attempt` is the form's id and the number of the failed check. */
    revealFirstFault(attempt) {
      const [id, number] = attempt.split(' ')
      if (number === '0') return
      requestAnimationFrame(() => {
        const message = document.getElementById(id)?.querySelector(messages)
        message?.closest('.wd-cell')?.scrollIntoView({ behavior: 'smooth', block: 'center' })
      })
    },
  },
}

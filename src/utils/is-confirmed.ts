/** Milliseconds between two quick taps. */
const burst = 500
/** The question that stands open, and since when. */
let open = { content: '', since: -Infinity }

function ask(content: string, title: string, confirmColor?: string) {
  // A phone would lay a second question over the first for the second of two quick taps.
  if (content === open.content && Date.now() - open.since < burst) return Promise.resolve(false)
  open = { content, since: Date.now() }
  return new Promise<boolean>((resolve) => {
    const end = (isYes: boolean) => {
      open.since = -Infinity
      resolve(isYes)
    }
    uni.showModal({
      title,
      content,
      ...(confirmColor && { confirmColor }),
      success: ({ confirm }) => end(confirm),
      fail: () => end(false),
    })
  })
}

/** Asks before something that can't be undone: `if (await isConfirmed('确定取消吗？')) …` */
export const isConfirmed = (question: string, title = '提示') => ask(question, title)

/** As isConfirmed, with a red yes: before a record goes for good. */
export const isDeletionConfirmed = (question: string, title = '删除提醒') => ask(question, title, '#ff2e1f')

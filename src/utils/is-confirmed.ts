const ask = (content: string, title: string, confirmColor?: string) =>
  new Promise<boolean>((resolve) => {
    uni.showModal({
      title,
      content,
      ...(confirmColor && { confirmColor }),
      success: ({ confirm }) => resolve(confirm),
      fail: () => resolve(false),
    })
  })

/** Asks before something that can't be undone: `if (await isConfirmed('确定取消吗？')) …` */
export const isConfirmed = (question: string, title = '提示') => ask(question, title)

/** As isConfirmed, with a red yes: before a record goes for good. */
export const isDeletionConfirmed = (question: string, title = '删除提醒') => ask(question, title, '#ff2e1f')

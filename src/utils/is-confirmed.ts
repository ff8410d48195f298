/** Asks before something that can't be undone: `if (await isConfirmed('确定删除吗？')) …` */
export const isConfirmed = (question: string, title = '提示') =>
  new Promise<boolean>((resolve) => {
    uni.showModal({
      title,
      content: question,
      success: ({ confirm }) => resolve(confirm),
      fail: () => resolve(false),
    })
  })

/** The same work, but it fails when it takes longer. */
export function inTime<T>(work: Promise<T>, seconds: number) {
  return new Promise<T>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('等待超时')), seconds * 1000)
    work.then(resolve, reject).finally(() => clearTimeout(timer))
  })
}

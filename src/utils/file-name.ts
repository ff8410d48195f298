/** In lower case, without the point; empty when there is none. */
export function getFileExtensionAdvanced(address = '') {
  const path = address.replace(/^.*?https?:\/\/[^/?#]*([^?#]*)[^]*$/, '$1')
  const [name] = path.split(/[\\/]/).pop()!.split(/[?#]/)
  return /\.([^.]+)$/.exec(name)?.[1].trim().toLowerCase() ?? ''
}

/** A random UUID of version 4. */
export const uuid = () =>
  'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) => {
    const digit = Math.floor(Math.random() * 16)
    return (place === 'x' ? digit : 8 + (digit % 4)).toString(16)
  })

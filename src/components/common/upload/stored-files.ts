import type { UploadFile, UploadFileItem } from 'wot-design-uni/components/wd-upload/types'
import { urlToObjectKey } from '@/utils/stored-file'

/** A file in the object storage: its signed address, and the key that records keep. */
export interface StoredFile {
  name: string
  url: string
  path: string
}

const isFinished = (tile: UploadFile) => !tile.status || tile.status === 'success'

/** The stored file behind a finished tile: what its upload answered, or what the value already held. */
export function storedFile(tile: UploadFile): StoredFile {
  const { url, path, name } = (tile.response || {}) as Partial<StoredFile>
  const key = path || urlToObjectKey(url || tile.url)
  return { name: name || tile.name || key.split('/').pop() || key, url: url || tile.url, path: key }
}

export const storedFiles = (tiles: UploadFile[]) => tiles.filter(isFinished).map(storedFile)

/** The tiles for a new value. Files that are still on their way, or failed and can be tried again, keep their tiles. */
export function tilesFor(files: StoredFile[], tiles: UploadFile[]): UploadFile[] {
  const keys = files.map((file) => file.path)
  const shown = storedFiles(tiles).map((file) => file.path)
  // Unchanged: the kit must get the very list that it reported, or it loses its running uploads.
  if (keys.length === shown.length && keys.every((key) => shown.includes(key))) return tiles
  const kept = tiles.filter((tile) => !isFinished(tile) || keys.includes(storedFile(tile).path))
  const added = files.filter((file) => !shown.includes(file.path))
  return [...kept, ...added.map((file) => ({ ...file, response: file, status: 'success' as const }))]
}

/** A finished or failed upload whose tile the kit has lost, because the value changed meanwhile. */
export function settleTile(tiles: UploadFile[], tile: UploadFileItem, outcome: Partial<UploadFileItem>): UploadFile[] {
  if (tiles.some((one) => one.uid === tile.uid)) return tiles
  return [...tiles.filter((one) => one.url !== tile.url), { ...tile, ...outcome }]
}

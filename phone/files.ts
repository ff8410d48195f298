import { readFile } from 'node:fs/promises'
import { extname, join } from 'node:path'
import type { Activity } from './activity'
import type { Journal } from './journal'

type Done = (result?: unknown) => void

const mediaTypes: Record<string, string> = { '.png': 'image/png', '.svg': 'image/svg+xml' }

/** The phone's files: the app's own below "_www", what it has fetched or written below "_doc", and the album. */
export class PhoneFiles {
  private readonly written = new Map<string, Buffer>()
  readonly album: Buffer[] = []

  constructor(private readonly options: { folder: string; host: string; journal: Journal; activity: Activity }) {}

  private read = (path: string) =>
    path.startsWith('_www/') ? readFile(join(this.options.folder, path.slice(5))) : Promise.resolve(this.written.get(path))

  /** As `plus` has them. */
  parts() {
    const { host, journal, activity } = this.options
    const { written, album, read } = this
    const run = (work: () => Promise<void>, fail: Done) =>
      void activity.follow(work().catch((error) => (journal.note('file', String(error)), fail({ code: -4, message: String(error) }))))

    class FileReader {
      result = ''
      onload: Done = () => {}
      onerror: Done = () => {}
      readAsDataURL({ path }: { path: string }) {
        const load = async () => {
          const content = await read(path)
          if (!content) throw new Error(`no file ${path}`)
          this.result = `data:${mediaTypes[extname(path)] ?? 'application/octet-stream'};base64,${content.toString('base64')}`
          this.onload()
        }
        run(load, this.onerror)
      }
    }
    class Bitmap {
      private content = Buffer.alloc(0)
      loadBase64Data(data: string, done: Done) {
        this.content = Buffer.from(data.replace(/^.*,/, ''), 'base64')
        setTimeout(done)
      }

      save(path: string, _options: object, done: Done) {
        written.set(path, this.content)
        setTimeout(() => done({ target: path }))
      }

      clear() {}
    }
    let downloads = 0
    const createDownload = (url: string, { filename }: { filename: string }, done: (task: object, status: number) => void) => {
      const headers: Record<string, string> = {}
      const task = { filename: `${filename}${downloads++}${extname(new URL(url).pathname)}` }
      const fetchFile = async () => {
        if (!url.startsWith(host)) journal.fault('the app loads a file of another host', url)
        const answer = await fetch(url, { headers })
        written.set(task.filename, Buffer.from(await answer.arrayBuffer()))
        journal.note(`file ${answer.status}`, `${url} ${headers.Authorization ? 'signed in' : ''}`)
        done(task, answer.status)
      }
      return Object.assign(task, {
        addEventListener() {},
        setRequestHeader: (name: string, value: string) => void (headers[name] = value),
        start: () => run(fetchFile, () => done(task, 0)),
        abort() {},
      })
    }
    return {
      resolveLocalFileSystemURL: (path: string, done: Done) =>
        setTimeout(() => done({ file: (give: Done) => give({ path }), createReader: () => ({ readEntries() {} }) })),
      FileReader,
      nativeObj: { Bitmap },
      downloader: { createDownload },
      gallery: {
        save: (path: string, done: Done) => {
          album.push(written.get(path.replace(/^.*(?=_doc)/, ''))!) // it may come as an absolute path
          setTimeout(() => done({ path }))
        },
      },
    }
  }
}

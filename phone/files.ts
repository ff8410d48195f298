import { mkdtempSync, rmSync } from 'node:fs'
import { mkdir, readFile, stat, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { basename, dirname, extname, join } from 'node:path'
import type { Page } from '@playwright/test'
import sharp from 'sharp'
import type { Activity } from './activity'
import type { Journal } from './journal'

type Done = (result?: unknown) => void

const mediaTypes: Record<string, string> = { '.png': 'image/png', '.svg': 'image/svg+xml' }

/**
 * The phone's files: the app's own below "_www", what it has fetched, written or been given below "_doc".
 * Whoever chooses a picture or takes one is asked by the screen's file chooser; what they get, also in the album, is a download there.
 */
export class PhoneFiles {
  readonly documents = mkdtempSync(join(tmpdir(), 'phone-'))
  readonly album: Buffer[] = []

  constructor(private readonly options: { page: Page; folder: string; host: string; journal: Journal; activity: Activity }) {}

  /** Where the file lies on this machine. */
  find = (path: string) =>
    path.replace(/^file:\/\//, '').replace(/^_www/, this.options.folder).replace(/^_doc/, this.documents)

  remove() {
    rmSync(this.documents, { recursive: true })
  }

  private read = (path: string) => readFile(this.find(path))

  async write(path: string, content: Buffer) {
    await mkdir(dirname(this.find(path)), { recursive: true })
    await writeFile(this.find(path), content)
  }

  /** The paths of what somebody chooses; none when they back out. */
  private async choose(folder: string, multiple: boolean) {
    const files = await this.options.page.evaluate(
      (isSeveral) =>
        new Promise<{ name: string; data: string }[]>((resolve) => {
          const read = async (file: File) => {
            const bytes = new Uint8Array(await file.arrayBuffer())
            return { name: file.name, data: btoa(bytes.reduce((text, byte) => text + String.fromCharCode(byte), '')) }
          }
          const chooser = Object.assign(document.createElement('input'), { type: 'file', multiple: isSeveral })
          chooser.oncancel = () => resolve([])
          chooser.onchange = () => resolve(Promise.all([...chooser.files!].map(read)))
          chooser.click()
        }),
      multiple,
    )
    const keep = async ({ name, data }: (typeof files)[number]) => {
      const path = `_doc/${folder}/${name}`
      await this.write(path, Buffer.from(data, 'base64'))
      return path
    }
    return Promise.all(files.map(keep))
  }

  private async give(path: string) {
    const data = (await this.read(path)).toString('base64')
    await this.options.page.evaluate(
      ([download, href]) => Object.assign(document.createElement('a'), { download, href }).click(),
      [basename(path), `data:application/octet-stream;base64,${data}`],
    )
  }

  /** As `plus` has them. */
  parts() {
    const { host, journal, activity } = this.options
    const { album, read } = this
    const run = (work: () => Promise<unknown>, fail: Done) =>
      void activity.follow(work().catch((error) => (journal.note('file', String(error)), fail({ code: -4, message: String(error) }))))

    class FileReader {
      result = ''
      onload: Done = () => {}
      onerror: Done = () => {}
      readAsDataURL({ path }: { path: string }) {
        const load = async () => {
          this.result = `data:${mediaTypes[extname(path)] ?? 'application/octet-stream'};base64,${(await read(path)).toString('base64')}`
          this.onload()
        }
        run(load, this.onerror)
      }
    }
    const write = (path: string, content: Buffer) => this.write(path, content)
    class Bitmap {
      private content = Buffer.alloc(0)
      loadBase64Data(data: string, done: Done) {
        this.content = Buffer.from(data.replace(/^.*,/, ''), 'base64')
        setTimeout(done)
      }

      save(path: string, _options: object, done: Done, fail: Done) {
        run(() => write(path, this.content).then(() => done({ target: path })), fail)
      }

      clear() {}
    }
    /** Something on its way between the phone and the back end, which ends with a status: 0 is none. */
    const makeTask = <Task extends object>(
      url: string,
      task: Task,
      work: (headers: Record<string, string>) => Promise<Response>,
      done: (task: Task, status: number) => void,
    ) => {
      const headers: Record<string, string> = {}
      const start = async () => {
        if (!url.startsWith(host)) journal.fault('a file goes to or comes from another host', url)
        const { status } = await work(headers)
        journal.note(`file ${status}`, `${url} ${headers.Authorization ? 'signed in' : ''}`)
        done(task, status)
      }
      return Object.assign(task, {
        addEventListener() {},
        setRequestHeader: (name: string, value: string) => void (headers[name] = value),
        start: () => run(start, () => done(task, 0)),
        abort() {},
      })
    }
    let downloads = 0
    const createDownload = (url: string, { filename }: { filename: string }, done: (task: object, status: number) => void) => {
      const task = { filename: `${filename}${downloads++}${extname(new URL(url).pathname)}` }
      const load = async (headers: Record<string, string>) => {
        const answer = await fetch(url, { headers })
        await this.write(task.filename, Buffer.from(await answer.arrayBuffer()))
        return answer
      }
      return makeTask(url, task, load, done)
    }
    const createUpload = (url: string, _options: object, done: (task: object, status: number) => void) => {
      const form = new FormData()
      const files: [key: string, path: string][] = []
      const task = {
        responseText: '',
        addData: (name: string, value: string) => form.append(name, value),
        addFile: (path: string, { key }: { key: string }) => void files.push([key, path]),
      }
      const send = async (headers: Record<string, string>) => {
        for (const [key, path] of files) form.append(key, new Blob([new Uint8Array(await read(path))]), basename(path))
        const answer = await fetch(url, { method: 'POST', headers, body: form })
        task.responseText = await answer.text()
        return answer
      }
      return makeTask(url, task, send, done)
    }
    const choose = (folder: string, multiple: boolean, done: (paths: string[]) => void, fail: Done) =>
      run(() => this.choose(folder, multiple).then((paths) => (paths.length ? done(paths) : fail({ message: 'cancel' }))), fail)
    const entryOf = (path: string) => ({
      file: (done: Done) => done({ path }),
      getMetadata: (done: Done, fail: Done) => run(() => stat(this.find(path)).then(done), fail),
      createReader: () => ({ readEntries() {} }),
    })

    return {
      resolveLocalFileSystemURL: (path: string, done: Done) => setTimeout(() => done(entryOf(path))),
      getImageInfo: ({ src, success, fail }: { src: string; success: Done; fail: Done }) =>
        run(() => sharp(this.find(src)).metadata().then(({ width, height }) => success({ path: src, width, height })), fail),
      FileReader,
      nativeObj: { Bitmap },
      downloader: { createDownload },
      uploader: { createUpload },
      openDocument: (path: string, _options: unknown, done: Done, fail: Done) => run(() => this.give(path).then(done), fail),
      camera: {
        getCamera: () => ({
          captureImage: (done: (path: string) => void, fail: Done) => choose('camera', false, ([path]) => done(path), fail),
        }),
      },
      gallery: {
        pick: (done: (choice: { files: string[] }) => void, fail: Done, { maximum }: { maximum?: number }) =>
          choose('gallery', maximum !== 1, (files) => done({ files }), fail),
        save: (path: string, done: Done, fail: Done) => {
          const keep = async () => {
            album.push(await read(path))
            await this.give(path)
            done({ path })
          }
          run(keep, fail)
        },
      },
    }
  }
}

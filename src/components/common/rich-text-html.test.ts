import { describe, expect, it } from 'vitest'
import { editorHtml, viewerNodes } from './rich-text-html'

const image = (html: string) => viewerNodes(html, 'max-width: 100%;')[0]
const words = (html: string) => JSON.stringify(viewerNodes(html, '')).match(/(?<="text":")[^"]*/g)?.join('')

describe('what the viewer draws', () => {
  it.each([
    ['<img src=a.png onerror="steal()" alt=\'图\'>', { src: 'a.png', alt: '图', style: 'max-width: 100%;' }],
    ['<img alt=" style=\' onerror=steal()\' x=">', { alt: " style=' onerror=steal()' x=", style: 'max-width: 100%;' }],
    ['<IMG style="color:red">', { style: 'color:red; max-width: 100%;' }],
    ["<img style=' color:red; '>", { style: 'color:red; max-width: 100%;' }],
    ['<img style="">', { style: 'max-width: 100%;' }],
  ])('%s', (html, attrs) => {
    expect(image(html)).toEqual({ name: 'img', attrs, children: [] })
  })

  it('has the words of tags that the platform would freeze over or hide, and none of scripts', () => {
    const html = '<video><source src="a">没有视频</video><p>训练<o:p>前</o:p></p><style>p {}</style><script>steal()</script><!-- x -->'
    expect(words(html)).toBe('没有视频训练前')
    expect(words('BMI < 24，屈膝 45&deg;&mdash;90&deg;')).toBe('BMI &#60; 24，屈膝 45°—90°')
    expect(words(`${'<div>'.repeat(20_000)}训练`)).toBe('训练')
  })
})

describe('what the editor loads', () => {
  it.each([
    [
      '<table><tr><td>周一</td><td>深蹲</td></tr></table><p><font color="red">热身</font></p>',
      '<div>周一</div><div>深蹲</div><p>热身</p>',
    ],
    ['<img src="a?b=1&c=2" data-oss-path="files/a.png">', '<img src="a?b=1&#38;c=2" data-custom="ossPath=files/a.png">'],
    ['<img alt="\\>" class=" onerror=steal() ">', '<img alt="&#92;&#62;" class=" onerror=steal() ">'],
    ['<img alt="data-oss-path=" class=" onerror=steal() x=">', '<img alt="data-oss-path=" class=" onerror=steal() x=">'],
    ['<a href="/plan" onclick="steal()">1 < 2</a>', '<a href="/plan">1 &#60; 2</a>'],
  ])('%s', (html, loaded) => {
    expect(editorHtml(html)).toBe(loaded)
  })
})

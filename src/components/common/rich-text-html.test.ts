import { describe, expect, it } from 'vitest'
import { drawableHtml, editableHtml, safeHtml, styleImages } from './rich-text-html'

describe('safeHtml', () => {
  it.each([
    ['<p style="color:red">减脂<br/>计划</p>', '<p style="color:red">减脂<br/>计划</p>'],
    ['<img src=a.png onerror="steal()" alt=\'图\'>', '<img src="a.png" alt="图">'],
    ['<div innerHTML="<img src=x onerror=steal()>">x</div>', '<div>x</div>'],
    ['<!-- <a title="--><img src=x onerror=steal()>">', '<img src="x">">'],
    ['<p title="<img src=x onerror=steal()>">x</p>', '<p>x</p>'],
    ['<p class="<img src=x onerror=steal()>">x</p>', '<p class="img src=x onerror=steal()">x</p>'],
    ['<img alt="\\>" class=" onerror=steal() ">', '<img alt="" class=" onerror=steal() ">'],
    ['<script>steal()</script><p>x</p><script>steal()', '<p>x</p>'],
    ['<scr<script></script>ipt>steal()', 'steal()'],
    ['<p>训练<o:p></o:p></p>', '<p>训练</p>'],
    ['BMI < 24, <img src="x"onerror=steal()>', 'BMI &lt; 24, &lt;img src="x"onerror=steal()>'],
  ])('%s', (html, safe) => {
    expect(safeHtml(html)).toBe(safe)
  })
})

describe('drawableHtml', () => {
  it('leaves out what the platform would freeze over', () => {
    expect(drawableHtml('<video src="a"><source src="b"></video><H2>深蹲</H2><option>一</option>')).toBe('<H2>深蹲</H2>一')
  })
})

describe('editableHtml', () => {
  it('keeps the words of tags that the editor would lose them with, in their lines', () => {
    const table = '<table><tr><td>周一</td><td>深蹲</td></tr></table>'
    expect(editableHtml(`${table}<p><font color="red">热身</font></p>`)).toBe('<div>周一</div><div>深蹲</div><p>热身</p>')
  })
})

describe('styleImages', () => {
  const fit = 'max-width: 100%;'
  it.each([
    ['<img src="a">', `<img style="${fit}" src="a">`],
    ['<IMG style="color:red">', `<IMG style="color:red; ${fit}">`],
    ["<img src='a' style='color:red;'>", `<img src='a' style="color:red; ${fit}">`],
    ['<img style="">', `<img style="${fit}">`],
    ['<imgx style="a"><p style="b">', '<imgx style="a"><p style="b">'],
  ])('%s', (html, styled) => {
    expect(styleImages(html, fit)).toBe(styled)
  })
})

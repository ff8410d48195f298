/** What Android shows at the first start, before the app or anything in it runs, and the agreements that it links to. */
import { mkdirSync, writeFileSync } from 'node:fs'
import type { Agreement } from '../src/pages/agreement/agreement'
import { privacyPolicy } from '../src/pages/agreement/privacy-policy'
import { userAgreement } from '../src/pages/agreement/user-agreement'

const pages = 'hybrid/html'
const links = `<a href="${pages}/user-agreement.html">《用户服务协议》</a>和<a href="${pages}/privacy-policy.html">《隐私政策》</a>`

const prompt = {
  version: '1',
  prompt: 'template',
  title: '服务协议和隐私政策',
  message: `欢迎使用 Velantra。请阅读${links}，了解我们为登录、办理会员业务和排查故障收集哪些信息。相机、相册等权限只在用到时申请，可以拒绝。<br/>点击“同意”后开始使用。`,
  buttonAccept: '同意',
  buttonRefuse: '不同意',
  hrefLoader: 'default',
  backToExit: 'true',
  second: {
    title: '温馨提示',
    message: `同意${links}后才能使用 Velantra。`,
    buttonAccept: '同意并继续',
    buttonRefuse: '退出应用',
  },
}

function page({ title, opening, sections }: Agreement) {
  const paragraphs = (texts: Agreement['opening']) =>
    texts.map((text) => (typeof text === 'string' ? `<p>${text}</p>` : `<p><b>${text.strong}</b></p>`)).join('\n')
  return `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>body { margin: 20px; color: #1c1c1c; font: 16px/1.8 sans-serif } h1 { font-size: 20px } h2 { font-size: 17px }</style>
<h1>${title}</h1>
${paragraphs(opening)}
${sections.map(({ heading, paragraphs: texts }) => `<h2>${heading}</h2>\n${paragraphs(texts)}`).join('\n')}
</html>
`
}

export function writePrivacyPrompt(source: string) {
  mkdirSync(`${source}/${pages}`, { recursive: true })
  writeFileSync(`${source}/${pages}/privacy-policy.html`, page(privacyPolicy))
  writeFileSync(`${source}/${pages}/user-agreement.html`, page(userAgreement))
  writeFileSync(`${source}/androidPrivacy.json`, `${JSON.stringify(prompt, null, 2)}\n`)
}

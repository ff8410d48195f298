import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { routes, tabPages, type Route } from '../src/routes'

/** Writes the framework's pages file from the route table. */
export function writePagesFile(sourceDir: string, withGallery: boolean) {
  const file = join(sourceDir, 'pages.json')
  const text = JSON.stringify(pagesConfig(withGallery), null, 2) + '\n'
  // Left alone when nothing changed, so that a running development server doesn't start over.
  if (!existsSync(file) || readFileSync(file, 'utf8') !== text) writeFileSync(file, text)
}

const phoneBar = (backgroundImage: string) => ({ titleNView: { titleSize: '16px', titleAlign: 'center', backgroundImage } })

function pagesConfig(withGallery: boolean) {
  const pages: Route[] = withGallery ? [...routes, { path: 'pages/gallery/index', title: '组件' }] : [...routes]
  return {
    easycom: { custom: { '^wd-(.*)': 'wot-design-uni/components/wd-$1/wd-$1.vue' } },
    entryPagePath: 'pages/index/index',
    pages: pages.map(({ path, title = '', bar, isPlain }) => ({
      path,
      style: {
        navigationBarTitleText: title,
        navigationStyle: bar === 'standard' ? 'default' : 'custom',
        ...(isPlain && { navigationBarBackgroundColor: '#ffffff', 'app-plus': phoneBar('none') }),
      },
    })),
    globalStyle: {
      pageOrientation: 'portrait',
      backgroundColor: '#F8F8F8',
      backgroundColorTop: '#F4F5F6',
      backgroundColorBottom: '#F4F5F6',
      navigationBarBackgroundColor: '#F8F9FC',
      navigationBarTextStyle: 'black',
      navigationBarTitleText: 'Velantra',
      // Like the bars that pages draw: TopBar.vue.
      'app-plus': phoneBar('linear-gradient(to bottom, #cfe9ff, #ffffff)'),
      // A tablet shows more, not everything larger.
      rpxCalcMaxDeviceWidth: 480,
      rpxCalcBaseDeviceWidth: 420,
    },
    tabBar: {
      custom: true,
      height: '50px',
      list: tabPages.map(({ path, text, icon }) => ({
        pagePath: path,
        text,
        iconPath: `static/tabbar/${icon}.png`,
        selectedIconPath: `static/tabbar/${icon}-active.png`,
      })),
    },
  }
}

import { defineStore } from 'pinia'
import { nextTick, ref } from 'vue'
import type { ConfigProviderThemeVars } from 'wot-design-uni/components/wd-config-provider/types'
import { log } from '@/utils/log'

export type ThemeMode = 'light' | 'dark'

export interface ThemeColor {
  name: string
  value: string
  primary: string
}

const blue: ThemeColor = { name: '默认蓝', value: 'blue', primary: '#016FDE' }

/** The kit's colours. Sizes stand in styles/kit.scss, because the browser build leaves rpx unconverted here. */
const defaultThemeVars: ConfigProviderThemeVars & { cColorTheme: string } = {
  colorTheme: blue.primary,
  cColorTheme: blue.primary,
  colorDanger: '#F03C18',
  colorSuccess: '#33CD39',
  tagPrimaryColor: blue.primary,
  buttonPrimaryColor: '#fff',
  buttonInfoColor: '#8C8C8C',
  buttonInfoBgColor: 'rgba(217,217,217,0.3)',
  navbarColor: '#26292C',
  navbarBackground: '#fff',
  cellTitleColor: '#000',
  cellValueColor: 'rgb(28, 28, 28)',
  radioLabelColor: 'rgb(28, 28, 28)',
  inputPlaceholderColor: '#7F7F7F',
  tableStripeBg: '#F8F8F8',
}

export const useThemeStore = defineStore(
  'theme',
  () => {
    const theme = ref<ThemeMode>('light')
    const currentThemeColor = ref(blue)
    const themeVars = ref(defaultThemeVars)

    function setNavigationBarColor() {
      const isLight = theme.value === 'light'
      uni.setNavigationBarColor({
        frontColor: isLight ? '#000000' : '#ffffff',
        backgroundColor: isLight ? '#ffffff' : '#000000',
      })
      log('log', 'theme.store', `设置导航栏颜色 ${theme.value}`)
    }

    function toggleTheme(mode?: ThemeMode) {
      theme.value = mode ?? (theme.value === 'light' ? 'dark' : 'light')
      setNavigationBarColor()
    }

    function applyThemeColor() {
      themeVars.value = { ...themeVars.value, colorTheme: currentThemeColor.value.primary }
    }

    function setCurrentThemeColor(color: ThemeColor) {
      currentThemeColor.value = color
      applyThemeColor()
      log('log', 'theme.store', `主题色已设置: ${color.name}`)
    }

    function initTheme() {
      applyThemeColor()
      nextTick(setNavigationBarColor)
    }

    return {
      theme,
      currentThemeColor,
      themeVars,
      toggleTheme,
      setCurrentThemeColor,
      setNavigationBarColor,
      initTheme,
    }
  },
  { persist: { paths: ['theme', 'currentThemeColor', 'themeVars'] } },
)

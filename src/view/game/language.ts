import { host } from '#engine'
import { globals } from '../../global'
import { zqx } from '../../zqx'

const ART = { 0: 'art/', 1: 'art_en/', 2: 'art_kr/' } as const

/** The account's own choice (-1 stands for Chinese), else by the device. */
export function chooseLanguage(): void {
  const chosen = Number(zqx.CodeBase.getStorageAccInfo('LanguageNum')) || 0
  const { language } = host()
  console.log('手机语言-----', language)
  const index = chosen ? Math.max(chosen, 0) : language === 'zh' ? 0 : 1
  globals.LanguageIndex = index === 1 || index === 2 ? index : 0
}

/** Texts and pictures of the chosen language. */
export function setLanguage(): void {
  globals.ResNetPath = ART[globals.LanguageIndex]
  zqx.CodeBase.loadLangCnData()
  zqx.CodeBase.loadErrCnData()
}

import { settings } from './config'
import { globals, lang } from './global'
import { errTexts, i18nTexts, ownTexts } from './global/lang'
import { realNameTips, sureTexts } from './global/real_name_tips'
import { getConfigRealStr } from './mgrs/code_base/texts'
import { Config, hasTable } from './tables'

function fillTexts(ids: Record<string, number | readonly number[]>, table: 'i18n' | 'err', column: string) {
  const rows = hasTable(table) && Config(table)
  if (!rows) return
  const text = (id: number) => (rows[id] ? getConfigRealStr(rows[id], column) : '')
  const texts = lang as unknown as Record<string, string | string[]>
  for (const [name, id] of Object.entries(ids)) texts[name] = typeof id === 'number' ? text(id) : id.map(text)
}

/** Sets the fixed texts and the attribute names in the player's language. */
export function loadLangCnData() {
  fillTexts(i18nTexts, 'i18n', 'value')
  lang.EquipMentType = {}
  lang.EquipMentPerType = {}
  lang.BatBuffName = {}
  const attributes = hasTable('attribute') && Config('attribute')
  for (const [id, row] of Object.entries(attributes || {})) {
    lang.EquipMentType[Number(id)] = getConfigRealStr(row, 'value')
    lang.EquipMentPerType[Number(id)] = getConfigRealStr(row, 'value1')
    for (const serial of row.serial ?? []) lang.BatBuffName[serial] = getConfigRealStr(row, 'word')
  }
}

/** Sets the fixed texts that are there before the login. */
export function loadErrCnData() {
  fillTexts(errTexts, 'err', 'content')
  for (const [name, words] of Object.entries(ownTexts))
    lang[name as keyof typeof ownTexts] = words[globals.LanguageIndex]
  lang.RealNameTips = { ...realNameTips[globals.LanguageIndex], ...settings.RealNameTips }
  lang.StrSure = settings.StrSure ?? sureTexts[globals.LanguageIndex]
}

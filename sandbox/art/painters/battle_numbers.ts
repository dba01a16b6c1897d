/*
 * Draws each digit and word as a sign, packs the signs row by row into one sheet, and describes
 * where each of them lies. All signs are made before the packing, which needs their width and
 * height. Their markup is centred on (0, 0) and then moved to the middle of its place. Sizes stay
 * in window pixels until the end, where picture and description are both multiplied by DENSITY.
 */
import { arrow } from '../battle/shapes'
import { INK } from '../colours'
import { canWrite, lettering, needsSystemFonts } from '../lettering'
import type { Language, Painter } from '../painter'
import { at } from '../svg'

// The digits and words that rise over the units. Each language's folder has the words of that language.

const DENSITY = 2
/** In pixels of the window, like all sizes here. */
const WIDTH = 400

interface Style {
  size: number
  colour: string
  rim: string
}

const DAMAGE = { size: 38, colour: '#FF7A68', rim: '#731B2B' }
const GAIN = { size: 34, colour: '#8BE05A', rim: '#1D5418' }
const SP = { size: 31, colour: '#D2A8FF', rim: INK }
const ELEMENT = { size: 34, colour: '#FFD84A', rim: INK }
const CRITICAL = { ...DAMAGE, colour: '#FFB02A' }

/**
 * The keys are only beginnings of names: the digit is added to them, as in icon_hsz7.
 */
const DIGITS = { icon_hsz: DAMAGE, icon_lsz: GAIN, icon_zsz: SP, icon_jj_sz: ELEMENT }
const WORD_SIZE = 21
const WORDS: Record<string, [Style, zh: string, en: string, kr: string]> = {
  icon_sb: [{ ...SP, colour: '#8FD8FF' }, '闪避', 'Miss', '회피'],
  icon_bj: [CRITICAL, '暴击', 'Critical', '치명타'],
  icon_jsz: [DAMAGE, '溅射', 'Splash', '확산'],
  icon_ft: [DAMAGE, '反弹', 'Thorns', '반사'],
  icon_zj: [DAMAGE, '追击', 'Extra', '추가타'],
  icon_sw: [SP, '神威', 'Might', '위압'],
  icon_zz: [SP, '诅咒', 'Curse', '저주'],
  icon_jj_bj: [ELEMENT, '元素暴击', 'Surge', '원소 치명타'],
  icon_hf: [SP, '恢复SP', 'SP', 'SP 회복'],
  icon_js: [SP, '失去SP', 'SP', 'SP 감소'],
}
const SPEECH: Record<Language, [column: 1 | 2 | 3, ending: string]> = {
  zh: [1, ''],
  en: [2, '_yw'],
  kr: [3, '_hw'],
}

/** Around (0, 0). */
interface Sign {
  name: string
  width: number
  height: number
  markup: string
}

/** In shares of the size; a little too wide rather than too narrow. */
function advance(letter: string): number {
  if (needsSystemFonts(letter)) return 1
  if ('il '.includes(letter)) return 0.28
  if ('1-rt'.includes(letter)) return 0.43
  return letter === 'M' ? 0.84 : /[A-Z]/.test(letter) ? 0.65 : 0.57
}

/** White fading into its colour, in a rim, over a lip of ink. */
function written(name: string, text: string, { size, colour, rim }: Style, room = 0): Sign {
  // A fifth of the size, but at least 5: 7.6 for damage at 38, and 5 for words at 21, where a
  // fifth would be 4.2.
  const border = Math.max(5, size / 5)
  // Signs share one SVG, so the id holds all that the gradient depends on. The same id then means
  // the same gradient, as with fadeFF7A6838 for each digit of damage.
  const [base, id] = [size * 0.33, `fade${colour.slice(1)}${size}`]
  const fade = `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" x2="0" y1="${-size * 0.2}" y2="${size * 0.32}"><stop stop-color="#FFFFFF"/><stop offset="1" stop-color="${colour}"/></linearGradient>`
  // A 0 at size 38 takes 0.57 * 38 + 7.6 = 29.26, so 30 wide, and 38 + 7.6 + 6 = 51.6, so 52 high.
  return {
    name,
    width: Math.ceil([...text].reduce((sum, letter) => sum + advance(letter) * size, border + room)),
    height: Math.ceil(size + border + 6),
    markup:
      fade +
      lettering(text, 0, base + 3, size, INK, border) +
      lettering(text, 0, base, size, rim, border) +
      lettering(text, 0, base, size, `url(#${id})`),
  }
}

function signs(language: Language): Sign[] {
  const [column, ending] = SPEECH[language]
  // Only the words fall back to English; the names keep the ending of the language that was asked
  // for.
  const legible = language === 'en' || canWrite(language) ? column : SPEECH.en[0]
  const pointer = (name: string, turn: number) => ({
    name,
    width: 30,
    height: 30,
    markup: at(0, 0, arrow(SP.colour).markup, 0.24, turn),
  })
  return [
    ...Object.entries(DIGITS).flatMap(([set, style]) =>
      [...'0123456789-+'].map((digit) => written(set + digit, digit, style)),
    ),
    ...Object.entries(WORDS).map(([name, row]) =>
      written(name + ending, row[legible], { ...row[0], size: WORD_SIZE }, 8),
    ),
    pointer('icon_sphf', 0),
    pointer('icon_spjs', 180),
  ]
}

export const path: Painter['path'] = /^battle\/numbers$/
export const samples = ['battle/numbers']

export const paint: Painter['paint'] = (_, language) => {
  let [x, y, bottom] = [0, 0, 0]
  const placed = signs(language).map((sign) => {
    // A sign may end exactly at the edge: at x = 380 a width of 20 stays and 21 starts a new row,
    // one pixel below the lowest sign so far.
    if (x + sign.width > WIDTH) [x, y] = [0, bottom + 1]
    const place = { ...sign, x, y }
    x += sign.width + 1
    bottom = Math.max(bottom, y + sign.height)
    return place
  })
  return {
    width: WIDTH * DENSITY,
    height: bottom * DENSITY,
    markup: at(
      0,
      0,
      placed.map(({ x, y, width, height, markup }) => at(x + width / 2, y + height / 2, markup)).join(''),
      DENSITY,
    ),
    description: {
      SubTexture: placed.map(({ name, x, y, width, height }) => ({
        name,
        x: x * DENSITY,
        y: y * DENSITY,
        width: width * DENSITY,
        height: height * DENSITY,
        scalex: 1 / DENSITY,
      })),
    },
  }
}

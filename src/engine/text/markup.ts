import { colorText, parseColor } from '../color'
import type { Run } from './lines'

const TAG = /<(?:\/([a-z]*)\s*|([a-z]+)([^<>]*))>/gi
/** Without a name it is the value of the tag itself. */
const SETTING = /([a-z]*)\s*=\s*(?:'([^']*)'|"([^"]*)"|(\S+))/gi

/** A wider outline would paint over the texts around. */
const WIDEST_RIM = 8

type Look = Omit<Run, 'text'>

/**
 * Reads a text with the tags `<color=…>`, `<outline width=… color=…>` and `<on click='…' param='…'>`, nested in
 * any way. Other tags are left out; what is no tag stays as it is.
 */
export function readMarkup(text: string): Run[] {
  const runs: Run[] = []
  const open: { tag: string; look: Look }[] = []
  let from = 0
  const add = (to: number): void => {
    if (to === from) return
    runs.push(Object.assign({ text: unescaped(text.slice(from, to)) }, ...open.map(({ look }) => look)))
  }
  for (const match of text.matchAll(TAG)) {
    const [whole, ended, begun, settings = ''] = match
    add(match.index)
    from = match.index + whole.length
    if (begun) open.push({ tag: begun.toLowerCase(), look: lookOf(begun.toLowerCase(), settings) })
    else {
      const at = ended ? open.findLastIndex(({ tag }) => tag === ended.toLowerCase()) : open.length - 1
      if (at >= 0) open.splice(at, 1)
    }
  }
  add(text.length)
  return runs
}

/** The text alone, without its tags. */
export function plainText(text: string): string {
  return readMarkup(text)
    .map((run) => run.text)
    .join('')
}

/** The text with its colours and outlines, all of them closed, and nothing to tap. */
export function withoutLinks(text: string): string {
  return readMarkup(text)
    .map(({ text, color, rim }) => {
      const words = escapeMarkup(text)
      const colored = color === undefined ? words : `<color=${colorText(color)}>${words}</color>`
      return rim ? `<outline width=${rim.width} color=${colorText(rim.color)}>${colored}</outline>` : colored
    })
    .join('')
}

/** Makes a text show as it stands, whatever signs it holds; it also stays within the quotes of a setting. */
export function escapeMarkup(text: string): string {
  return text.replace(/[&<>'"]/g, (sign) => ESCAPES[sign]!)
}

const ESCAPES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  "'": '&apos;',
  '"': '&quot;',
}
const SIGNS = Object.fromEntries(Object.entries(ESCAPES).map(([sign, name]) => [name, sign]))

function unescaped(text: string): string {
  return text.replace(/&[a-z]+;/g, (name) => SIGNS[name] ?? name)
}

function lookOf(tag: string, text: string): Look {
  const settings: Record<string, string | undefined> = {}
  for (const [, name = '', quoted, double, bare] of text.matchAll(SETTING)) {
    settings[name.toLowerCase()] = unescaped(quoted ?? double ?? bare ?? '')
  }
  const { click, param } = settings
  const link = click ? { link: { handler: click, param } } : {}
  if (tag === 'color') {
    const color = parseColor(settings[''] ?? '')
    return color === undefined ? link : { color, ...link }
  }
  if (tag === 'outline') {
    const asked = Number(settings.width)
    const width = asked > 0 ? Math.min(asked, WIDEST_RIM) : 2
    const rim = { color: parseColor(settings.color ?? '') ?? 0, width }
    return { rim, ...link }
  }
  return link
}

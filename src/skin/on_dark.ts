import { colorText, parseColor } from '#engine'
import { qualityColor, textColor } from './look'

/** The plain colours in which the game warns, and tells of a gain. */
const [RED, GREEN] = [0xff0000, 0x6bff00]

type Colors = Readonly<Record<string, number>>

const pairs = (onPage: Colors, onDark: Colors) =>
  Object.entries(onPage).map(([name, color]): [number, number] => [color, onDark[name]!])

const twins = new Map<number | undefined, number>([
  [RED, textColor.onDark.short],
  [GREEN, textColor.onDark.enough],
  ...pairs(textColor.onPage, textColor.onDark),
  ...pairs(qualityColor.onPage, qualityColor.onDark),
])

/** Tables colour their words for a page; on plum, ink and pictures each colour has a light twin. */
export const onDarkColor = (color: number): number => twins.get(color) ?? color

/** The same for all colours of a rich text. */
export function onDark(markup: string): string {
  return markup.replace(/<color\s*=\s*['"]?(#?\w+)['"]?/gi, (tag, name: string) => {
    const twin = twins.get(parseColor(name))
    return twin === undefined ? tag : `<color=${colorText(twin)}`
  })
}

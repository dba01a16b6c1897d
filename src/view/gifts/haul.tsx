import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { type Caption, Panel, Piece, Rich, Txt, type Words, worded } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { PieceName } from '../../skin/piece'
import { Config } from '../../tables'
import { warnOnce } from '../../tables/warn_once'
import { zqx } from '../../zqx'

interface Line {
  icon: PieceName
  /** Texts by quality, which the number follows. */
  counted?: Record<number, number>
  /** For any other quality. */
  other(count: number): string
}

const MORE_CREATURES: Words = ['其他精灵', 'Rarer creatures', '그 밖의 정령']
const MORE_GEAR: Words = ['其他装备', 'Rarer gear', '그 밖의 장비']
const PROPS = 1001607

/** By the types of items. */
const LINES: Record<string, Line> = {
  CARD: { icon: 'icon-creature', counted: { 1: 1001606, 2: 1001605 }, other: () => worded(MORE_CREATURES) },
  PROP: { icon: 'icon-bag', other: (count) => text(PROPS) + count },
  EQUIPMENT: { icon: 'icon-battle', counted: { 1: 1001609, 2: 1001608 }, other: () => worded(MORE_GEAR) },
}
/** Rows of `color`, by quality. */
const COLOURS: Record<number, number> = { 1: 11, 2: 12 }

const WIDTH = 552

/** How many creatures, items and pieces of gear a list names, by their quality. */
export class Haul extends BaseComponent {
  static layout({ title, ...props }: NodeProps & { title: Caption }): NodeRecord {
    return (
      <Panel is="tooltip" width={WIDTH} gap={4} padding={{ top: 12, bottom: 18 }} {...props}>
        <Txt text={title} as="label" role="stressed" dark />
        <Txt name="txtNothing" text={['无', 'Nothing', '없음']} as="note" role="note" dark />
        {Object.entries(LINES).map(([type, { icon }]) => (
          <row name={`nd${type}`} gap={10}>
            <Piece is={icon} width={36} height={36} />
            <Rich name={`rt${type}`} as="note" dark maxWidth={WIDTH - 90} />
          </row>
        ))}
      </Panel>
    )
  }

  /** Entries are counted, not their counts. */
  show(entries: readonly { id: number }[]): void {
    const items = entries.flatMap(({ id }) => {
      const item = Config('item')?.[id]
      if (!item) warnOnce('===没有这个id', id)
      return item ?? []
    })
    for (const [type, { counted, other }] of Object.entries(LINES)) {
      const qualities = items.filter((item) => item.type === type).map(({ quality = 0 }) => quality)
      const labels = [...new Set(qualities)].sort().map((quality) => {
        const count = qualities.filter((each) => each === quality).length
        const caption = counted?.[quality]
        return caption
          ? zqx.CodeBase.setColorRichtext(COLOURS[quality]!, text(caption) + count)
          : other(count)
      })
      this.write(`rt${type}`, labels.join(' · '))
      this.shown(`nd${type}`, labels.length > 0)
    }
    this.shown('txtNothing', !items.some(({ type = '' }) => type in LINES))
  }
}

import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { StatGrid, type StatValue, Txt } from '../../core/kit'
import { lang } from '../../global'
import type { Bonus } from '../../tables/columns'

type Entry = readonly [attribute: number, value: number, perTenThousand?: unknown]

/** `shares` names the attributes of shares in their own way. */
function statOf(
  [type, value, isShare]: Entry,
  sign: string,
  percent: (value: number) => number,
  shares = true,
): StatValue {
  const names = isShare && shares ? lang.EquipMentPerType : lang.EquipMentType
  return { type, name: names[type] ?? '', value: isShare ? `${sign}${percent(value)}%` : `${sign}${value}` }
}

const whole = (value: number) => Math.floor(value / 100)

/** The bonuses of an outfit, or of several together. */
export const outfitStats = (bonuses: readonly Entry[]) => bonuses.map((each) => statOf(each, '', whole))
export const titleStats = (bonuses: readonly Entry[]) =>
  bonuses.map((each) => statOf(each, '+', (value) => value / 100))
export const titleTotals = (bonuses: readonly Entry[]) => bonuses.map((each) => statOf(each, '+', whole))
/** In the windows that tell of a single outfit or title. */
export const detailStats = (bonuses: readonly Entry[]) =>
  bonuses.map((each) => statOf(each, '+', (value) => Math.round(value / 100), false))

/** One bonus for each attribute: first the plain ones, then the shares. */
export function sumBonuses(bonuses: readonly Bonus[]): Entry[] {
  return [0, 1].flatMap((isShare) =>
    Object.keys(lang.EquipMentType).flatMap((key): Entry[] => {
      const id = Number(key)
      const same = bonuses.filter((each) => each[0] === id && Number(!!each[2]) === isShare)
      const sum = same.reduce((total, [, value]) => total + value, 0)
      return same.length ? [[id, sum, isShare]] : []
    }),
  )
}

export const NO_BONUS = 1001158

/** Tiles of bonuses that scroll where they lack room, or a line that says there are none. */
export class Bonuses extends BaseComponent {
  static layout({
    columns = 2,
    dark = false,
    ...props
  }: NodeProps & { columns?: number; dark?: boolean }): NodeRecord {
    return (
      <node {...props}>
        <scroll cover>
          <StatGrid name="tiles" columns={columns} />
        </scroll>
        <Txt name="none" text={NO_BONUS} role="note" dark={dark} hidden />
      </node>
    )
  }

  override initWidget(): void {
    this.node.on('size', () => this.fit())
    this.fit()
  }

  show(stats: readonly StatValue[]): void {
    this.part('tiles', StatGrid).show(stats)
    this.shown('none', !stats.length)
  }

  private fit(): void {
    this.part('tiles').width = this.node.width
  }
}

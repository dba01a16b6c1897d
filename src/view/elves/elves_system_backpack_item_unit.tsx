import { type FingerEvent, instantiate, type Vec2 } from '#engine'
import { Piece, painted, Stand, Txt } from '../../core/kit'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { CreatureFace } from './creature_face'
import type { LitCell } from './events'
import { placesOf } from './roster_places'

declare module '../../newStore' {
  interface DesignEvents {
    /** A finger carries a creature off its cell. */
    clickMoveElves: { image: number | string; sprite: LitCell; pos: Vec2; uid: number; index: number }
    /** Nothing is carried any more. */
    backpackClickEnd: true
    backpack_elves_lock: { data: boolean; uid: number }
  }
}

const WIDTH = 150
const HEIGHT = 186

export const layout = (
  <node width={WIDTH} height={HEIGHT} use={painted('row')}>
    <Piece name="ndLight" is="row-on" cover hidden />
    <Stand name="figure" y={-40} scale={0.7} />
    <Txt name="txtName" as="note" top={10} centerX={0} width={WIDTH - 20} align="center" overflow="shrink" />
    <row left={10} top={36} gap={3}>
      <sprite name="spType0" width={26} height={26} />
      <sprite name="spType1" width={26} height={26} />
    </row>
    <Piece name="ndLock" is="lock" right={8} top={34} width={32} height={32} hidden />
    <column name="ndPlaces" right={10} top={68} gap={2} />
    <row name="ndStars" centerX={0} bottom={34} scale={0.62} />
    <row centerX={0} bottom={12} gap={4}>
      <Txt name="txtLevel" as="badge" />
      <Txt name="txtSex" as="badge" />
    </row>
  </node>
)

/** Marks of the places where a creature can be, by number. */
const PLACES = (
  [
    'icon-quest',
    'icon-battle',
    'icon-event',
    'icon-friends',
    'icon-rank',
    'cur-arena',
    'cur-coin',
    'icon-city',
  ] as const
).map((is) => ({ name: is, layout: <Piece is={is} width={28} height={28} /> }))

/** A finger that goes no further has tapped. */
const TAP = 8

export interface RosterEntry {
  creature: BaseType.CardInfo
  /** It is chosen as soon as it is shown. */
  isFrist: boolean
}

/** A creature of the roster. It can be tapped, or carried into a team. */
export class elves_system_backpack_item_unit extends CreatureFace implements LitCell {
  private index = 0
  private creature: BaseType.CardInfo | undefined
  private carried = false

  override onLoad(): void {
    this.node.on('touch-start', () => {
      this.carried = false
    })
    this.node.on('touch-move', ({ finger }: FingerEvent) => {
      if (!this.carried && finger.travel > TAP) this.carry()
    })
    this.node.on('touch-end', () => (this.carried ? this.putBack() : this.choose()))
    this.node.on('touch-cancel', () => this.putBack())
    this.addStateLister(() => this.putBack(), 'backpackClickEnd')
    this.addStateLister(({ data, uid }) => {
      if (uid === this.creature?.uid) this.shown('ndLock', data)
    }, 'backpack_elves_lock')
  }

  initData(index: number, { creature, isFrist }: RosterEntry): void {
    this.index = index
    this.creature = creature
    this.light(false)
    this.shown('ndLock', !!creature.lock)
    this.showCreature(creature, 'Lv.')
    const ndPlaces = this.part('ndPlaces')
    for (const old of [...ndPlaces.children]) old.destroy()
    for (const place of placesOf(creature)) ndPlaces.addChild(instantiate(PLACES[place]!))
    if (isFrist) this.choose()
  }

  light(on: boolean): void {
    this.shown('ndLight', on)
  }

  private choose(): void {
    if (this.creature)
      zqx.NewStore.triggerDesignListener('clickBackElves', { uid: this.creature.uid, sprite: this })
  }

  private carry(): void {
    const { creature, index } = this
    const image = Config('card')?.[creature?.id ?? 0]?.image
    if (!creature || !image) return
    this.carried = true
    const figure = this.part('figure')
    figure.active = false
    const carried = { image, sprite: this, pos: figure.toWorld(), uid: creature.uid, index }
    zqx.NewStore.triggerDesignListener('clickMoveElves', carried)
  }

  private putBack(): void {
    this.shown('figure', true)
  }
}

import { type FingerEvent, instantiate, type Vec2 } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { CreatureCard, Piece } from '../../core/kit'
import { noteTap } from '../../mgrs/code_base/refusal'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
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

export const layout = (
  <CreatureCard name="card">
    <Piece name="ndLock" is="lock" right={6} top={6} width={34} height={34} hidden />
    <column name="ndPlaces" left={10} top={42} />
  </CreatureCard>
)

/** Marks of the places where a creature can be, by number. */
const PLACES = (
  [
    'icon-quest',
    'icon-battle',
    'icon-event',
    'icon-assist',
    'icon-rank',
    'cur-arena',
    'cur-coin',
    'icon-city',
  ] as const
).map((is) => ({ name: is, layout: <Piece is={is} width={28} height={28} /> }))

/** A finger that goes no further has tapped. */
const TAP = 8

/** A creature of the roster. It can be tapped, or carried into a team. */
export class elves_system_backpack_item_unit extends BaseComponent implements LitCell {
  private readonly card = this.part('card', CreatureCard)
  private index = 0
  private creature: BaseType.CardInfo | undefined
  private carried = false

  override initWidget(): void {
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

  initData(index: number, creature: BaseType.CardInfo): void {
    this.index = index
    this.creature = creature
    this.shown('ndLock', !!creature.lock)
    this.card.show(creature)
    const ndPlaces = this.part('ndPlaces')
    for (const old of [...ndPlaces.children]) old.destroy()
    for (const place of placesOf(creature)) ndPlaces.addChild(instantiate(PLACES[place]!))
  }

  light(on: boolean): void {
    this.card.light(on)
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
    noteTap(this.node)
    this.card.showFigure(false)
    const carried = { image, sprite: this, pos: this.node.toWorld(), uid: creature.uid, index }
    zqx.NewStore.triggerDesignListener('clickMoveElves', carried)
  }

  private putBack(): void {
    this.card.showFigure(true)
  }
}

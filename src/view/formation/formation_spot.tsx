import { fadeIn, type NodeProps, type NodeRecord, sequence, wait } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Figure, factsOf, Panel, Piece, Stand, signs, Txt } from '../../core/kit'
import type { BaseType } from '../../protocol'
import { textColor } from '../../skin/look'
import type { Bonus } from '../../tables/columns'
import { effectText } from './effects'

/** Seconds until a creature that has moved stands there again. */
export const ARRIVAL = 0.5

/** A place of the formation, with the creature on it and what it gains there. */
export class FormationSpot extends BaseComponent {
  static layout({ pos, ...props }: NodeProps & { pos: number }): NodeRecord {
    const line = {
      as: 'badge',
      dark: true,
      width: 176,
      height: 26,
      align: 'center',
      overflow: 'shrink',
    } as const
    return (
      <node width={170} height={170} {...props}>
        <Piece is="stage-plinth" y={-46} anchor={[0.5, 0.62]} scale={0.5} />
        <Stand name="figure" y={-46} size={146} />
        <Piece is="round" x={-76} y={-40} scale={0.42}>
          <Txt text={signs(`${pos}`)} as="label" dark y={4} scale={1 / 0.42} />
        </Piece>
        <Panel
          name="ndEffects"
          is="tooltip"
          anchor={[0.5, 1]}
          y={-62}
          padding={{ top: 4, bottom: 6 }}
          gap={-4}
        >
          <Txt name="txtBonus" role="enough" {...line} />
          <Txt name="txtMalus" {...line} />
        </Panel>
      </node>
    )
  }

  creature: BaseType.CardInfo | undefined
  private readonly figure = this.part('figure')

  show(creature: BaseType.CardInfo | undefined): void {
    const image = factsOf(creature)?.card.image
    this.creature = creature
    this.figure.active = !!image
    if (image) this.part('figure', Figure).showCreature(image)
  }

  showEffects([bonus, second]: readonly Bonus[]): void {
    this.shown('ndEffects', !!bonus)
    this.shown('txtMalus', !!second)
    this.write('txtBonus', effectText(bonus))
    this.write('txtMalus', effectText(second))
    this.part('txtMalus').color = textColor.onDark[second && second[1] < 0 ? 'short' : 'enough']
  }

  lift(away: boolean): void {
    this.figure.stopAllActions()
    this.figure.opacity = away ? 0 : 255
  }

  arrive(): void {
    this.lift(this.figure.active)
    if (this.figure.active) this.figure.runAction(sequence(wait(0.1), fadeIn(ARRIVAL - 0.1)))
  }
}

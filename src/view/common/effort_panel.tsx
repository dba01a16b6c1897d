import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { factsOf, List, Stage, Stars, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { BaseType, VelkariTravel } from '../../protocol'
import { effortCap } from '../../rules/growth'
import { Config } from '../../tables'
import { elves_travel_cultivate_effort_unit } from './elves_travel_cultivate_effort_unit'

export const EFFORT_PANEL = 324
const LEVEL = 1001493
const NOBODY = [1, 2, 3, 4, 5, 6].map((type) => ({ cfg: { type }, effortsMax: 50 }))

/** A creature's effort values with their caps. */
const effortsOf = (creature: BaseType.CardInfo) =>
  creature.effortAttr.map((cfg) => ({ cfg, effortsMax: effortCap(Config, creature, cfg.type) }))

/** A creature beside its six effort values. */
export class EffortPanel extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node height={EFFORT_PANEL} {...props}>
        <Stage name="stage" left={0} right={356} top={0} bottom={0}>
          <Stars name="stars" centerX={0} bottom={16} />
          <Txt name="why" as="label" role="short" dark right={20} top={58} />
        </Stage>
        <List
          name="efforts"
          cell="elves_travel_cultivate_effort_unit"
          width={350}
          right={0}
          top={0}
          bottom={0}
          gap={0}
          empty={false}
          enterAnim={false}
        />
      </node>
    )
  }

  /** `why` says in a word what keeps it from training. */
  show(
    creature: BaseType.CardInfo | undefined,
    { attrRwd = [], why }: { attrRwd?: readonly VelkariTravel.AttrReward[]; why?: string | undefined } = {},
  ): void {
    const facts = factsOf(creature)
    const line = facts && text(LEVEL, facts.level)
    this.part('stage', Stage).show(creature, { line, stars: 0, power: undefined, sex: undefined })
    this.part('stars', Stars).show(facts?.stars ?? 0)
    this.write('why', why)
    const rows = (creature ? effortsOf(creature) : NOBODY).map((row) => ({ ...row, attrRwd }))
    this.list('efforts', elves_travel_cultivate_effort_unit).showItem(rows)
  }
}

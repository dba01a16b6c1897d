import { BaseComponent } from '../../../core/component/base_component'
import { factsOf, levelText, Piece, PieceBtn, Stage, Strip, Txt } from '../../../core/kit'
import { creatureOf, Growth } from '../../../mgrs/code_base/creatures'
import { zqx } from '../../../zqx'
import { subjectOf } from '../steps/subject'
import { Form, giantOf, isBranchStep, powerAfter } from './evolution_rules'
import { GiantBadge } from './giant_badge'

const arrow = { clickDelay: 0, scale: 0.8, bottom: 12 }
const pill = { is: 'pill', height: 38, gap: 6, padding: { left: 8, right: 16 } } as const

export const layout = (
  <Stage name="stage" land="dusk">
    <row gap={6} centerX={0} bottom={0}>
      <Strip {...pill}>
        <Piece is="icon-battle" width={34} height={34} />
        <Txt name="txtPower" as="label" role="stressed" dark />
      </Strip>
      <GiantBadge name="ndGiant" />
    </row>
    <PieceBtn name="btnLeft" is="arrow-left" click={['didClickSelectFunc', '-1']} left={12} {...arrow} />
    <PieceBtn name="btnRight" is="arrow-right" click={['didClickSelectFunc', '1']} right={12} {...arrow} />
  </Stage>
)

interface Moment {
  /** The creature's uid. */
  data: number
  /** 0 as it is, 1 after the next step. */
  evolutionCount: 0 | 1
  /** The sub-tab whose step that is. */
  hugeShow: number
}

/** A creature before or after its next step; where its line branches, the player chooses here. */
export class elves_system_evolution_up_unit extends BaseComponent {
  private moment: Moment = { data: 0, evolutionCount: 0, hugeShow: Form.evolution }
  private branch = 0
  /** Whose branches they are. */
  private species = 0

  /** News of any creature draws it anew: the player's choice stays. */
  setData(moment: Moment): void {
    const species = creatureOf(moment.data)?.id ?? 0
    const isSame = moment.data === this.moment.data && species === this.species
    this.moment = moment
    this.species = species
    this.showBranch(isSame ? this.branch : 0)
  }

  didClickSelectFunc(_event: unknown, by: string): void {
    this.showBranch(this.branch + Number(by))
  }

  private showBranch(wanted: number): void {
    const { data, evolutionCount: ahead, hugeShow: form } = this.moment
    const subject = subjectOf(data)
    if (!subject) return
    const { creature, card, grown } = subject
    const count = grown(Growth.EVOLUTION)
    const evolving = form === Form.evolution
    const branches = (evolving && ahead && isBranchStep(card, count) && card.cardid) || []
    const branch = branches[wanted] ? wanted : 0
    const species = branches[branch] ?? creature.id
    const suffix = evolving && !branches.length && count + ahead > 0 ? `+${count + ahead}` : ''
    this.branch = branch
    this.shown('btnLeft', branch > 0)
    this.shown('btnRight', branch < branches.length - 1)
    const { direction, level } = giantOf(subject)
    this.part('stage', Stage).show(species, {
      name: (factsOf(species)?.name ?? '') + suffix,
      line: levelText(grown(Growth.LEVEL)),
      giant: form === Form.giant && (!!direction || ahead > 0),
      ringed: ahead > 0 && form !== Form.giant && species === creature.id,
    })
    this.write('txtPower', ahead ? powerAfter(subject, form, branches[branch]) : creature.power)
    // Which direction the first step takes is still open.
    this.shown('ndGiant', form === Form.giant && (!!direction || !ahead))
    this.part('ndGiant', GiantBadge).show(direction, level + ahead)
    if (branches.length) zqx.NewStore.triggerDesignListener('selectEvolutionWay', branch)
  }
}

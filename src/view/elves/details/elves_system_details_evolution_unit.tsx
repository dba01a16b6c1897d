import { BaseComponent } from '../../../core/component/base_component'
import { factsOf, Piece, PieceBtn, Plinth, pressable, Txt } from '../../../core/kit'
import { nameColor } from '../../../skin/look'
import { zqx } from '../../../zqx'

declare module '../../../newStore' {
  interface DesignEvents {
    /** A species of the line was tapped. */
    clickEvolution: { data: number }
  }
}

export const STAGE_CELL = { width: 216, height: 172 }

export const layout = (
  <node {...STAGE_CELL}>
    <Piece name="ndShown" is="glow" width={230} height={230} y={10} />
    <node width={140} height={STAGE_CELL.height} use={pressable('didClickEvolution')}>
      <Plinth name="plinth" size={132} y={-32} />
      <Txt
        name="txtName"
        as="mapName"
        dark
        y={-68}
        width={200}
        height={30}
        align="center"
        overflow="shrink"
      />
    </node>
    <Piece name="ndNext" is="stat-arrow" width={36} height={36} x={STAGE_CELL.width / 2} y={-30} />
    <Txt name="txtMore" as="badge" role="stressed" dark x={74} y={62} />
    <PieceBtn name="btnEarlier" is="arrow-left" click="didClickLeft" scale={0.55} x={-76} y={20} />
    <PieceBtn name="btnLater" is="arrow-right" click="didClickRight" scale={0.55} x={76} y={20} />
  </node>
)

export interface EvolutionStage {
  /** More than one where the line branches. */
  options: readonly number[]
  /** The option on show; the cell's arrows change it. */
  at: number
  last: boolean
  /** The species that the view shows. */
  current: number
}

/** A stage of a line of evolution. */
export class elves_system_details_evolution_unit extends BaseComponent {
  private stage!: EvolutionStage

  initData(_index: number, stage: EvolutionStage): void {
    this.stage = stage
    this.step(0)
  }

  didClickLeft(): void {
    this.step(-1)
  }
  didClickRight(): void {
    this.step(1)
  }
  didClickEvolution(): void {
    zqx.NewStore.triggerDesignListener('clickEvolution', { data: this.stage.options[this.stage.at]! })
  }

  private step(by: number): void {
    this.stage.at += by
    const { options, at, last, current } = this.stage
    const facts = factsOf(options[at])
    this.part('plinth', Plinth).show(options[at])
    this.write('txtName', facts?.name)
    this.part('txtName').color = nameColor('onDark', facts?.card.quality)
    this.shown('ndShown', options[at] === current)
    this.shown('ndNext', !last)
    this.write('txtMore', options.length > 1 ? `${at + 1}/${options.length}` : '')
    this.shown('btnEarlier', at > 0)
    this.shown('btnLater', at < options.length - 1)
  }
}

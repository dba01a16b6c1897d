import { BaseComponent } from '../../core/component/base_component'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { AnimHolder, Figure, MEDALS, Piece, Stand, Txt } from '../../core/kit'
import { riderRow } from './settings'

export const layout = (
  <node>
    <AnimHolder name="animSpeed" x={-70} y={50} hidden />
    <Piece name="ndBacked" is="battle-ring" width={170} height={56} hidden />
    <Stand name="figure" size={190} />
    <AnimHolder name="animCrown" x={6} y={140} scale={0.8} hidden />
    <column name="ndPace" x={-124} y={20} gap={-6}>
      <Txt name="txtSpeed" as="mapName" dark />
      <Txt name="txtTime" as="badge" role="note" dark />
    </column>
    <node name="ndRank" x={120} y={50}>
      <sprite name="spMedal" width={72} height={79} use={looks(...MEDALS)} />
      <Piece name="ndPlace" is="round" width={64} height={64}>
        <Txt name="txtPlace" as="number" dark y={3} />
      </Piece>
    </node>
  </node>
)

/** The direction that the riders face. */
export const RIGHT = 2
const [SPEED_LINES, CROWN] = [10071, 10073]

/** A rider on the track. */
export class bicycleRace_game_role_unit extends BaseComponent {
  override initWidget(): void {
    this.part('animSpeed', AnimHolder).play(SPEED_LINES, 0)
    this.part('animCrown', AnimHolder).play(CROWN, 0)
  }

  /** The lane, from 0. */
  initData(index: number): void {
    this.part('figure', Figure).showTrainer(riderRow(index + 1)?.wardrobeID ?? 0, RIGHT)
    for (const part of ['ndRank', 'ndPace', 'ndBacked', 'animSpeed', 'animCrown']) this.shown(part, false)
  }

  markBacked(on: boolean): void {
    this.shown('ndBacked', on)
  }

  updateSpId(rank: number): void {
    this.shown('ndRank', true)
    this.shown('spMedal', rank <= MEDALS.length)
    this.shown('ndPlace', rank > MEDALS.length)
    this.part('spMedal', SpriteList).index = rank - 1
    this.write('txtPlace', rank)
    this.shown('animCrown', rank === 1)
  }

  updateTxtSpeed(tier: number, topTier: number, seconds: number): void {
    this.shown('ndPace', true)
    this.write('txtSpeed', `${tier} m/s`)
    this.write('txtTime', `${seconds.toFixed(1)} s`)
    this.shown('animSpeed', tier === topTier)
  }

  gameOverFunc(): void {
    this.shown('animSpeed', false)
    this.shown('ndPace', false)
  }
}

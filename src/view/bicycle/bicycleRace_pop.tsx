import { EditBox } from '#engine'
import { settings } from '../../config'
import { lasting } from '../../core/component/grant'
import {
  amountsOf,
  Btn,
  Field,
  Figure,
  Landscape,
  Panel,
  PieceBtn,
  Pop,
  Rewards,
  Stand,
  Txt,
} from '../../core/kit'
import { globals } from '../../global'
import { text } from '../../mgrs/code_base/say'
import { view_base } from '../view_base'
import { RIGHT } from './bicycleRace_game_role_unit'
import { RACE_NAME, RaceEntry, racesLeft, showRaceRules } from './entry'
import { riderRow, type Tuning } from './settings'

/** Where the first three riders are on the poster. */
const POSTER = [
  { x: -20, y: -92 },
  { x: -186, y: -118 },
  { x: 160, y: -124 },
]

export const layout = (
  <Pop width={688} gap={16} title={RACE_NAME}>
    <Landscape name="poster" width={616} height={330}>
      {POSTER.map((place, at) => (
        <Stand name={`rider${at}`} size={230} {...place} />
      ))}
      <PieceBtn name="btnHelp" is="help" right={8} top={6} click="didClickOpenItem" />
    </Landscape>
    <Panel is="inset" width={616} gap={8} padding={16}>
      <Txt
        text={['猜中冠军有机会获得', 'Back the winner for a chance at', '우승자를 맞히면 얻을 수 있는 보상']}
        as="label"
      />
      <Rewards name="prizes" size={92} most={580} />
    </Panel>
    <row name="ndTuning" gap={8} hidden>
      <Field name="editLength" width={170} placeholder={['赛道长度', 'Length', '길이']} />
      <Field name="editScale" width={170} placeholder={['像素/米', 'px per m', '픽셀/m']} />
      <Field name="editWeights" width={260} placeholder={['权重', 'Weights', '가중치']} />
    </row>
    <Txt name="txtLeft" as="label" />
    <Btn as="wide" kind="gold" text={['参加比赛', 'Enter the race', '경주 참가']} click="clickStartGame" />
  </Pop>
)

const RACES_LEFT = 1002479

/** The way into the bicycle race: its prizes, and the races left today. */
export class bicycleRace_pop extends view_base {
  private readonly entry = lasting(RaceEntry)

  override initWidget(): void {
    this.part('poster', Landscape).showLand(`${globals.ResNetPath}bicycle/poster`)
    for (const at of POSTER.keys())
      this.part(`rider${at}`, Figure).showTrainer(riderRow(at + 1)?.wardrobeID ?? 0, RIGHT)
    this.part('prizes', Rewards).show(riderRow(1)?.rewardShow?.flatMap((list) => amountsOf(list)))
    this.shown('ndTuning', settings.LOCAL_DEBUG)
    this.follow(() => this.write('txtLeft', racesLeft() < Infinity ? text(RACES_LEFT, racesLeft()) : ''))
  }

  clickStartGame(): void {
    this.entry.ask(settings.LOCAL_DEBUG ? this.tuning() : undefined)
  }

  didClickOpenItem(): void {
    showRaceRules()
  }

  private tuning(): Tuning {
    const typed = (field: string) => this.part(field, EditBox).string
    return {
      maxMapSize: Number(typed('editLength')),
      moveSpeed: Number(typed('editScale')),
      speedGL: typed('editWeights'),
    }
  }
}

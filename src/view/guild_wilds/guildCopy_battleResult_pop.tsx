import { component } from '#engine'
import { ToPageEdges } from '../../core/component/page_edges'
import { type Caption, FestiveLight, Ground, Panel, Piece, Txt } from '../../core/kit'
import { color } from '../../skin/look'
import { zqx } from '../../zqx'
import { groundHere, groundPath } from '../common/battle_ground'
import { view_base } from '../view_base'
import { Fight, wilds } from './wilds'

declare module '../../newStore' {
  interface DesignEvents {
    /** The result of a real fight in the guild's wilds has closed. */
    close_settlementView: undefined
  }
}

/** How much is left of the field's light. */
const DUSK = 84

const verdict = (word: Caption, grey: boolean) => [
  <sprite frame="skin/battle-crest" grey={grey} y={190} />,
  <node y={30} scale={1.4}>
    <sprite frame="skin/ribbon" grey={grey} width={400} height={84}>
      <Txt text={word} as="viewTitle" dark y={8} />
    </sprite>
  </node>,
]

export const layout = (
  <node cover fields={{ winFull: true, winMask: true, switch: true }}>
    <Piece is="line" cover color={color.ink} use={component(ToPageEdges)} />
    <Ground name="field" opacity={DUSK} use={component(ToPageEdges)} />
    <node name="ndWin">
      <FestiveLight y={160} />
      {verdict(['胜利！', 'Victory!', '승리!'], false)}
    </node>
    <node name="ndLose">{verdict(['战斗结束', 'Battle over', '전투 종료'], true)}</node>
    <Panel is="card" width={480} y={-140} padding={28}>
      <Txt text={['造成伤害', 'Damage dealt', '입힌 피해']} as="rowTitle" role="note" />
      <Txt name="txtDamage" as="result" role="stressed" />
    </Panel>
    <Txt name="txtTime" as="label" role="note" dark y={-256} />
  </node>
)

const SECONDS = 3

interface Outcome {
  result?: boolean
  damage?: number
}

/** The damage of a fight in the wilds, for a moment. */
export class guildCopy_battleResult_pop extends view_base {
  private outcome: Outcome = {}

  override initData(outcome: Outcome): void {
    this.outcome = outcome
  }

  override initWidget(): void {
    const { result, damage = 0 } = this.outcome
    const ground = groundHere()
    if (ground) this.part('field', Ground).showLand(groundPath(ground))
    this.shown('ndWin', result)
    this.shown('ndLose', !result)
    this.write('txtDamage', damage)
    this.countDown(SECONDS)
  }

  private countDown(left: number): void {
    if (!left) return this.close()
    this.write('txtTime', `(${left}s)`)
    this.delayFunction(() => this.countDown(left - 1), 1)
  }

  /** The area redraws only once nothing of the fight covers it. */
  override close(): void {
    if (!this.isValid) return
    super.close()
    if (wilds().type === Fight.real) zqx.NewStore.triggerDesignListener('close_settlementView')
    zqx.DataMgr.getDataInst('MainBtn').leaveGuildScene()
  }
}

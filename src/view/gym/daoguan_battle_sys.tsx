import { Btn, CountLine, Landscape, Panel, Piece, Plinth, Pop, Rewards, Txt } from '../../core/kit'
import { askBattle } from '../../entity/ask_battle'
import { GymCount, gymRow } from '../../mgrs/code_base/gyms'
import { SLOTS } from '../../mgrs/code_base/teams'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

const NONE_LEFT = 1002333
const WIDTH = 608
/** The widest room for one creature. */
const SEAT = 150

export const layout = (
  <Pop width={688} gap={14}>
    <Landscape land="arena" width={WIDTH} height={470}>
      <Piece is="shadow" x={-190} y={-74} scale={1.2} />
      <node name="ndNpc" x={-190} y={-72} scale={5.4} />
      <Panel
        is="tooltip"
        right={24}
        top={26}
        gap={4}
        align="start"
        padding={{ left: 22, right: 22, top: 16, bottom: 22 }}
      >
        <Txt name="txtName" as="label" role="stressed" dark />
        <Txt name="txtSpeak" as="note" dark width={300} overflow="resizeHeight" />
      </Panel>
      {SLOTS.map((at) => (
        <Plinth name={`creature${at}`} size={SEAT} y={-184} />
      ))}
    </Landscape>
    <Txt name="txtDes" as="note" role="note" width={WIDTH - 16} align="center" overflow="resizeHeight" />
    <Piece is="inset" width={WIDTH} height={116}>
      <Txt text={['胜利奖励', 'For a real win', '승리 보상']} as="label" left={24} centerY={0} />
      <Rewards name="rewards" right={20} centerY={0} most={380} />
    </Piece>
    <row gap={28}>
      <column gap={10}>
        <CountLine name="fake" text={['模拟', 'Practice', '모의']} />
        <Btn text={['模拟战', 'Practice', '모의전']} width={280} click="didClickFake" />
      </column>
      <column gap={10}>
        <CountLine name="real" text={['正式', 'Real', '정식']} />
        <Btn text={['正式挑战', 'Real battle', '정식 도전']} kind="gold" width={280} click="didClickReal" />
      </column>
    </row>
  </Pop>
)

interface Meeting {
  npcId: number
  /** The trainer's place in the gym, from 0. */
  npcKey: number
  budokanId: number
}

/** A gym's trainer offers a battle: a real one, or one for practice. */
export class daoguan_battle_sys extends view_base {
  private meeting!: Meeting

  override initData(meeting: Meeting): void {
    this.meeting = meeting
  }

  override initWidget(): void {
    const { npcId, npcKey, budokanId } = this.meeting
    const { getConfigRealStr } = zqx.CodeBase
    const [gym, trainer] = [gymRow(budokanId), Config('pavilionnpc')?.[npcId]]
    if (!gym || !trainer) throw new Error(`The gym ${budokanId} has no trainer ${npcId}`)
    this.write('txtTitle', getConfigRealStr(gym, 'name'))
    this.write('txtName', getConfigRealStr(trainer, 'name'))
    this.write('txtSpeak', getConfigRealStr(trainer, 'speak'))
    this.write('txtDes', getConfigRealStr(trainer, 'des'))
    this.part('ndNpc').addChild(zqx.ResMgr.createAnimById(trainer.acition))
    this.part('rewards', Rewards).show(gym.reward[npcKey] ?? [])
    this.part('real', CountLine).show(GymCount.real)
    this.part('fake', CountLine).show(GymCount.fake)
    this.lineUp(trainer.robot.slice(0, SLOTS.length))
  }

  didClickFake(): void {
    this.fight(true)
  }

  didClickReal(): void {
    this.fight(false)
  }

  private fight(fake: boolean): void {
    if (!this.part(fake ? 'fake' : 'real', CountLine).check(NONE_LEFT)) return
    const request = { budokanId: this.meeting.budokanId, fake }
    if (askBattle(() => zqx.Net.request(Proto_MAP.Budokan.MsgStartBattleReq, request))) this.close()
  }

  private lineUp(species: readonly number[]): void {
    const seat = Math.min(SEAT, (WIDTH - 32) / species.length)
    for (const at of SLOTS) {
      const plinth = this.part(`creature${at}`, Plinth)
      plinth.node.active = at < species.length
      plinth.node.x = (at - (species.length - 1) / 2) * seat
      plinth.node.setScale(seat / SEAT)
      plinth.show(species[at])
    }
  }
}

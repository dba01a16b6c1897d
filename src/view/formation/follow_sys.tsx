import { BENCH_HEIGHT, Bench, type Drop, factsOf, Landscape, Piece, TeamGrip } from '../../core/kit'
import { qualityOf } from '../../mgrs/code_base/assist'
import { creatureOf } from '../../mgrs/code_base/creatures'
import { roleData } from '../../mgrs/code_base/role'
import { tell } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { byQuality, type Creature } from './assist_team'
import { follow_middle_item_unit, SLOT_HEIGHT } from './follow_middle_item_unit'

const PLACES = [0, 1, 2]

// The slots stay above the middle of the view: a drop below it sends a follower home.
export const layout = (
  <node cover>
    <row centerX={0} top={0} gap={10}>
      {PLACES.map((at) => (
        <prefab is="follow_middle_item_unit" name={`slot${at}`} />
      ))}
    </row>
    <Landscape left={0} right={0} top={SLOT_HEIGHT + 4} bottom={BENCH_HEIGHT + 2}>
      <node name="parade" centerX={0} bottom={52}>
        <node x={230}>
          <Piece is="shadow" scale={0.8} />
          <node name="trainer" scale={1.6} />
        </node>
        {PLACES.map((at) => (
          <node name={`walker${at}`} x={76 - 152 * at}>
            <Piece is="shadow" scale={0.8} />
            <node name={`figure${at}`} y={56} scale={0.92} />
          </node>
        ))}
      </node>
    </Landscape>
    <Bench
      name="bench"
      cell="follow_bottom_bag_item_unit"
      hint={['把精灵拖到跟随位上', 'Drag a creature onto a slot', '정령을 동행 칸으로 끌어 놓으세요']}
      empty={[
        '传说或更高品质的精灵才能跟随',
        'Only creatures of Legendary quality or better can follow you',
        '전설 등급 이상만 동행할 수 있습니다',
      ]}
      left={0}
      right={0}
      bottom={0}
    />
    <TeamGrip name="drag" screen="follow" />
  </node>
)

const SLOT_LOCKED = 1002573
const LEAST_QUALITY = 5
const REACH = 70
/** The trainer's direction and the followers' clip for a walk to the right. */
const [FACING_RIGHT, WALK_RIGHT] = [2, 3]

/** The followers of the open slots; a slot may be empty. */
const followers = () => {
  const { follow = [], trainerlv = 1 } = roleData()
  return PLACES.slice(0, trainerlv).map((at) => creatureOf(follow[at]))
}

/** Who walks behind the trainer. */
export class follow_sys extends view_base {
  private readonly bench = this.part('bench', Bench)
  private readonly slots = PLACES.map((at) => this.part(`slot${at}`, follow_middle_item_unit))

  override initWidget(): void {
    const drag = this.part('drag', TeamGrip)
    this.bench.obey({ drag })
    for (const slot of this.slots) {
      drag.grip(slot.place, () => {
        const { creature } = slot
        return creature && { creature, lifted: (away) => slot.lift(away) }
      })
    }
    this.addStateLister(({ data, drop }) => drop && this.drop(data, drop), 'follow_btnEnd_bag')
    this.addStateLister(() => this.draw(), 'MsgSetFollowTeamRsp')
    this.addStateLister(() => this.drawSlots(), 'MsgUpdateCardBagRsp')
    this.showTrainer()
    this.draw()
  }

  private showTrainer(): void {
    const image = zqx.DataMgr.getDataInst('Role').getRolePlayerId()
    if (!image) return
    zqx.EntityMgr.createRolePlayerById(image, true, (model, node) => {
      if (!this.isValid) return node.destroy()
      model.setRoleImage(image, true, false, false, FACING_RIGHT)
      node.y = -model._moveY
      this.part('trainer').addChild(node)
    })
  }

  private draw(): void {
    const chosen = followers().filter((creature) => creature !== undefined)
    this.drawSlots()
    this.bench.show(
      byQuality((each) => qualityOf(each) >= LEAST_QUALITY && !chosen.some(({ uid }) => uid === each.uid)),
    )
    for (const at of PLACES) {
      const image = factsOf(chosen[at])?.card.image
      const figure = this.part(`figure${at}`)
      this.shown(`walker${at}`, !!image)
      for (const old of [...figure.children]) old.destroy()
      if (image) figure.addChild(zqx.CodeBase.createFollowSprite(Number(image), WALK_RIGHT, true))
    }
  }

  private drawSlots(): void {
    const chosen = followers()
    for (const [at, slot] of this.slots.entries())
      slot.initData(at, { open: at < chosen.length, cfg: chosen[at] })
  }

  private drop({ uid }: Creature, { below, near }: Drop): void {
    const from = followers().findIndex((creature) => creature?.uid === uid)
    const { MsgSetFollowTeamReq } = Proto_MAP.CardTeam
    if (from >= 0 && below) {
      zqx.Net.request(MsgSetFollowTeamReq, { pos: from + 1, uid: 0 })
      return
    }
    const to = near(
      this.slots.map(({ place }) => place),
      REACH,
    )
    if (to < 0 || to === from) return
    if (this.slots[to]!.open) zqx.Net.request(MsgSetFollowTeamReq, { pos: to + 1, uid })
    else tell(SLOT_LOCKED)
  }
}

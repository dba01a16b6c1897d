import { fadeIn, instantiate, Layout, type Node } from '#engine'
import {
  type Amount,
  amountsOf,
  bestFirst,
  CELL,
  Celebration,
  copies,
  isCreature,
  Moment,
  Piece,
} from '../../core/kit'
import type { ItemCount } from '../../mgrs/view_mgr/tips'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { common_itemicon_name_unit } from './common_itemicon_name_unit'
import { common_itemicon_unit } from './common_itemicon_unit'
import { knownItems } from './known_items'

/** Of cells, each as long as the window is wide. */
const ROWS = ['upper', 'lower'] as const
const LONGEST = 6
/** Then they are nearer to each other, and their names narrower. */
const CLOSER = -16
/** From one prize on the tray to the next, at most, and for all of them. */
const [APART, TRAY] = [67, 670]
const IN_TRAY = 0.55

export const layout = (
  <Celebration
    title={['恭喜获得', 'Rewards!', '보상 획득']}
    needs={['common_itemicon_name_unit', 'common_itemicon_unit']}
    beside={
      <Piece name="tray" is="pill" width={696} height={92} top={36} centerX={0} hidden>
        <node name="slots" />
      </Piece>
    }
  >
    <column gap={8}>
      {ROWS.map((name) => (
        <row name={name} />
      ))}
    </column>
  </Celebration>
)

const SLOT = (
  <node>
    <Piece name="plain" is="capsule" scale={0.75} />
    <node name="golden" scale={0.42} hidden>
      <Piece is="capsule-bowl" y={-31} />
      <Piece is="capsule-gold-cap" y={31} />
    </node>
  </node>
)

const SOUND = 1002
const BURST = 10003
const RAYS = 10006

/** From one reward to the next, in seconds, and until the last is seen. */
const STEP = 0.3
const FADE = 0.8

/** Things leave a creature on the plinth until so many have come after it. */
const ON_STAGE = 2

/** Before the best creature there is room for so many more. */
const FRIENDS = 3

interface Prizes {
  data?: readonly ItemCount[]
  /** Nobody has seen yet what the prize comes out of. */
  shut?: boolean
}

/** Presents what the player has won: one thing large, several one after the other and then together. */
export class common_reward_sys extends view_base {
  private readonly moment = this.part('moment', Moment)
  private rewards: Amount[] = []
  private shut = false
  private counting = false

  override initData({ data = [], shut = false }: Prizes = {}): void {
    this.rewards = amountsOf(knownItems(data))
    this.shut = shut
  }

  override initWidget(): void {
    const [first, ...more] = this.rewards
    if (!first) return this.close()
    this.act = this
    zqx.SoundMgr.playMusicByPath(SOUND)
    this.part('ndLight').addChild(zqx.ResMgr.createAnimById(RAYS))
    if (more.length) this.count()
    else if (isCreature(first.id) && first.count <= 1) this.meet(first.id)
    else this.showAll()
  }

  hurry(): boolean {
    if (!this.counting) return this.moment.hurry()
    this.showAll()
    return true
  }

  private meet(species: number): void {
    this.shown('momentBoard', false)
    this.moment.meet(species, { shut: this.shut })
  }

  /** Each takes its place on the tray, and the plinth until the next. The best waits in a golden capsule. */
  private count(): void {
    this.counting = true
    this.shown('momentBoard', false)
    this.showFrame(false)
    const creatures = this.creatures()
    this.moment.showFriends(
      creatures.map(({ id }) => id),
      false,
    )
    const slots = copies(this.part('slots'), SLOT, this.rewards.length)
    const apart = Math.min(APART, TRAY / slots.length)
    const [best] = bestFirst(this.rewards)
    for (const [i, slot] of slots.entries()) {
      const isBest = this.rewards[i] === best
      slot.child('plain')!.active = !isBest
      slot.child('golden')!.active = isBest
      slot.x = (i - (slots.length - 1) / 2) * apart
      this.delayFunction(() => this.open(slot, i), STEP * i)
    }
    this.delayFunction(() => this.showAll(), STEP * (slots.length - 1) + FADE)
  }

  private open(slot: Node, at: number): void {
    const reward = this.rewards[at]!
    const cell = instantiate('common_itemicon_unit')
    cell.getComponent(common_itemicon_unit)!.setData({ ...reward, btnBool: true })
    cell.setScale(IN_TRAY)
    cell.opacity = 0
    cell.runAction(fadeIn(FADE))
    slot.clear()
    slot.addChild(cell)
    burst(slot, 0.5)
    const before = this.rewards.slice(Math.max(0, at - ON_STAGE), at)
    if (isCreature(reward.id) || !before.some(({ id }) => isCreature(id))) this.moment.showBest(reward)
  }

  private showAll(): void {
    this.clearAllDelayFunc()
    this.counting = false
    this.showFrame(true)
    const onStage = this.creatures().slice(0, 1 + FRIENDS)
    const others = this.rewards.filter((reward) => reward.count > 1 || !onStage.includes(reward))
    this.shown('momentBoard', others.length > 0)
    const inUpper = others.length > LONGEST ? Math.ceil(others.length / 2) : others.length
    this.fill('upper', others.slice(0, inUpper))
    this.fill('lower', others.slice(inUpper))
    this.moment.showBest(this.rewards)
    this.moment.showFriends(onStage.slice(1).map(({ id }) => id))
    if (this.rewards.length === 1) burst(this.part('ndLight'))
  }

  /** Title and hint, or the tray. */
  private showFrame(on: boolean): void {
    this.shown('momentTitle', on)
    this.shown('momentFoot', on)
    this.shown('tray', !on)
  }

  private creatures(): Amount[] {
    return bestFirst(this.rewards).filter(({ id }) => isCreature(id))
  }

  private fill(row: (typeof ROWS)[number], rewards: readonly Amount[]): void {
    this.shown(row, rewards.length > 0)
    const isFull = rewards.length === LONGEST
    this.part(row, Layout).spacingX = isFull ? CLOSER : 0
    for (const reward of rewards) {
      const cell = instantiate('common_itemicon_name_unit')
      if (isFull) cell.parts!.get('txtName').width = CELL
      cell.getComponent(common_itemicon_name_unit)!.initData(0, reward)
      this.part(row).addChild(cell)
    }
  }
}

function burst(place: Node, scale = 1): void {
  const light = zqx.ResMgr.createAnimById(BURST, 1)
  light.setScale(scale)
  place.addChild(light)
}

import { call, fadeIn, instantiate, type Node, wait } from '#engine'
import type { ListCell } from '../../core/component/list_slot'
import { Celebration, NAMED_CELL } from '../../core/kit'
import type { ItemCount } from '../../mgrs/view_mgr/tips'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { knownItems } from './known_items'

const ITEM = 'common_itemicon_name_unit'
const CREATURE = 'common_reward_item_unit'
const COLUMNS = 5

export const layout = (
  <Celebration title={['恭喜获得', 'Rewards!', '보상 획득']} needs={[ITEM, CREATURE]}>
    <node name="ndOneParen" width={300} height={320} hidden />
    <grid name="ndTenParen" columns={COLUMNS} gap={8} width={COLUMNS * (NAMED_CELL + 8) - 8} hidden />
  </Celebration>
)

/** These are shown as items, everything else that is a creature as one. */
const ITEM_TYPES = ['PROP', 'CHIP', 'SMALLITEM']

const SOUND = 1002
const BURST = 10003
const RAYS = 10006

/** From one reward to the next, in seconds. */
const STEP = 0.3
const FADE = 0.8

/** Presents what the player has won: one thing large, several one after the other. */
export class common_reward_sys extends view_base {
  private rewards: readonly ItemCount[] = []

  override initData({ data = [] }: { data?: readonly ItemCount[] } = {}): void {
    this.rewards = knownItems(data)
  }

  override initWidget(): void {
    if (!this.rewards.length) return this.close()
    zqx.SoundMgr.playMusicByPath(SOUND)
    this.part('ndLight').addChild(zqx.ResMgr.createAnimById(RAYS))
    const single = this.rewards.length === 1
    const holder = this.part(single ? 'ndOneParen' : 'ndTenParen')
    holder.active = true
    for (const [i, reward] of this.rewards.entries()) {
      const cell = makeCell(reward, i)
      holder.addChild(cell)
      if (single) {
        cell.setScale(1.5, 1.5)
        burst(cell)
      } else {
        cell.opacity = 0
        cell.runAction(wait(STEP * i), call(burst), fadeIn(FADE))
      }
    }
  }
}

function makeCell(reward: ItemCount, index: number): Node {
  const { id = 0 } = reward
  const isItem = ITEM_TYPES.includes(Config('item')?.[id]?.type ?? '') || !Config('card')?.[id]
  const cell = instantiate(isItem ? ITEM : CREATURE)
  ;(cell.getComponent(cell.name) as ListCell).initData(index, reward)
  return cell
}

function burst(cell: Node): void {
  const anchor = cell.parts!.find('ndAglin') ?? cell.parts!.get('spIcon')
  anchor.addChild(zqx.ResMgr.createAnimById(BURST, 1))
}

import { Label, Sprite } from '#engine'
import { Pending } from '../../core/component/pending'
import { Avatar, Btn, Pop, Showcase, Txt } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { heldOf, refuseWithout } from '../../mgrs/code_base/items'
import { tellPrice } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { textColor } from '../../skin/look'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

export const layout = (
  <Pop width={576} title={['解锁头像', 'Unlock portrait', '프로필 사진 해금']}>
    <Showcase width={496}>
      <Avatar name="avatar" size={112} />
    </Showcase>
    <Txt name="txtName" as="rowTitle" />
    <row gap={8}>
      <sprite name="spCost" width={56} height={56} />
      <Txt name="txtCost" as="number" />
    </row>
    <Btn text={['解锁', 'Unlock', '해금']} kind="gold" pays click="didClickSure" />
  </Pop>
)

/** Sells a portrait. */
export class change_headopen_sys extends view_base {
  private headId = 0
  private readonly unlocking = new Pending(this, (how) => {
    if (how === 'answered') tellPrice(this.cost)
    if (how !== 'refused') this.close()
  })

  override initData({ headId = 0 }: { headId?: number } = {}): void {
    this.headId = headId
  }

  override initWidget(): void {
    this.part('avatar', Avatar).show({ head: this.headId })
    const portrait = Config('head')?.[this.headId]
    if (portrait) this.write('txtName', zqx.CodeBase.getConfigRealStr(portrait, 'name'))
    this.follow(this.showCost)
  }

  private get cost() {
    const [price] = zqx.CodeBase.getItemDataAtStr(Config('head')?.[this.headId]?.consume, false)
    const { id = 0, rawCount: count = 0 } = price ?? {}
    const held = heldOf(id)
    return { id, count, held, enough: held >= count }
  }

  private showCost(): void {
    const { id, count, held, enough } = this.cost
    const text = this.part('txtCost', Label)
    text.string = id === DIAMONDS ? count : `${held}/${count}`
    const role = id === DIAMONDS ? 'normal' : enough ? 'enough' : 'short'
    text.node.color = textColor.onPage[role]
    this.autoSetItemSprite(this.part('spCost', Sprite), id)
  }

  didClickSure(): void {
    const { id, enough } = this.cost
    if (enough) this.unlocking.ask(Proto_MAP.RoleHead.MsgUnlockHeadReq, { id: this.headId })
    else if (id === DIAMONDS) zqx.CodeBase.showGoldNotEnough()
    else refuseWithout(id)
  }
}

import { Button, instantiate, type NodeRecord, scaleTo } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getRewardPath } from '../../core/component/picture_paths'
import { isCreature, Piece, pressable, Rich, squeeze } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { text } from '../../mgrs/code_base/say'
import { NOTICE_LOOKS, type NoticeLook } from '../../mgrs/view_mgr/notice_looks'
import type { ItemCount } from '../../mgrs/view_mgr/tips'
import { onDark } from '../../skin/on_dark'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

const SPENT = 1001111
const GAINED = 1001112

/** Only where the tables have a word for it: the strip says it, too. */
const gained = () => zqx.CodeBase.textIfAny(Config('i18n')?.[GAINED], 'value')

/** The festive strip has the height that it was painted with. */
const STRIP = 88

const GAP = 10
/** The size of a new creature, and where strips lie above each other. */
const [FRIEND, FRIEND_IN_STRIP] = [112, 92]

/** Between a strip's edge and what it tells. */
const edgeOf = (look: NoticeLook) => (look === 'page' ? 44 : 20)

const Ground = ({ look }: { look: NoticeLook }) => {
  const { ground, width, height } = NOTICE_LOOKS[look]
  const scale = look === 'page' ? height / STRIP : 1
  return <Piece is={ground} width={width / scale} height={height / scale} scale={scale} />
}

const Line = ({ look }: { look: NoticeLook }): NodeRecord => {
  const { width, height } = NOTICE_LOOKS[look]
  const page = look === 'page'
  const picture = page ? 46 : Math.min(52, height)
  const size = look === 'strip' || page ? 26 : 24
  const edge = edgeOf(look)
  return (
    <node width={width} height={height} use={pressable('didClickItem')}>
      <Ground look={look} />
      <node left={edge} right={edge} height={height} y={page ? 3 : 1}>
        <node name="ndPicture" left={0} width={picture} height={picture}>
          <Piece is="glow" width={picture * 1.5} height={picture * 1.5} />
          <sprite name="spItem" width={picture} height={picture} />
        </node>
        <Rich name="rtGetOrCons" as="note" role="note" dark left={picture + GAP} />
        <Rich name="rtItemName" as="rowTitle" size={size} dark={!page} anchor={[0, 0.5]} />
        <Rich name="rtCount" as="rowTitle" size={page ? 28 : size} dark={!page} right={0} />
      </node>
    </node>
  )
}

export const layout = <Line look="page" />

/** Says in a line what was gained or spent; a tap tells more about it. */
export class main_rwd_unit extends BaseComponent {
  static make(look: NoticeLook): main_rwd_unit {
    const node = instantiate({ name: 'main_rwd_unit', layout: <Line look={look} />, type: main_rwd_unit })
    const line = node.getComponent(main_rwd_unit)!
    line.look = look
    return line
  }

  private look: NoticeLook = 'page'
  private itemId = 0
  private isFriend = false

  setData({ id = 0, count = 0 }: ItemCount, consumed = false): void {
    this.isFriend = !consumed && isCreature(id)
    if (this.isFriend) this.standOut()
    this.write('rtCount', `X${count}`)
    this.show(
      id,
      `<color=${zqx.CodeBase.getItemColorById(id)}>${itemName(id)}</color>`,
      consumed ? text(SPENT) : gained(),
    )
  }

  override initWidget(): void {
    // Over an open view it leaves the taps to what lies beneath.
    this.getComponent(Button)!.enabled = !this.isFriend && !zqx.ViewMgr.getShowUINum()
    if (this.look !== 'page') return
    this.node.setScale(0.6)
    this.node.runAction(scaleTo(0.12, 1.1), scaleTo(0.08, 1))
  }

  /** A new creature is larger than any thing, where the place isn't too low for that. */
  private standOut(): void {
    const { height } = NOTICE_LOOKS[this.look]
    if (height < FRIEND / 2) return
    const size = this.look === 'strip' ? FRIEND_IN_STRIP : FRIEND
    this.part('ndPicture').width = size
    this.part('spItem').setSize(size, size)
    this.part('spItem').y = (size - height) / 2
  }

  /** An item with any text. */
  show(itemId: number | string, words: string, label = gained()): void {
    this.itemId = Number(itemId)
    this.picture('spItem', getRewardPath(itemId))
    this.write('rtGetOrCons', label)
    this.write('rtItemName', this.look === 'page' ? words : onDark(words))
    const name = this.part('rtItemName')
    const picture = this.part('ndPicture').width + GAP
    const before = label ? this.part('rtGetOrCons').width + GAP : 0
    const room = NOTICE_LOOKS[this.look].width - 2 * edgeOf(this.look)
    name.x = picture + before - room / 2
    squeeze(name, room - picture - before - this.part('rtCount').width - GAP)
  }

  didClickItem(): void {
    zqx.ViewMgr.showUI('common_itemTips_pop', null, 0, { itemData: { id: this.itemId } })
  }
}

import { Sprite, SpriteState } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { inlaid, List, Piece, pressable, Strip, Txt } from '../../core/kit'
import { globals } from '../../global'
import { refuse, text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { CATCH_WAY, EVENT_GROUND, type Ground, isLocked, rerollPrice, rowOfGround, ticketOf } from './grounds'
import { hunting_bagItem_unit } from './hunting_bagItem_unit'
import { hunting_itemCount_unit } from './hunting_itemCount_unit'

const PICTURE = { width: 672, height: 184 }
const [LIT, DIMMED] = [0xffffff, 0x9a92ac]

export const layout = (
  <node width={712} height={352}>
    <Piece name="ndCard" is="card" width={688} height={344} y={-4} use={pressable('didClick')}>
      <node {...PICTURE} top={8}>
        <sprite name="spIcon" {...PICTURE} />
        <Piece is="mode-frame" cover />
        <Piece name="ndBanner" is="mode-banner" width={330} anchor={[0, 0.5]} x={-347} y={48}>
          <Txt name="txtTitle" as="popupTitle" size={32} dark left={26} y={3} width={254} overflow="shrink" />
        </Piece>
        <column left={18} top={80} gap={2} align="start">
          <prefab is="hunting_itemCount_unit" name="tickets" />
          <Strip name="ndWhy" is="pill" height={48} padding={{ left: 22, right: 22 }}>
            <Txt name="txtWhy" as="label" role="stressed" dark />
          </Strip>
        </column>
        <Piece name="ndLock" is="round" x={138} scale={1.08}>
          <Piece is="lock" y={4} scale={1.2} />
        </Piece>
      </node>
      <List
        name="pool"
        cell="hunting_bagItem_unit"
        direction="horizontal"
        left={22}
        right={22}
        bottom={28}
        height={104}
        use={inlaid}
      />
    </Piece>
  </node>
)

const FIRST_TITLE = 1002137
const [OPENS_AT, NOT_OPEN, RANK_TOO_LOW] = [1002312, 1002141, 1001204]

/** A ground with its ticket and the creatures that live there. */
export class hunting_item_unit extends BaseComponent {
  private ground!: Ground
  private ticket = 0
  private locked = false

  initData(index: number, ground: Ground): void {
    const { idx, cardList } = ground
    const locked = isLocked(idx)
    this.ground = ground
    this.ticket = ticketOf(index + 1)
    this.locked = locked
    this.write('txtTitle', text(FIRST_TITLE + index))
    this.picture('spIcon', `${globals.ResNetPath}hunting/${index + 1}`)
    this.part('tickets', hunting_itemCount_unit).setData(rerollPrice(idx, this.ticket).tickets)
    this.part('spIcon').color = locked ? DIMMED : LIT
    this.part('ndBanner', Sprite).setState(locked ? SpriteState.grey : SpriteState.normal)
    this.shown('ndLock', locked)
    this.shown('ndWhy', locked)
    this.write(
      'txtWhy',
      idx === EVENT_GROUND ? text(NOT_OPEN) : text(OPENS_AT, rowOfGround(idx)?.unlock[1] ?? 0),
    )
    this.list('pool', hunting_bagItem_unit).showItem(
      cardList.map((id) => ({ item: { id }, unLock: true, isClick: !locked })),
    )
  }

  didClick(): void {
    if (this.locked) refuse(this.ground.idx === EVENT_GROUND ? NOT_OPEN : RANK_TOO_LOW)
    else zqx.CodeBase.openDesignatedUI(CATCH_WAY, { item: this.ground, costId: this.ticket })
  }
}

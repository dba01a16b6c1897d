import { Pending } from '../../core/component/pending'
import { getItemPath } from '../../core/component/picture_paths'
import { Banner, Btn, Buttons, type Caption, ItemCell, List, Panel, Pop, SaleTag, Txt } from '../../core/kit'
import { usesLeft } from '../../mgrs/code_base/counts'
import { roleData } from '../../mgrs/code_base/role'
import { isTooSoon, tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP, type ZuvoMine } from '../../protocol'
import { Config } from '../../tables'
import type { MineRow } from '../../tables/rows/mine'
import type { VeinRow } from '../../tables/rows/mineReward'
import { zqx } from '../../zqx'
import { openItem } from '../common/open_ways'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { view_base } from '../view_base'
import { allowanceLeft, allowanceUnspent, clockText, heldFor, isOwn, isRare, protectionLeft } from './mining'

const Line = ({ name, label }: { name: string; label?: Caption }) => (
  <node name={`nd${name}`} width={512} height={42}>
    {!!label && <Txt text={label} as="label" left={0} />}
    <Txt
      name={`txt${name}`}
      as="label"
      left={label ? 200 : 0}
      right={0}
      height={32}
      align={label ? 'right' : 'left'}
      valign="center"
      overflow="shrink"
    />
  </node>
)

export const layout = (
  <Pop gap={16}>
    <Banner wash="night" width={552} height={196} focus="left">
      <sprite name="spVein" left={36} centerY={0} width={160} height={160} />
      <column right={28} centerY={2} gap={6}>
        <Txt text={['主要产出', 'Main yield', '주요 산출']} as="label" dark />
        <ItemCell name="main">
          <SaleTag name="bonus" left={-84} top={-4} />
        </ItemCell>
      </column>
    </Banner>
    <column name="ndRare" gap={6}>
      <Txt text={['稀有产出', 'Rare finds', '희귀 산출']} as="label" role="note" />
      <List
        name="rare"
        cell="common_itemicon_unit"
        direction="horizontal"
        width={104}
        height={104}
        maxLength={552}
      />
    </column>
    <Panel is="inset" padding={{ left: 20, right: 20, top: 12, bottom: 12 }}>
      <Line name="Owner" label={['占领者', 'Held by', '점령자']} />
      <Line name="Power" label={1002666} />
      <Line name="Allowance" label={['今日剩余时长', 'Time left today', '오늘 남은 시간']} />
      <Line name="Held" label={1003012} />
      <Line name="Protection" label={['保护时间', 'Protected for', '보호 시간']} />
      <Line name="Robberies" />
    </Panel>
    <Buttons>
      <Btn name="btnFormation" text={['布阵', 'Formation', '진형']} click="didClickFormation" />
      <Btn name="btnRob" text={['抢夺', 'Raid', '약탈']} kind="gold" click="didClickRob" />
      <Btn name="btnOccupy" text={1002914} kind="gold" click="didClickOccupy" />
      <Btn name="btnStop" text={1002918} kind="red" click="didClickStop" />
    </Buttons>
  </Pop>
)

const NOBODY = 1001049
const ROBBERIES_LEFT = 1002928
const STILL_PROTECTED = 1002922
const NO_ROBBERIES = 1002923
const OWNER_TOO_WEAK = 1002926
const NO_ALLOWANCE = 1002927
const OPENS_AT = 1002228

const ROBBERIES = 11
/** Nobody robs a trainer who is further below. */
const LEVEL_GAP = 20
const FORMATION_BUTTON = 1050
const FORMATION_WAY = 92

const BONUS = ['加成', 'Bonus', '보너스'] as const

export interface VeinDetails {
  desc: string
  /** The owner's. */
  name: string
  occupyBool: boolean
  list: ZuvoMine.Vein
  item: MineRow
  mineRew: VeinRow | undefined
}

const robberiesLeft = () => usesLeft(ROBBERIES)

/** A vein: what it yields, who holds it, and what the player can do about that. */
export class mine_details_pop extends view_base {
  /** A raid is spent, even if the owner withstands it. */
  private readonly asking = new Pending(this).untilDiffers(() => {
    const { id, mineList = [] } = zqx.NewStore.getData('MineInfo')
    const isMine =
      id === this.details.item.id && mineList.some((vein) => vein.pos === this.vein.pos && isOwn(vein))
    return [isMine, robberiesLeft()]
  })
  private details!: VeinDetails
  private vein!: ZuvoMine.Vein
  private hadTime = false

  override initData({ data }: { data: VeinDetails }): void {
    this.details = data
    this.vein = data.list
  }

  override initWidget(): void {
    this.addStateLister(({ id, mineList }) => {
      if (id === this.details.item.id)
        this.vein = mineList.find(({ pos }) => pos === this.vein.pos) ?? this.vein
      this.drawOwner()
    }, 'MsgMineGetInfoRsp')
    this.addStateLister(() => this.close(), 'MsgMineInfoUpdate')
    this.drawYield()
    this.drawOwner()
    this.schedule(this.tick, 1)
  }

  private drawYield(): void {
    const { desc, mineRew } = this.details
    const { icon, probability: id = 0, rare = [] } = mineRew ?? {}
    this.write('txtTitle', desc)
    this.picture('spVein', icon ? getItemPath(icon) : undefined)
    const click = () => openItem({ id })
    this.part('main', common_itemicon_unit).setData({ id, click })
    this.part('bonus', SaleTag).show(isRare(mineRew) ? BONUS : undefined)
    this.shown('ndRare', rare.length > 0)
    const pieces = rare.map((id) => ({ id, count: `Lv.${Config('equipment')?.[id]?.lv ?? 1}` }))
    this.list('rare', common_itemicon_unit).showItem(pieces)
  }

  private drawOwner(): void {
    const { owner } = this.vein
    const own = isOwn(this.vein)
    this.write('txtOwner', owner?.name ?? text(NOBODY))
    this.write('txtPower', owner?.power)
    this.write('txtRobberies', text(ROBBERIES_LEFT, robberiesLeft()))
    this.shown('btnOccupy', !owner)
    this.shown('ndProtection', !!owner)
    for (const part of ['btnStop', 'ndHeld']) this.shown(part, own)
    for (const part of ['btnRob', 'btnFormation', 'ndPower', 'ndRobberies']) this.shown(part, !!owner && !own)
    this.tick()
  }

  private readonly tick = (): void => {
    const left = allowanceLeft()
    if (this.hadTime && left === 0) return this.close()
    this.hadTime = left > 0
    this.write('txtAllowance', clockText(left))
    if (!this.vein.owner) return
    this.write('txtHeld', clockText(heldFor(this.vein)))
    this.write('txtProtection', clockText(protectionLeft(this.vein)))
  }

  private occupy(): void {
    const { id, mineList = [] } = zqx.NewStore.getData('MineInfo')
    const index = mineList.findIndex(({ pos }) => pos === this.vein.pos) + 1
    if (index === 0 || id !== this.details.item.id) return
    this.asking.ask(Proto_MAP.ZuvoMine.MsgOccupyMineReq, { id, index })
    // Whoever came by the large map wants to see the vein now.
    zqx.ViewMgr.closeUI('single_litmap_sys')
  }

  didClickOccupy(): void {
    if (allowanceUnspent() > 0) return this.occupy()
    this.close()
    tell(NO_ALLOWANCE)
  }

  didClickRob(): void {
    if (protectionLeft(this.vein) > 0) return tell(STILL_PROTECTED)
    if (robberiesLeft() <= 0) return tell(NO_ROBBERIES)
    if ((roleData().lv ?? 0) - (this.vein.owner?.lv ?? 0) > LEVEL_GAP) return tell(OWNER_TOO_WEAK)
    // Of both only one number would tell: how many are left.
    if (isTooSoon(Proto_MAP.ZuvoMine.MsgOccupyMineReq)) return
    this.occupy()
    this.close()
  }

  didClickStop(): void {
    this.asking.ask(Proto_MAP.ZuvoMine.MsgMineStopReq)
  }

  didClickFormation(): void {
    const level = Number([Config('buttonsort')?.[FORMATION_BUTTON]?.key ?? 0].flat()[0])
    if (level > (roleData().lv ?? 0)) return tell(OPENS_AT, level)
    this.close()
    zqx.CodeBase.openDesignatedUI(FORMATION_WAY)
  }
}

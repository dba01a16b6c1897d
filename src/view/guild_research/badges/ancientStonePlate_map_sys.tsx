import { call, fadeTo, instantiate, type Node } from '#engine'
import { Pending } from '../../../core/component/pending'
import {
  AnimHolder,
  amountsOf,
  CostBtn,
  CostCell,
  FullView,
  Landscape,
  List,
  Piece,
  Rich,
  Stamp,
  Txt,
} from '../../../core/kit'
import { refuseWithout } from '../../../mgrs/code_base/items'
import { text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { placesText } from '../bonus_words'
import { platePicture, stoneOf, stoneRow, topBadgeLevel } from '../plate/plate'
import { ancientStonePlate_addAttr_unit } from './ancientStonePlate_addAttr_unit'
import { ancientStonePlate_areaIcon_uint } from './ancientStonePlate_areaIcon_uint'
import { ancientStonePlate_map_add_unit } from './ancientStonePlate_map_add_unit'
import { type Badge, LV, standingOf, stoneLevel, stoneName, traitsOf } from './badges'

const CELL = 'ancientStonePlate_areaIcon_uint'
const PANEL = 400
const LINES = { gap: 4, empty: false, enterAnim: false } as const

export const layout = (
  <FullView title={['徽章地图', 'Badge map', '배지 지도']} needs={[CELL]}>
    <Landscape name="table" land="dusk" left={0} right={0} top={-4} bottom={PANEL + 4}>
      <node name="ndBackground" cover />
      <sprite name="spScroll" width={660} height={700} hidden />
      <sprite name="spMap" width={600} height={580} opacity={0} />
      <node name="ndBadges" />
      <AnimHolder name="ndScroll" x={-4} y={5} />
    </Landscape>
    <Piece is="card" left={0} right={0} bottom={0} height={PANEL}>
      <node name="ndBase" width={656} top={16} bottom={20}>
        <Txt name="txtStone" as="number" left={10} top={4} />
        <Txt name="txtStoneLevel" as="number" role="stressed" right={12} top={4} />
        <Txt
          text={[
            '古石等级取决于最低的徽章。点击徽章即可升级。',
            'A stone’s level is that of its lowest badge. Tap one to raise it.',
            '돌의 레벨은 가장 낮은 배지와 같습니다. 배지를 눌러 강화하세요.',
          ]}
          as="note"
          role="note"
          left={10}
          top={48}
          width={636}
          height={32}
          overflow="shrink"
        />
        <List
          {...LINES}
          name="traits"
          cell="ancientStonePlate_map_add_unit"
          left={0}
          right={0}
          top={92}
          bottom={0}
        />
      </node>
      <node name="ndBadge" width={656} top={16} bottom={20} hidden>
        <sprite name="spBadge" left={0} top={-4} width={88} height={88} />
        <Txt name="txtBadge" as="number" left={96} top={4} />
        <Txt name="txtOfStone" as="note" role="note" left={96} top={44} />
        <Txt name="txtBadgeLevel" as="number" role="stressed" right={12} top={4} />
        <List
          {...LINES}
          name="gains"
          cell="ancientStonePlate_addAttr_unit"
          left={0}
          top={92}
          width={420}
          height={184}
        />
        <Rich name="rtPlaces" size={24} role="stressed" left={10} bottom={14} width={330} />
        <CostCell name="cost" right={56} top={84} />
        <CostBtn
          name="btnUpgrade"
          pays={false}
          text={['升级', 'Upgrade', '강화']}
          kind="gold"
          right={0}
          bottom={0}
        />
        <Stamp name="spMax" text={['已满级', 'Max level', '최고 레벨']} right={24} centerY={0} />
      </node>
    </Piece>
  </FullView>
)

const UNROLLING = 509535
const FADE = 0.4
const [MAP_OPACITY, PANEL_OPACITY] = [240, 230]

const hide = call((node) => {
  node.active = false
})

/** The map of one stone, on which its badges are raised. */
export class ancientStonePlate_map_sys extends view_base {
  private readonly raising = new Pending(this)
  /** The badge whose new level is being celebrated. */
  private celebrated = 0
  private readonly cells = new Map<number, ancientStonePlate_areaIcon_uint>()
  private stoneId = 0
  private chosen: Badge | undefined
  private unrolled = false

  override initData({ stoneId }: { stoneId: number }): void {
    this.stoneId = stoneId
  }

  override initWidget(): void {
    const map = stoneRow(this.stoneId)?.map
    this.part('table', Landscape).showLand(platePicture('shipan/bg_cgdsp'))
    this.picture('spScroll', platePicture('ditu/juanzhou/bg_jzzb'))
    this.picture('spMap', map && platePicture(`ditu/ditu/${map}`))
    this.part('ndBackground').on('touch-end', () => this.choose(undefined))
    this.part('ndScroll', AnimHolder).play(UNROLLING, 1, () => this.showMap())
    this.addStateLister(({ stoneId, badgeId }) => {
      const cell = this.cells.get(badgeId)
      // An answer to an earlier window may come before the map lies open.
      if (!cell || stoneId !== this.stoneId) return
      this.celebrated = badgeId
      cell.celebrate(() => {
        this.celebrated = 0
      })
    }, 'MsgUpgradeBadgeRsp')
    this.follow(this.draw)
  }

  /** Whether the scroll lies open. */
  animFinish(): boolean {
    return this.unrolled
  }

  private showMap(): void {
    const { stoneId } = this
    this.unrolled = true
    this.shown('spScroll', true)
    this.part('spMap').runAction(fadeTo(FADE, MAP_OPACITY))
    for (const [index, { badgeId }] of (stoneOf(stoneId)?.badgeInfo ?? []).entries()) {
      const cell = instantiate(CELL).getComponent(ancientStonePlate_areaIcon_uint)!
      cell.setData({ stoneId, badgeId, index }, (badge) => this.choose(badge))
      this.part('ndBadges').addChild(cell.node)
      this.cells.set(badgeId, cell)
    }
  }

  private draw(): void {
    const { stoneId, chosen } = this
    const level = stoneLevel(stoneId)
    this.write('txtStone', stoneName(stoneId))
    this.write('txtStoneLevel', text(LV) + level)
    this.list('traits', ancientStonePlate_map_add_unit).showItem(
      traitsOf(stoneId).map((trait) => ({
        words: zqx.CodeBase.getConfigRealStr(trait, 'txt'),
        unlocked: level >= trait.level,
      })),
    )
    if (chosen) this.drawBadge(chosen)
  }

  private drawBadge(badge: Badge): void {
    const { level, row, next, icon } = standingOf(badge)
    const [item, money] = amountsOf(row?.material)
    const raise = () => this.raise(badge)
    this.picture('spBadge', icon)
    this.write('txtBadge', row && zqx.CodeBase.getConfigRealStr(row, 'name'))
    this.write('txtOfStone', stoneName(badge.stoneId))
    this.write('txtBadgeLevel', text(LV) + level)
    this.write('rtPlaces', placesText(row?.position))
    this.list('gains', ancientStonePlate_addAttr_unit).showItem(
      (row?.attr ?? []).map((attr, at) => ({ attr, next: next?.attr?.[at] })),
    )
    this.shown('spMax', level >= topBadgeLevel())
    this.shown('cost', !!next && !!item)
    this.shown('btnUpgrade', !!next)
    this.part('cost', CostCell).show(item)
    this.part('btnUpgrade', CostBtn).showRest(money, raise, raise)
  }

  /** Without a badge the stone itself is shown. */
  private choose(badge: Badge | undefined): void {
    const before = this.chosen
    if (badge === before) return
    const [base, panel] = [this.part('ndBase'), this.part('ndBadge')]
    this.chosen = badge
    zqx.NewStore.triggerDesignListener('badge_updateSelect', {
      index: (badge ?? before)!.index,
      hide: !badge,
    })
    for (const node of [base, panel]) node.stopAllActions()
    if (!badge) return crossFade(panel, base)
    const fill = () => this.drawBadge(badge)
    if (base.active) {
      crossFade(base, panel)
      fill()
    } else panel.runAction(fadeTo(FADE, 0), call(fill), fadeTo(FADE, PANEL_OPACITY))
  }

  private raise(badge: Badge): void {
    const { stoneId, badgeId } = badge
    // The panel of a badge that was left is still fading.
    if (badge !== this.chosen || badge.badgeId === this.celebrated || this.raising.holdsBack()) return
    if (!this.part('cost', CostCell).check(({ id }) => refuseWithout(id))) return
    if (!this.part('btnUpgrade', CostBtn).cost.check()) return
    this.raising.ask(Proto_MAP.AlliBurrstone.MsgUpgradeBadgeReq, { stoneId, badgeId })
  }
}

function crossFade(from: Node, to: Node): void {
  from.runAction(fadeTo(FADE, 0), hide)
  if (!to.active) to.opacity = 0
  to.active = true
  to.runAction(fadeTo(FADE, PANEL_OPACITY))
}

import { Choice } from '../../core/component/choice'
import { Pending } from '../../core/component/pending'
import {
  Banner,
  type BannerLook,
  CountLine,
  FullView,
  List,
  Piece,
  pressable,
  Strip,
  Txt,
} from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { adventure_dailycopy_attribute_unit } from './adventure_dailycopy_attribute_unit'
import { adventure_dailycopy_unit } from './adventure_dailycopy_unit'
import { copyTypes, groupOf, isWorthIt, stagesOf } from './copy_types'

const [HUB_WAY, VIP_WAY] = [85, 19]
const FIRST_NAME = 1002241

/** By type. */
const LOOKS: BannerLook[] = [
  { wash: 'leaf', hero: 'fox', things: ['tonic-3', 'exp'] },
  { wash: 'light', hero: 'crab', things: ['coins-2', 'coin'] },
  { wash: 'spark', hero: 'beetle', things: ['star-2', 'crystal-5'] },
  { wash: 'night', hero: 'moth', things: ['lamp-2', 'drop-5'] },
  { wash: 'water', hero: 'rock', things: ['hammer-1', 'ore-8'] },
]

export const layout = (
  <FullView
    title={['每日副本', 'Daily dungeons', '일일 던전']}
    back="didClickClose"
    fields={{ closeUIBase: true }}
  >
    <Banner name="banner" top={0} height={240} focus="right">
      <Strip
        is="pill"
        left={26}
        top={108}
        height={48}
        gap={10}
        padding={{ left: 18, right: 6 }}
        use={pressable('didClickVip')}
      >
        <Txt name="txtVip" as="label" role="stressed" dark />
        <Txt text={['奖励加成', 'Bonus', '보너스']} as="label" role="note" dark />
        <Txt name="txtBonus" as="label" role="enough" dark />
        <Piece is="plus" width={42} height={42} />
      </Strip>
      <CountLine name="count" left={26} top={166} />
    </Banner>
    <List
      name="types"
      cell="adventure_dailycopy_attribute_unit"
      direction="horizontal"
      width={684}
      centerX={0}
      top={250}
      height={132}
      gap={6}
    />
    <List name="stages" cell="adventure_dailycopy_unit" left={0} right={0} top={392} bottom={0} gap={8} />
  </FullView>
)

/** Short fights for what growing takes, a few of each type a day; a stage that was cleared can be swept. */
export class adventure_dailycopy_sys extends view_base {
  private readonly sweeping = new Pending(this)
  private readonly types = new Choice(this.list('types', adventure_dailycopy_attribute_unit), {
    chosen: () => this.showStages(0),
  })

  override initWidget(): void {
    this.follow(this.draw)
    for (const event of ['dailycopySweeping', 'closeGameOver'] as const)
      this.addStateLister(() => this.showStages(0), event)
    this.addStateLister(() => zqx.Net.request(Proto_MAP.DailyCopy.MsgGetCopyStatuReq), 'closeGameOver')
  }

  didClickClose(): void {
    this.close()
    zqx.CodeBase.openDesignatedUI(HUB_WAY)
  }

  didClickVip(): void {
    zqx.CodeBase.openDesignatedUI(VIP_WAY)
  }

  private draw(): void {
    const { vip = 0 } = roleData()
    this.write('txtVip', `VIP${vip}`)
    this.write('txtBonus', `${Config('vip')?.[vip]?.richang ?? 0}%`)
    this.types.show(
      copyTypes().map((id, at) => ({ id, name: text(FIRST_NAME + at), redShow: isWorthIt(id) })),
    )
    if (!this.types.entry) this.types.mark(0)
    this.showStages()
  }

  private showStages(line?: number): void {
    const { entry: type, index } = this.types
    if (!type) return
    const { list: cleared = [] } = zqx.NewStore.getData('DailyCopyData')
    const sweep = (id: number) => this.sweeping.ask(Proto_MAP.DailyCopy.MsgMopUpReq, { id })
    const stages = stagesOf(type.id).map((cfg) => ({ cfg, isSweeping: cleared.includes(cfg.id), sweep }))
    this.part('banner', Banner).show({ ...LOOKS[index], title: type.name })
    this.part('count', CountLine).show(groupOf(type.id))
    this.list('stages', adventure_dailycopy_unit).showItem(stages, line)
  }
}

import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Pending } from '../../../core/component/pending'
import {
  amountsOf,
  Banner,
  type BannerProps,
  type Caption,
  CostBtn,
  Gauge,
  Panel,
  Piece,
  Pop,
  Txt,
} from '../../../core/kit'
import { guildSetBy, ownGuild } from '../../../mgrs/code_base/guild'
import { tell, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import type { PieceName } from '../../../skin/piece'
import { Config } from '../../../tables'
import { configNumber } from '../../../tables/config_value'
import type { DonationRow } from '../../../tables/rows/alliancedonation'
import { view_base } from '../../view_base'
import { emblemOf, type Member, roomAt, showLevelBar, topLevel } from '../guild_facts'

const GAINS: [column: 'allianceExp' | 'active' | 'contribution', icon: PieceName, words: number][] = [
  ['allianceExp', 'cur-exp', 1002783],
  ['active', 'cur-stamina', 1002784],
  ['contribution', 'cur-guild', 1002785],
]

type OfferProps = NodeProps & Pick<BannerProps, 'wash' | 'hero'> & { text: Caption; kind: 'blue' | 'gold' }

/** One kind of donation: what it brings, and its price. */
class Donation extends BaseComponent {
  static layout({ wash, hero, text, kind, ...props }: OfferProps): NodeRecord {
    return (
      <Panel is="card" width={298} gap={10} padding={{ top: 14, bottom: 22 }} {...props}>
        <Txt text={text} as="rowTitle" />
        <Banner wash={wash} hero={hero} width={270} height={160} />
        <column width={254} gap={4} align="start">
          {GAINS.map(([column, icon]) => (
            <row gap={8}>
              <Piece is={icon} width={36} height={36} />
              <Txt name={column} as="label" width={210} height={32} overflow="shrink" />
            </row>
          ))}
        </column>
        <CostBtn name="btnDonate" text={['捐献', 'Give', '기부']} kind={kind} width={270} />
      </Panel>
    )
  }

  readonly button = this.part('btnDonate', CostBtn)

  show(row: DonationRow | undefined, tap: () => void): void {
    this.node.active = !!row
    if (!row) return
    for (const [column, , words] of GAINS) this.write(column, `+${row[column]}${text(words)}`)
    this.button.show(amountsOf(row.consume)[0], tap, tap)
  }
}

export const layout = (
  <Pop title={['公会捐献', 'Donations', '길드 기부']} width={688} gap={20}>
    <node width={608} height={124}>
      <sprite name="spEmblem" left={0} centerY={0} width={124} height={124} />
      <Txt name="txtLevel" as="number" role="stressed" left={136} top={4} />
      <Gauge name="level" left={136} right={0} top={48} />
      <Txt name="txtMoreRoom" as="note" role="note" left={136} top={88} />
    </node>
    <row gap={12}>
      <Donation
        name="ordinary"
        wash="leaf"
        hero="pouch-2"
        text={['普通捐献', 'Small gift', '일반 기부']}
        kind="blue"
      />
      <Donation
        name="advanced"
        wash="night"
        hero="chest-5"
        text={['高级捐献', 'Grand gift', '고급 기부']}
        kind="gold"
      />
    </row>
    <Txt name="txtLeft" as="label" />
  </Pop>
)

const KINDS = { ordinary: 1, advanced: 2 }
const DAILY = 10318
/** Later donations of a day cost as much as this one. */
const LAST_PRICED = 5
const [REMAINING, MORE_ROOM, NONE_LEFT] = [1001647, 1002765, 1002768]

/** The day's donations, which raise the guild's level. */
export class guild_build_pop extends view_base {
  private readonly donating = new Pending(this)
  private me!: Member

  override initData({ roleData }: { roleData: Member }): void {
    this.me = roleData
  }

  override initWidget(): void {
    this.addStateLister(({ data }) => {
      if (data?.roleId === this.me.roleId) this.me = data
    }, 'MsgAllianceMemberListUpdate')
    this.addStateLister((change) => guildSetBy(change) === 0 && this.close(), 'MsgRoleAttrUpdate')
    // A donation whose answer was lost has changed the prices.
    this.addStateLister(() => this.close(), 'NetReconnected')
    this.follow(this.draw, 'MsgAllianceMemberListUpdate')
  }

  private get left(): number {
    return Math.max(0, configNumber(DAILY) - this.me.contricount)
  }

  private rowOf(kind: number): DonationRow | undefined {
    const next = Math.min(this.me.contricount + 1, LAST_PRICED)
    return Object.values(Config('alliancedonation') ?? {}).findLast(
      ({ type, count }) => type === kind && count === next,
    )
  }

  private draw(): void {
    const guild = ownGuild()
    if (!guild) return
    const { lv } = guild
    this.picture('spEmblem', emblemOf(lv))
    this.write('txtLevel', `Lv.${lv}`)
    showLevelBar(this.part('level', Gauge), guild)
    this.write('txtMoreRoom', lv < topLevel() ? text(MORE_ROOM) + (roomAt(lv + 1) - roomAt(lv)) : '')
    this.write('txtLeft', `${text(REMAINING)}${this.left} / ${configNumber(DAILY)}`)
    this.part('ordinary', Donation).show(this.rowOf(KINDS.ordinary), () => this.clickPT())
    this.part('advanced', Donation).show(this.rowOf(KINDS.advanced), () => this.clickGJ())
  }

  private donate(kind: keyof typeof KINDS): void {
    if (!this.left) tell(NONE_LEFT)
    else if (this.part(kind, Donation).button.cost.check())
      this.donating.ask(Proto_MAP.Alliance.MsgContributeReq, { type: KINDS[kind] })
  }

  clickPT(): void {
    this.donate('ordinary')
  }
  clickGJ(): void {
    this.donate('advanced')
  }
}

import type { NodeRecord } from '#engine'
import { Banner, Btn, type Caption, Gauge, LinkBtn, Piece, squeeze, Txt } from '../../../core/kit'
import {
  GUILD_CAMP,
  guildSetBy,
  hasGuild,
  isLeavingGuild,
  leadsGuild,
  ownGuild,
} from '../../../mgrs/code_base/guild'
import { oneLine } from '../../../mgrs/code_base/players_words'
import { isMe, roleData } from '../../../mgrs/code_base/role'
import { tell, text } from '../../../mgrs/code_base/say'
import type { ListenerHandle } from '../../../newStore'
import type { PieceName } from '../../../skin/piece'
import { zqx } from '../../../zqx'
import { askGuilds, askMembers, emblemOf, headCount, type Member, showLevelBar, Way } from '../guild_facts'
import { Asks, confirmInGuild, Leave } from '../questions/question'
import { HallPage, Page } from './hall_page'

const Tile = ({ name, icon, text }: { name: string; icon: PieceName; text: Caption }): NodeRecord => (
  <Piece is="row" width={196} height={108}>
    <Txt text={text} as="note" role="note" y={26} width={172} align="center" overflow="shrink" />
    <row y={-14} gap={8}>
      <Piece is={icon} width={40} height={40} />
      <Txt name={name} as="rowTitle" />
    </row>
  </Piece>
)

export const layout = (
  <Page>
    <Banner wash="night" focus="right" top={0} height={236}>
      <sprite name="spEmblem" right={56} centerY={0} width={192} height={192} />
      <column left={24} top={32} gap={10} align="start">
        <Piece name="ndName" is="pill" height={60}>
          <Txt name="txtName" as="number" dark y={1} />
        </Piece>
        <Txt name="txtLevel" as="popupTitle" role="stressed" dark />
        <Txt name="txtOwner" as="label" dark width={320} height={32} overflow="shrink" />
      </column>
    </Banner>
    <Gauge name="level" left={0} right={0} top={248} />
    <row top={294} gap={10}>
      <Tile name="txtMembers" icon="icon-friends" text={['成员', 'Members', '길드원']} />
      <Tile name="txtActive" icon="cur-stamina" text={['活跃度', 'Activity', '활약도']} />
      <Tile name="txtMerit" icon="cur-guild" text={['我的捐献', 'Donated', '내 기부']} />
    </row>
    <Piece is="inset" left={0} right={0} top={414} height={150}>
      <Txt text={['宣言', 'Motto', '소개']} as="rowTitle" left={20} top={14} />
      <Txt name="txtDeclaration" left={20} right={20} top={56} height={80} overflow="shrink" />
      <LinkBtn
        name="btnEdit"
        text={['修改', 'Edit', '수정']}
        right={14}
        top={6}
        click="clickOpenSetDescView"
      />
    </Piece>
    <row top={578} gap={16}>
      <Btn text={['公会列表', 'All guilds', '길드 목록']} width={296} click="clickGuildMainView" />
      <Btn text={['前往营地', 'To the camp', '야영지로']} width={296} click="clickGuildViewMap" />
    </row>
    <Btn
      text={['退出', 'Leave', '탈퇴']}
      as="wide"
      kind="red"
      width={208}
      left={0}
      bottom={0}
      click="clickDismissGuild"
    />
    <Btn
      text={['捐献', 'Donate', '기부']}
      as="wide"
      kind="gold"
      width={384}
      right={0}
      bottom={0}
      click="clickGuildBuildView"
    />
  </Page>
)

const [LEADER, AT_THE_CAMP] = [1002723, 1003320]
const NAME_PLATE = { least: 250, most: 320 }

/** The guild's record and level, and the ways on from there. */
export class guild_data_view_unit extends HallPage {
  private me: Member | undefined
  private removal: ListenerHandle | undefined

  override initWidget(): void {
    this.follow(this.draw)
    this.addStateLister(({ list }) => this.takeMe(list), 'MsgAllianceMemberListRsp')
    this.addStateLister(({ data }) => data && this.takeMe([data]), 'MsgAllianceMemberListUpdate')
    // The news of a last donation may have gone down with the line, and the next one costs more.
    this.addStateLister(() => {
      this.me = undefined
    }, 'NetReconnected')
    this.addStateLister(({ result }) => result && this.closeHall(), 'MsgDismissRsp')
    // The same push closes the hall, which would silence a listener of the page's own.
    this.removal = zqx.NewStore.addStateLister((change) => {
      // Who leaves is yet to hear the answer, in the question's window.
      if (guildSetBy(change) === 0 && !isLeavingGuild())
        zqx.NewStore.triggerDesignListener('su_closeView_tips')
    }, 'MsgRoleAttrUpdate')
  }

  override onDestroy(): void {
    if (this.removal) this.removeStateLister(this.removal)
  }

  open(): void {
    if (!hasGuild()) return this.clickGuildMainView()
    askGuilds()
    askMembers()
  }

  private draw(): void {
    const guild = ownGuild()
    this.shown('btnEdit', leadsGuild())
    this.showName(guild?.name ?? roleData().aname ?? '')
    if (!guild) return
    this.picture('spEmblem', emblemOf(guild.lv))
    this.write('txtLevel', `Lv.${guild.lv}`)
    this.write('txtOwner', text(LEADER) + guild.owner)
    this.write('txtMembers', headCount(guild))
    this.write('txtActive', zqx.CodeBase.formatNumToBig(guild.active))
    this.write('txtDeclaration', oneLine(guild.declar))
    showLevelBar(this.part('level', Gauge), guild)
  }

  private showName(name: string): void {
    const { least, most } = NAME_PLATE
    const label = this.part('txtName')
    this.write('txtName', oneLine(name))
    squeeze(label, most - 20)
    this.part('ndName').width = Math.max(least, Math.min(most, label.width + 20))
  }

  private takeMe(members: readonly Member[]): void {
    this.me = members.find(({ roleId }) => isMe(roleId)) ?? this.me
    if (this.me) this.write('txtMerit', zqx.CodeBase.formatNumToBig(this.me.totalpay))
  }

  private closeHall(): void {
    zqx.NewStore.triggerDesignListener('su_closeView')
  }

  clickDismissGuild(): void {
    confirmInGuild({ type: Asks.leave, index: Leave.guild })
  }

  clickGuildBuildView(): void {
    if (ownGuild() && this.me) zqx.CodeBase.openDesignatedUI(Way.donate, { roleData: this.me })
  }

  clickGuildMainView(): void {
    this.closeHall()
    zqx.CodeBase.openDesignatedUI(Way.list)
  }

  clickGuildViewMap(): void {
    this.closeHall()
    zqx.NewStore.triggerDesignListener('su_closeView_tips')
    if (zqx.SceneMgr.getCurMapId() === GUILD_CAMP) return tell(AT_THE_CAMP)
    zqx.ViewMgr.closeAllUI()
    zqx.SceneMgr.enterScene(GUILD_CAMP)
  }

  clickOpenSetDescView(): void {
    confirmInGuild({ type: Asks.declaration, index: 1 })
  }
}

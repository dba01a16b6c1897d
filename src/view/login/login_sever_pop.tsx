import { Label } from '#engine'
import { settings } from '../../config'
import { ScrollView } from '../../core/component/scroll_view'
import { List, Panel, Pop, Strip, Txt } from '../../core/kit'
import { type Server, ServerState } from '../../mgrs/login_mgr/navigation'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import type { ServerItem } from './login_sever_unit'
import type { ServerTab } from './login_severs_unit'

export const layout = (
  <Pop width={688} title={['选择服务器', 'Choose a world']} gap={16}>
    <Strip name="latelySever" is="field" width={608} height={72} gap={16}>
      <Txt text={['最近登录', 'Last played']} as="label" role="note" />
      <Txt name="latelytxtSer" as="rowTitle" />
    </Strip>
    <row gap={16} align="start">
      <List name="svRange" cell="login_severs_unit" width={176} height={640} />
      <Panel is="inset" padding={16}>
        <List name="ndSeverScroll" cell="login_sever_unit" width={384} height={608} />
      </Panel>
    </row>
  </Pop>
)

interface Group {
  name: string
  servers: readonly Server[]
}

const GROUP_LENGTH = 20

/** Lets the player choose a server: tabs of twenty, and one with those he has played on. */
export class login_sever_pop extends view_base {
  private readonly svRange = this.part('svRange', ScrollView)
  private readonly ndSeverScroll = this.part('ndSeverScroll', ScrollView)
  private readonly recent: Group = {
    name: zqx.CodeBase.getErrTxt(37014),
    servers: zqx.LoginMgr.getOldServerList(),
  }
  private readonly groups = [...groupsOf(zqx.LoginMgr.serverInfo?.serverlist ?? []), this.recent]
  private shown = this.recent

  override initWidget(): void {
    const { isNewServer, selectServer } = zqx.LoginMgr
    this.part('latelySever').active = !isNewServer
    this.part('latelytxtSer', Label).string = selectServer?.name ?? ''
    this.showGroup(this.recent.servers.length ? this.recent : this.groups[0]!)
    this.svRange.setIndex(this.groups.indexOf(this.shown))
    zqx.SdkMgr.reportSeverPage()
  }

  private showGroup(group: Group): void {
    this.shown = group
    const tabs = this.groups.map(
      (each): ServerTab => ({
        name: each.name,
        isSelect: each === group,
        clickFunc: () => this.showGroup(each),
      }),
    )
    const items = group.servers.map(
      (server, serverID): ServerItem => ({
        ...server,
        serverID,
        choose: server === zqx.LoginMgr.selectServer,
        clickFunc: (position) => this.didClickSeverBtn(position),
      }),
    )
    this.svRange.showItem(tabs)
    this.ndSeverScroll.showItem(items, 0)
  }

  didClickSeverBtn(position: number): void {
    const server = this.shown.servers[position]!
    if (this.shown === this.recent || mayChoose(server)) zqx.LoginMgr.setSelectServer(server)
    else zqx.ViewMgr.showTips(zqx.CodeBase.getErrTxt(37055))
    this.close()
  }
}

/** The servers in groups of twenty as they came, in each the newest first. */
function groupsOf(servers: readonly Server[]): Group[] {
  const count = Math.ceil(servers.length / GROUP_LENGTH)
  return Array.from({ length: count }, (_, i) => {
    const from = i * GROUP_LENGTH
    return {
      name: zqx.CodeBase.formatString(zqx.CodeBase.getErrTxt(37053), from + 1, from + GROUP_LENGTH),
      servers: servers.slice(from, from + GROUP_LENGTH).sort((a, b) => b.id - a.id),
    }
  })
}

/** A full server takes no strangers; the newest one decides that itself. */
function mayChoose({ id, servid, state }: Server): boolean {
  const { serverInfo, _enterList, _isWhite } = zqx.LoginMgr
  return (
    Math.floor(state) !== ServerState.full ||
    _enterList.includes(id) ||
    _isWhite === 1 ||
    !!settings.NotLimitEnter ||
    settings.TestVer === '1' ||
    serverInfo!.serverlist.every((other) => other.servid <= servid)
  )
}

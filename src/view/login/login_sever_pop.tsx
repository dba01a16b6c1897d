import { settings } from '../../config'
import { Choice } from '../../core/component/choice'
import { List, Panel, Pop, Strip, Txt } from '../../core/kit'
import { tell } from '../../mgrs/code_base/say'
import { type Server, ServerState } from '../../mgrs/login_mgr/navigation'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { login_sever_unit, type ServerItem } from './login_sever_unit'
import { login_severs_unit, type ServerGroup } from './login_severs_unit'

export const layout = (
  <Pop width={688} title={['选择服务器', 'Choose a server', '서버 선택']} gap={16}>
    <Strip name="latelySever" is="field" width={608} height={72} padding={{ left: 24 }} gap={16}>
      <Txt text={['当前选择', 'Chosen', '현재 선택']} as="label" role="note" />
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

const groupLength = 20

/** Lets the player choose a server: tabs of twenty, and one with those he has played on. */
export class login_sever_pop extends view_base {
  private readonly groups = new Choice(this.list('svRange', login_severs_unit), {
    chosen: (group) => this.showGroup(group),
  })
  private readonly ndSeverScroll = this.list('ndSeverScroll', login_sever_unit)

  override initWidget(): void {
    const { LoginMgr, CodeBase } = zqx
    this.shown('latelySever', !LoginMgr.isNewServer)
    this.write('latelytxtSer', LoginMgr.selectServer?.name)
    const recent = { name: CodeBase.getErrTxt(37014), servers: LoginMgr.getOldServerList(), recent: true }
    const groups = [...groupsOf(LoginMgr.serverInfo?.serverlist ?? []), recent]
    const first = recent.servers.length ? groups.length - 1 : 0
    this.groups.show(groups, first)
    this.groups.choose(first)
    zqx.SdkMgr.reportSeverPage()
  }

  private showGroup(shown: ServerGroup): void {
    const { selectServer } = zqx.LoginMgr
    const servers = shown.servers.map(
      (server): ServerItem => ({
        server,
        choose: server === selectServer,
        clickFunc: () => this.didClickSeverBtn(server, shown.recent),
      }),
    )
    this.ndSeverScroll.showItem(servers, 0)
  }

  didClickSeverBtn(server: Server, known = false): void {
    if (known || mayChoose(server)) zqx.LoginMgr.setSelectServer(server)
    else tell(zqx.CodeBase.getErrTxt(37055))
    this.close()
  }
}

/** The servers in groups of twenty as they came, in each the newest first. */
function groupsOf(servers: readonly Server[]): ServerGroup[] {
  const { formatString, getErrTxt } = zqx.CodeBase
  return Array.from({ length: Math.ceil(servers.length / groupLength) }, (_, i) => {
    const from = i * groupLength
    const to = from + groupLength
    return {
      name: formatString(getErrTxt(37053), from + 1, to),
      servers: servers.slice(from, to).sort((a, b) => b.id - a.id),
    }
  })
}

/** A full server takes only those it knows. The newest one can be chosen all the same. */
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

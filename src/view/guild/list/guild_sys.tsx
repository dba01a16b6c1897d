import { EditBox } from '#engine'
import { Pending } from '../../../core/component/pending'
import { Banner, Btn, Field, Footer, List, Piece, PieceBtn, Txt, viewGround } from '../../../core/kit'
import { guildId, guildSetBy, hasGuild } from '../../../mgrs/code_base/guild'
import { getChangeTxt } from '../../../mgrs/code_base/names'
import { refuse, tell } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { askGuilds, type Guild, IN_A_GUILD, Way } from '../guild_facts'
import { guild_list_item_unit } from './guild_list_item_unit'

const PAGE = 10
const [ENTER_NAME, NO_QUERY, NO_HIT] = [1002730, 1003589, 1002733]
const TO_MEMBERS = [
  '看看山谷里的其他公会',
  'Meet the valley’s other guilds',
  '다른 길드들을 만나 보세요',
] as const

export const layout = (
  <node cover fields={{ closeUIBase: true }}>
    {viewGround({ title: ['公会', 'Guilds', '길드'], back: 'btnClose' })}
    <Banner
      name="banner"
      left={16}
      right={16}
      top={116}
      height={200}
      wash="water"
      hero="stag"
      things={['guild', 'flag-0']}
      title={['结伴同行', 'Band together', '함께 가요']}
      line={['加入公会，或者自己创建一个', 'Join a guild, or start one', '길드에 가입하거나 직접 만드세요']}
    />
    <Field
      name="search"
      left={16}
      right={112}
      top={330}
      placeholder={ENTER_NAME}
      maxLength={40}
      returnKey="search"
      changed="editBoxChanged"
      returned="clickLookup"
    />
    <PieceBtn name="btnSearch" is="search" click="clickLookup" right={16} top={322} />
    <List
      name="guilds"
      cell="guild_list_item_unit"
      left={16}
      right={16}
      top={416}
      bottom={148}
      empty={['这里没有公会', 'No guilds here', '길드가 없습니다']}
      emptyIcon="icon-guild"
      ending={['没有更多公会了', 'No more guilds here', '길드는 여기까지예요']}
    />
    <Footer height={142}>
      <row name="ndPages" left={16} centerY={-4} hidden>
        <PieceBtn name="btnLeft" is="arrow-left" click="clickLeft" />
        <Piece is="pill" width={110} height={52}>
          <Txt name="txtPage" as="number" dark />
        </Piece>
        <PieceBtn name="btnRight" is="arrow-right" click="clickRight" />
      </row>
      <Btn
        text={['创建公会', 'Create a guild', '길드 창설']}
        as="wide"
        kind="gold"
        right={16}
        centerY={-8}
        click="clickFoundView"
      />
    </Footer>
  </node>
)

/** All guilds, page by page, for a trainer who looks for one. */
export class guild_sys extends view_base {
  private readonly applying = new Pending(this)
  private readonly guildAtFirst = guildId()
  private guilds: Guild[] = []
  /** What was searched for; every name contains the empty one. */
  private query = ''
  private page = 1
  private appliedTo: Guild | undefined

  override initWidget(): void {
    if (this.guildAtFirst) this.part('banner', Banner).show({ line: TO_MEMBERS })
    this.addStateLister(({ list = [] }) => {
      this.guilds = list.toSorted((a, b) => b.lv - a.lv)
      this.turnTo(1)
    }, 'MsgAllianceListRsp')
    this.addStateLister((name) => this.apply(name), 'guild_btnAdd')
    this.addStateLister(({ result }) => result && this.markApplied(), 'MsgJoinAllianceRsp')
    this.addStateLister(({ result }) => result && this.close(), 'MsgNewAllianceRsp')
    this.addStateLister((change) => guildSetBy(change) && this.btnClose(), 'MsgRoleAttrUpdate')
    this.addStateLister(() => this.catchUp(), 'MsgRoleDataRsp')
    askGuilds()
  }

  /** A new login brings the membership without a push. */
  private catchUp(): void {
    if (hasGuild() && guildId() !== this.guildAtFirst) this.btnClose()
    else askGuilds()
  }

  private get hits(): Guild[] {
    // A founder's apostrophes have become accents.
    const query = getChangeTxt(this.query)
    return this.guilds.filter(({ name }) => getChangeTxt(name).includes(query))
  }

  private get pages(): number {
    return Math.max(1, Math.ceil(this.hits.length / PAGE))
  }

  private turnTo(page: number): void {
    if (page < 1 || page > this.pages) return
    this.page = page
    this.draw(0)
  }

  private draw(line?: number): void {
    const { page } = this
    const isreqNum = this.guilds.filter(({ isreq }) => isreq).length
    const rows = this.hits.slice((page - 1) * PAGE, page * PAGE).map((cfg) => ({ cfg, isreqNum }))
    this.list('guilds', guild_list_item_unit).showItem(rows, line)
    this.write('txtPage', `${page}/${this.pages}`)
    this.shown('ndPages', this.pages > 1)
    // They keep their places.
    this.part('btnLeft').opacity = page > 1 ? 255 : 0
    this.part('btnRight').opacity = page < this.pages ? 255 : 0
  }

  private apply(name: string): void {
    const guild = this.guilds.find((one) => one.name === name)
    if (guild && this.applying.ask(Proto_MAP.Alliance.MsgJoinAllianceReq, { allianceId: guild.id }))
      this.appliedTo = guild
  }

  private markApplied(): void {
    this.guilds = this.guilds.map((one) => (one.id === this.appliedTo?.id ? { ...one, isreq: true } : one))
    this.draw()
  }

  private search(query: string): void {
    this.query = query
    this.turnTo(1)
  }

  editBoxChanged(words: string): void {
    if (!words) this.search('')
  }

  clickLookup(): void {
    const query = this.part('search', EditBox).string
    if (!query) return tell(NO_QUERY)
    this.search(query)
    if (!this.hits.length) tell(NO_HIT)
  }

  clickLeft(): void {
    this.turnTo(this.page - 1)
  }
  clickRight(): void {
    this.turnTo(this.page + 1)
  }

  clickFoundView(): void {
    if (hasGuild()) refuse(IN_A_GUILD)
    else zqx.CodeBase.openDesignatedUI(Way.found, { list: this.guilds })
  }

  btnClose(): void {
    if (hasGuild()) zqx.CodeBase.openDesignatedUI(Way.hall)
    this.close()
  }
}

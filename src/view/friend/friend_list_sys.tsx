import { EditBox, Widget } from '#engine'
import {
  Badge,
  Btn,
  Field,
  Footer,
  FullView,
  List,
  lightSlot,
  PieceBtn,
  painted,
  Slot,
  Txt,
} from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { refuse, tellInRed, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { friend_list_unit, giftsLeft } from './friend_list_unit'
import { Inquiry, type Question } from './inquiry'
import { Applied, applications, friendCap, friends, Kind, type Person } from './people'

const FOOTER = 138
const SOMEBODY_APPLIES = 10001
const EDGE = 20
/** Below the search field, and the height of what was found, which moves the list down. */
const TOP = 112
const FOUND = 190

export const layout = (
  <FullView
    title={['好友', 'Friends', '친구']}
    beside={
      <Footer>
        <row centerX={0} bottom={0}>
          <Slot
            name="slotFriends"
            width={320}
            icon="icon-friends"
            text={['好友', 'Friends', '친구']}
            click="showFriendsTab"
          />
          <Slot name="slotAdd" width={320} icon="search" text={['添加', 'Add', '추가']} click="showAddTab">
            <Badge name="applied" rpKey={SOMEBODY_APPLIES} right={106} top={0} />
          </Slot>
        </row>
      </Footer>
    }
  >
    <node left={0} right={0} top={0} bottom={FOOTER} use={painted('card')}>
      <node name="ndFriends" cover>
        <row left={EDGE + 8} top={20} gap={8}>
          <sprite frame="skin/icon-friends" width={44} height={44} />
          <Txt name="txtCount" as="label" />
        </row>
        <row right={EDGE + 8} top={20} gap={8}>
          <sprite frame="skin/cur-friend" width={44} height={44} />
          <Txt name="txtPoints" as="label" />
        </row>
        <List
          name="friends"
          empty={[
            '还没有好友，去添加吧',
            'No friends yet. Go and add some!',
            '아직 친구가 없습니다. 친구를 추가해 보세요',
          ]}
          emptyIcon="icon-friends"
          ending={['好友越多，旅途越热闹', 'There’s room for more friends', '친구를 더 추가해 보세요']}
          cell="friend_list_unit"
          left={EDGE}
          right={EDGE}
          top={80}
          bottom={124}
        />
        <row centerX={0} bottom={24} gap={24}>
          <Btn text={['全部赠送', 'Gift all', '모두 선물']} click="giveAll" />
          <Btn text={['全部收下', 'Claim all', '모두 받기']} kind="gold" click="collectAll" />
        </row>
      </node>
      <node name="ndAdd" cover hidden>
        <row centerX={0} top={16} gap={8}>
          <Field
            name="editSearch"
            placeholder={['名字或编号', 'Name or ID', '이름 또는 ID']}
            width={460}
            maxLength={20}
            returned="search"
          />
          <PieceBtn name="btnSearch" is="search" click="search" />
          <PieceBtn name="btnRefresh" is="refresh" click="refresh" />
        </row>
        <node name="ndFound" left={EDGE} right={EDGE} top={TOP} height={FOUND - 12} hidden>
          <Txt text={['搜索结果', 'Search results', '검색 결과']} as="label" role="note" left={8} top={8} />
          <List
            name="found"
            empty={['没有找到这位训练师', 'No trainer by that name', '트레이너를 찾지 못했습니다']}
            cell="friend_list_unit"
            left={0}
            right={0}
            top={46}
            bottom={0}
          />
        </node>
        <node name="ndOthers" left={EDGE} right={EDGE} top={TOP} bottom={EDGE}>
          <Txt name="txtOthers" as="label" role="note" left={8} top={8} />
          <List
            name="others"
            empty={['暂时没有人', 'Nobody here right now', '지금은 아무도 없습니다']}
            emptyIcon="icon-friends"
            ending={['暂时就这些了', 'That’s everyone for now', '지금은 여기까지예요']}
            cell="friend_list_unit"
            left={0}
            right={0}
            top={46}
            bottom={0}
          />
        </node>
      </node>
    </node>
  </FullView>
)

const NO_FRIENDS = 1001470
const NOTHING_TO_COLLECT = 1001499
const NO_GIFTS = 1001500
const GAINED = 1001987
const APPLICATIONS = 1001484
const RECOMMENDATIONS = 1001485
const YOURSELF = 1001963
const APPLIED = 1001501
const ACCEPTED = 1002781

/** The trainer's friends, and on a second tab those who could become friends. */
export class friend_list_sys extends view_base {
  private readonly inquiry = new Inquiry(this, (people, question) => this.showOthers(people, question))
  /** The result of the last search. */
  private found: readonly Person[] | undefined
  private recommended: readonly Person[] = []
  private shownPoints = 0

  override initWidget(): void {
    this.addStateLister(({ result }) => {
      if (result) zqx.ViewMgr.closeUI('friend_talk_sys')
    }, 'MsgRemoveFriendRsp')
    this.addStateLister(() => this.showChangedApplications(), 'MsgApplyListUpdate')
    this.addStateLister(({ result, roleId }) => {
      if (result) this.showApplied(roleId)
    }, 'MsgAddApplyRsp')
    this.addStateLister(({ result }) => {
      if (result) tellInRed(ACCEPTED)
    }, 'MsgAddFriendRsp')
    this.addStateLister(({ data }) => {
      const points = data.find(({ name }) => name === 'friendpoint')
      if (points) this.tellPoints(Number(points.value))
    }, 'MsgRoleAttrUpdate')
    this.showTab(0)
    this.follow(this.showFriends, 'ReadFriendMsg')
  }

  private showTab(tab: number): void {
    for (const [at, name] of ['Friends', 'Add'].entries()) {
      const chosen = at === tab
      this.shown(`nd${name}`, chosen)
      lightSlot(this.part(`slot${name}`), chosen)
    }
  }

  showFriendsTab(): void {
    this.showTab(0)
  }

  showAddTab(): void {
    if (this.part('ndAdd').active) return
    this.showTab(1)
    this.refresh()
  }

  // Friends

  private showFriends(): void {
    const list = friends()
    this.write('txtCount', `${list.length}/${friendCap()}`)
    this.showPoints(roleData().friendpoint ?? 0)
    for (const friend of list) {
      const last = zqx.DataMgr.getDataInst('Chat').getPrivateChatData(friend.roleId)?.at(-1)
      Object.assign(friend, { type: Kind.friend, red: !!last && !last.read })
    }
    this.list('friends', friend_list_unit).showItem(list.toSorted(onlineFirst))
  }

  private showPoints(points: number): void {
    this.shownPoints = points
    this.write('txtPoints', points)
  }

  private tellPoints(points: number): void {
    const gained = points - this.shownPoints
    if (gained > 0) zqx.ViewMgr.showTips(text(GAINED, gained), '#6BFF00')
    this.showPoints(points)
  }

  giveAll(): void {
    if (!giftsLeft()) return refuse(NO_GIFTS)
    if (!friends().length) return refuse(NO_FRIENDS)
    const waiting = friends().filter(({ friendPoint }) => friendPoint === 1)
    for (const { roleId } of waiting.slice(0, giftsLeft()))
      zqx.Net.request(Proto_MAP.Friend.MsgGiveFriendPointReq, { roleId })
  }

  collectAll(): void {
    if (!friends().length) return refuse(NO_FRIENDS)
    const givers = friends().filter(({ friendPoint }) => friendPoint === 2)
    if (!givers.length) return refuse(NOTHING_TO_COLLECT)
    for (const { roleId } of givers) zqx.Net.request(Proto_MAP.Friend.MsgGetFriendPointReq, { roleId })
  }

  // Those who could be friends

  /** What was found by a search stays until the view closes. */
  refresh(): void {
    if (!this.found) this.inquiry.recommend()
  }

  search(): void {
    const text = this.part('editSearch', EditBox).string.trim()
    if (!text) return
    const { roleId, name } = roleData()
    if (text === String(roleId) || text === name) return refuse(YOURSELF)
    this.inquiry.search(text)
  }

  /** The server has answered with recommendations, or with what was searched. */
  private showOthers(answer: readonly Person[], question: Question): void {
    if (question === 'search') {
      this.showFound(answer)
      return this.showList(Kind.application, applications())
    }
    this.recommended = answer
    if (applications().length) this.showApplications()
    else this.showList(Kind.recommendation, answer)
  }

  private showFound(found: readonly Person[]): void {
    this.found = found
    for (const person of found) person.type = Kind.recommendation
    this.shown('ndFound', true)
    this.list('found', friend_list_unit).showItem(found)
    this.part('ndOthers', Widget).top = TOP + FOUND
  }

  private showApplications(): void {
    this.showList(Kind.application, applications().toSorted(latestFirst))
  }

  private showList(kind: Kind.application | Kind.recommendation, people: readonly Person[]): void {
    for (const person of people) person.type = kind
    this.write('txtOthers', text(kind === Kind.application ? APPLICATIONS : RECOMMENDATIONS))
    this.list('others', friend_list_unit).showItem(people)
  }

  private showChangedApplications(): void {
    if (applications().length) return this.showApplications()
    this.list('others', friend_list_unit).showItem([])
    this.refresh()
  }

  private showApplied(ids: readonly number[]): void {
    tellInRed(APPLIED)
    const asked = ({ roleId }: Person) => roleId === ids[0]
    const found = this.found?.find(asked)
    const person = found ?? this.recommended.find(asked)
    if (!person) return
    person.applyRes = Applied.asked
    if (!found) return this.showList(Kind.recommendation, this.recommended)
    this.list('found', friend_list_unit).showItem(this.found)
    this.showApplications()
  }
}

const latestFirst = (a: Person, b: Person) => b.lastlogout - a.lastlogout || a.id - b.id

function onlineFirst(a: Person, b: Person): number {
  const offline = Number(!!a.lastlogout) - Number(!!b.lastlogout)
  if (offline) return offline
  return a.lastlogout ? latestFirst(a, b) : b.lv - a.lv || a.id - b.id
}

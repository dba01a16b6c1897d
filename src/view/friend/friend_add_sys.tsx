import { EditBox } from '#engine'
import { Btn, Buttons, type Caption, Field, List, PieceBtn, Pop, Txt, worded } from '../../core/kit'
import { globals } from '../../global'
import { roleData } from '../../mgrs/code_base/role'
import { refuse, tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { friend_list_unit } from './friend_list_unit'
import { Inquiry, lastAnswer, type Question } from './inquiry'
import { Applied, IS_FRIEND, Kind, onlineAhead, type Person } from './people'

export const layout = (
  <Pop title={1002069} width={688} gap={12}>
    <row gap={8}>
      <Field
        name="editSearch"
        placeholder={['训练师的名字', 'Trainer’s name', '트레이너 이름']}
        width={520}
        maxLength={20}
        returned="search"
      />
      <PieceBtn name="btnSearch" is="search" click="search" />
    </row>
    <Txt name="txtListed" as="label" role="note" width={608} height={32} />
    <List
      name="people"
      cell="friend_list_unit"
      empty={['没有找到训练师', 'No trainers found', '트레이너를 찾지 못했습니다']}
      emptyIcon="icon-friends"
      ending={['暂时就这些了', 'That’s everyone for now', '지금은 여기까지예요']}
      width={624}
      height={600}
    />
    <Buttons>
      <Btn text={['换一批', 'Refresh', '새로고침']} click="refresh" />
      <Btn text={['全部申请', 'Add all', '모두 신청']} kind="gold" click="applyToAll" />
    </Buttons>
  </Pop>
)

const LISTED: Record<Question, Caption> = {
  recommend: 1001485,
  search: ['搜索结果', 'Search results', '검색 결과'],
}
const APPLIED = 1001395
const REFRESHED = 1001396
const ALL_APPLIED = 1001397
const TOO_SOON = 1001466
/** Seconds between two refreshes. */
const COOL_DOWN = 3

/** The older panel's recommendations, and its search for a trainer. */
export class friend_add_sys extends view_base {
  private readonly inquiry = new Inquiry(this, (people, question) => this.showPeople(people, question))
  private people: Person[] = []
  private refreshing = false

  override initWidget(): void {
    this.addStateLister(({ result, roleId }) => {
      if (result) this.showApplied(roleId)
    }, 'MsgAddApplyRsp')
    if (globals.FriendCd) this.showPeople(lastAnswer(), 'recommend')
    else this.inquiry.recommend()
  }

  refresh(): void {
    if (globals.FriendCd) return tell(TOO_SOON)
    globals.FriendCd = COOL_DOWN
    this.refreshing = true
    this.inquiry.recommend()
  }

  search(): void {
    const name = this.part('editSearch', EditBox).string.trim()
    if (name === roleData().name) return
    const { result, msg } = zqx.CodeBase.nameCheck(name)
    if (result) this.inquiry.search(name)
    else refuse(msg)
  }

  applyToAll(): void {
    const { people } = this
    if (people.every(({ applyRes }) => applyRes)) return tell(ALL_APPLIED)
    zqx.Net.request(Proto_MAP.Friend.MsgAddApplyReq, { roleId: people.map(({ roleId }) => roleId) })
  }

  private showPeople(people: readonly Person[], question: Question): void {
    if (this.refreshing && question === 'recommend' && people.length) tell(REFRESHED)
    this.refreshing = false
    this.people = onlineAhead(people)
    this.write('txtListed', worded(LISTED[question]))
    this.draw()
  }

  private showApplied(ids: readonly number[]): void {
    tell(APPLIED)
    for (const person of this.people) if (ids.includes(person.roleId)) person.applyRes ||= Applied.asked
    this.draw()
  }

  private draw(): void {
    this.list('people', friend_list_unit).showItem(
      this.people.map((person) => ({
        ...person,
        type: Kind.recommendation,
        note: person.applyRes === Applied.friend ? text(IS_FRIEND) : '',
      })),
    )
  }
}

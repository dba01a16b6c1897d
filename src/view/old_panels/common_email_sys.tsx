/*
 * Holds chat, mail and friends in one view and shows one of them at a time. initData turns the
 * caller's wish into a tab and a room, and initWidget acts on them, so the data must come first.
 * Every switch goes through showTab, which then fills the mail list or hands over to the chat
 * page. The friends' tab has only banners; each opens a view of its own, whose name is kept here
 * so that it can be closed again.
 */
import {
  Badge,
  Banner,
  Footer,
  FullView,
  List,
  lightSlot,
  pressable,
  Slot,
  Txt,
  worded,
} from '../../core/kit'
import type { Mail } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { ChatPage } from './chat_page'
import { common_email_unit } from './common_email_unit'

/**
 * The order matters: a tab's place names its slot, comes back as the click's argument, and is what
 * CHAT, MAIL and a caller's `chooseNum` count by.
 */
const TABS = [
  { part: 'ndChat', icon: 'icon-chat', name: ['聊天', 'Chat', '채팅'] },
  { part: 'ndMail', icon: 'icon-mail', name: ['邮件', 'Mail', '우편'] },
  { part: 'ndFriends', icon: 'icon-friends', name: ['好友', 'Friends', '친구'] },
] as const
const [CHAT, MAIL] = [0, 1]

const FRIEND_VIEWS = [
  {
    view: 'friend_list_sys',
    redKey: 20006,
    look: {
      wash: 'leaf',
      hero: 'fox',
      title: ['我的好友', 'My friends', '내 친구'],
      line: ['聊聊天，送份礼', 'Chat and swap gifts', '대화하고 선물하세요'],
    },
  },
  {
    view: 'friend_add_sys',
    redKey: 0,
    look: {
      wash: 'water',
      hero: 'hare',
      title: 1002069,
      line: ['认识新的训练师', 'Meet other trainers', '새 트레이너를 만나세요'],
    },
  },
  {
    view: 'friend_apply_sys',
    redKey: 20005,
    look: {
      wash: 'light',
      hero: 'bird',
      title: ['好友申请', 'Requests', '친구 신청'],
      line: ['看看谁在等你', 'See who’s waiting for you', '누가 기다리는지 확인하세요'],
    },
  },
] as const

const PAGE = { left: 0, right: 0, top: 0, bottom: 130 } as const

export const layout = (
  <FullView
    beside={
      <Footer>
        <row centerX={0} bottom={0}>
          {TABS.map(({ icon, name }, at) => (
            <Slot name={`tab${at}`} width={220} icon={icon} text={name} click={['didClickTab', `${at}`]} />
          ))}
        </row>
      </Footer>
    }
  >
    <ChatPage name="ndChat" {...PAGE} />
    <node name="ndMail" {...PAGE} hidden>
      <Txt
        text={1001232}
        as="note"
        role="note"
        dark
        left={8}
        right={8}
        top={0}
        height={32}
        align="center"
        overflow="shrink"
      />
      <List
        name="mails"
        cell="common_email_unit"
        empty={['没有邮件', 'No mail', '우편이 없습니다']}
        emptyIcon="icon-mail"
        ending={['没有更多邮件了', 'That’s all your mail', '우편은 여기까지예요']}
        left={0}
        right={0}
        top={44}
        bottom={0}
      />
    </node>
    <column name="ndFriends" {...PAGE} gap={12} share hidden>
      {FRIEND_VIEWS.map(({ look, redKey }, at) => (
        <Banner name={`friends${at}`} {...look} use={pressable(['didClickFriends', `${at}`])}>
          <Badge rpKey={redKey} right={4} top={4} />
        </Banner>
      ))}
    </column>
  </FullView>
)

const COLLECTED = 2

/**
 * Gives 0 or 1 for sorting. With attachments only collecting counts: a mail of status 1 whose
 * `state` isn't COLLECTED is still 0. Without attachments, status 1 finishes it.
 */
const isFinished = ({ attach, status, state }: Mail.MailData) =>
  Number(attach.length ? state === COLLECTED : status === 1)

/** The older panel that holds chat, mail and friends in three tabs. */
export class common_email_sys extends view_base {
  private tab = CHAT
  /** The chat's room that is wanted first, from 0. */
  private room: number | undefined
  private friendView: (typeof FRIEND_VIEWS)[number]['view'] | undefined

  /** `underId` counts the chat's rooms from 1. */
  override initData({ chooseNum = CHAT, underId }: { chooseNum?: number; underId?: number } = {}): void {
    this.tab = TABS[chooseNum] ? chooseNum : CHAT
    // A caller's room 3 becomes index 2. A missing number stays undefined, which leaves the choice
    // to the chat page.
    this.room = underId && underId - 1
  }

  override initWidget(): void {
    this.showTab()
    this.follow(this.showMails)
  }

  override cleanUp(): void {
    super.cleanUp()
    this.closeFriendView()
  }

  didClickTab(_event: unknown, tab: string): void {
    // A tap on the lit tab changes nothing, so a friends' view that is open stays open.
    if (Number(tab) === this.tab) return
    this.tab = Number(tab)
    this.showTab()
  }

  private showTab(): void {
    // The friends' view is opened through the ViewMgr and isn't one of this layout's parts, so
    // hiding `ndFriends` wouldn't close it.
    this.closeFriendView()
    for (const [at, { part, name }] of TABS.entries()) {
      this.shown(part, at === this.tab)
      lightSlot(this.part(`tab${at}`), at === this.tab)
      if (at === this.tab) this.write('txtTitle', worded(name))
    }
    this.showMails()
    if (this.tab !== CHAT) return
    // Must come after the loop above, because the chat page draws only while its node is active.
    this.part('ndChat', ChatPage).enter(this.room)
    // The wanted room counts once. Later visits pass undefined, and the page goes back to the room
    // marked last.
    this.room = undefined
  }

  private showMails(): void {
    // Called whichever tab is open, so it leaves the list alone unless the mail is showing;
    // showTab fills it on the way in.
    if (this.tab !== MAIL) return
    const { list = [] } = zqx.NewStore.getData('mailInfo')
    // Unfinished mail comes first, and within each half the newest. toSorted makes a copy, so the
    // store's own list keeps its order.
    this.list('mails', common_email_unit).showItem(
      list.toSorted((a, b) => isFinished(a) - isFinished(b) || b.time - a.time),
    )
  }

  didClickFriends(_event: unknown, at: string): void {
    const { view } = FRIEND_VIEWS[Number(at)]!
    // Closes the view opened before, if there is one. It also clears friendView, so the new name
    // has to be stored after it.
    this.closeFriendView()
    this.friendView = view
    zqx.ViewMgr.showUI(view, null, 0, undefined, true)
  }

  private closeFriendView(): void {
    if (this.friendView) zqx.ViewMgr.closeUI(this.friendView)
    this.friendView = undefined
  }
}

/*
 * Shows one of four rankings: a banner, the leader in a separate row, the others in a list and the
 * player's own row at the bottom. What differs between the rankings sits in RANK_TABS, and this
 * panel only calls the chosen tab. choose asks the server for the list and at once draws what is
 * stored; the replies then draw again. Since draw reads the present tab, a late reply for another
 * one does no more than repeat it.
 */
import { Banner, type Caption, Chips, FullView, List, type RankPlace, worded } from '../../core/kit'
import { lang } from '../../global'
import { oneLine } from '../../mgrs/code_base/players_words'
import { isMe, roleData } from '../../mgrs/code_base/role'
import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { common_rank_unit } from './common_rank_unit'
import { meritOf, RANK_TABS, type Ranked } from './rank_tabs'

export const layout = (
  <FullView title={['排行榜', 'Rankings', '랭킹']}>
    <Chips name="tabs" top={-14} />
    <Banner name="banner" top={76} height={200} title={RANK_TABS[0]!.name} />
    <prefab is="common_rank_unit" name="first" left={0} right={0} top={286} hidden />
    <List
      name="places"
      cell="common_rank_unit"
      empty={['暂时没有别人上榜', 'Nobody else is ranked yet', '아직 다른 순위가 없습니다']}
      emptyIcon="icon-rank"
      left={0}
      right={0}
      top={402}
      bottom={120}
    />
    <prefab is="common_rank_unit" name="own" left={0} right={0} bottom={4} />
  </FullView>
)

const NO_GUILD = 1001693
const UNRANKED: Caption = 1002048

/**
 * A name that oneLine leaves empty counts as no guild, just like a missing one.
 */
const guildOf = ({ aname }: { aname?: string }) => oneLine(aname ?? '') || text(NO_GUILD)

/** The older ranking panel: four lists, each under its leader. */
export class common_rank_sys extends view_base {
  private tab = RANK_TABS[0]!

  override initData({ chooseNum = 0 }: { chooseNum?: number } = {}): void {
    // A number without a tab keeps the first one.
    this.tab = RANK_TABS[chooseNum] ?? this.tab
  }

  override initWidget(): void {
    const names = RANK_TABS.map(({ name }) => name)
    this.part('tabs', Chips).show(names, (at) => this.choose(RANK_TABS[at]!), RANK_TABS.indexOf(this.tab))
    this.choose(this.tab)
    this.nowAndAt(this.draw, 'MsgGetRankListRsp', 'MsgRankListRsp')
  }

  private choose(tab: typeof this.tab): void {
    const { name, kind, wash, hero } = tab
    this.tab = tab
    this.part('banner', Banner).show({ title: name, line: kind, wash, hero })
    // Sent on every choice, even when a list is already stored, so the older list is visible only
    // until the reply comes.
    tab.ask()
    this.draw()
  }

  private draw(): void {
    const list = this.tab.stored()
    // Places come from the order of the stored list, not from its entries: index 0 is place 1. An
    // empty list leaves `first` undefined, which hides the leader's row.
    const [first, ...others] = list.map((entry, at) => this.placeOf(entry, at + 1))
    this.shown('first', !!first)
    // The leader's note replaces the one from placeOf, to add the position in the guild.
    if (first) this.part('first', common_rank_unit).initData(0, { ...first, note: leaderNote(list[0]!) })
    this.list('places', common_rank_unit).showItem(others, 0)
    // If the player isn't in the list, -1 + 1 gives place 0, which showOwn treats as unranked;
    // index 4 gives place 5.
    this.showOwn(list.findLastIndex(({ roleId }) => isMe(roleId)) + 1)
  }

  private placeOf(entry: Ranked, place: number): RankPlace {
    return {
      place,
      who: entry,
      // The head of these lists may be a creature's.
      species: Config('card')?.[entry.head] ? entry.head : undefined,
      name: oneLine(entry.name),
      note: guildOf(entry),
      value: this.levelOf(meritOf(entry)),
      tap: () => zqx.CodeBase.reqRoleInfo(entry.roleId),
    }
  }

  /**
   * The value comes from the player's own data and not from the list, so an unranked player sees
   * it too.
   */
  private showOwn(place: number): void {
    const role = roleData()
    this.part('own', common_rank_unit).initData(0, {
      place,
      who: role,
      own: true,
      name: role.name ?? '',
      note: place ? guildOf(role) : `${worded(UNRANKED)} · ${guildOf(role)}`,
      value: this.levelOf(this.tab.own()),
    })
  }

  private levelOf(value: number): string {
    // Only a tab without `level` falls back to the plain number; an empty text from one would be
    // kept.
    return this.tab.level?.(value) ?? String(value)
  }
}

/** The guild, and what the leader is in it. */
function leaderNote(leader: Ranked): string {
  // Positions count from 1, so 2 reads PosName[1]. A missing position or 0 reads index -1, finds
  // nothing and leaves the guild alone in the note.
  const position = lang.PosName[(leader.allipos ?? 0) - 1]
  return position ? `${guildOf(leader)} · ${position}` : guildOf(leader)
}

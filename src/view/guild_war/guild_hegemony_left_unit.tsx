/*
 * Draws an entry of the war's menu and opens its view when tapped. Most entries open at once, but
 * the chest first asks the server whether the player may pick. That answer reaches offerChest,
 * which either refuses with a reason or opens the chest with its rewards. The entry's index ties
 * everything together, as it selects both the icon and the view in MENU.
 */
import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { ClaimStatus, Piece, pressable, Txt } from '../../core/kit'
import { refuse } from '../../mgrs/code_base/say'
import { type AlliFight, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { type MenuEntry, tooNew } from './war'

/**
 * Position matters: a MenuEntry refers to these by index, and the icons' looks are built in the
 * same order.
 */
export const MENU = [
  { label: 1003660, icon: 'icon-rank', view: 'guild_hegemony_rank_sys' },
  { label: 1003713, icon: 'icon-guild', view: 'guild_hegemony_against_sys' },
  { label: 1003661, icon: 'icon-map', view: 'guild_hegemony_fight_sys' },
  { label: 1003662, icon: 'icon-quest', view: 'guild_hegemony_journal_sys' },
  { label: 1003663, icon: 'ball', view: 'guild_hegemony_choose_sys' },
  { label: 1003664, icon: 'chest-shut', view: 'guild_hegemony_treasureBox_sys' },
] as const

export const layout = (
  <Piece is="slot-off" width={120} height={138} use={pressable('didClickItem')}>
    <sprite
      name="spIcon"
      y={12}
      width={72}
      height={72}
      use={looks(...MENU.map(({ icon }) => `skin/${icon}`))}
    />
    <Txt name="txtName" as="label" dark y={-40} width={112} align="center" overflow="shrink" />
    <Piece name="ndWaiting" is="dot" x={36} y={42} hidden />
  </Piece>
)

const CHEST = 'guild_hegemony_choose_sys'
const MAY_PICK = 1
/** By the answer's `win`. */
const REFUSALS: Record<number, number> = { 0: 1003654, 2: 1002590, 3: 1003654 }
const TAKEN = 1003309
const USUAL_PRICES = 20006

/** An entry of the war's menu. That of the chest asks the server before its view opens. */
export class guild_hegemony_left_unit extends BaseComponent {
  /**
   * Sends the chest's request on behalf of this cell.
   */
  private readonly asking = new Pending(this)
  private entry: MenuEntry | undefined

  private get view() {
    return this.entry && MENU[this.entry.index]?.view
  }

  override initWidget(): void {
    // Each cell of the menu hears this answer, so the check on the view keeps all but the chest's
    // from acting on it.
    this.addStateLister(
      (chest) => this.view === CHEST && offerChest(chest),
      'MsgGetAlliFightTreasureChestRsp',
    )
  }

  initData(_index: number, entry: MenuEntry): void {
    this.entry = entry
    this.part('spIcon', SpriteList).index = entry.index
    this.write('txtName', entry.name)
    this.shown('ndWaiting', entry.waits)
  }

  didClickItem(): void {
    const { view, entry } = this
    // A cell that has no entry yet, or an index outside MENU, ignores the tap.
    if (!view || !entry) return
    if (view === CHEST) return this.askChest()
    // The ranking is the one view here that is given the menu entry.
    if (view === 'guild_hegemony_rank_sys') zqx.ViewMgr.showUI(view, null, 0, entry)
    else zqx.ViewMgr.showUI(view)
  }

  private askChest(): void {
    // tooNew returns the reason to refuse, or something falsy if there is none.
    if (tooNew()) refuse(tooNew())
    else this.asking.ask(Proto_MAP.AlliFight.MsgGetAlliFightTreasureChestReq)
  }
}

function offerChest({ win, rwd, passRewardId }: AlliFight.MsgGetAlliFightTreasureChestRsp): void {
  if (REFUSALS[win]) refuse(REFUSALS[win])
  // Answers without a text in REFUSALS also end here, silently.
  if (win !== MAY_PICK) return
  // One claimed reward is enough to count the chest as taken.
  if (rwd.some(({ status }) => status === ClaimStatus.claimed)) return refuse(TAKEN)
  // Uses || rather than ??, so a passRewardId of 0 also falls back to the usual prices.
  const allPrice = Config('passReward')?.[passRewardId || USUAL_PRICES]?.price
  // The rewards of all entries are joined into one list, and entries without rwdInfo add nothing.
  zqx.ViewMgr.showUI(CHEST, null, 0, { showReward: rwd.flatMap(({ rwdInfo }) => rwdInfo ?? []), allPrice })
}

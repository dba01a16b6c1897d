import { Btn, BtnFace, type Caption, Chips, CreaturePicker, PAGER, Pager, Pop } from '../../../core/kit'
import { refuse } from '../../../mgrs/code_base/say'
import type { BaseType } from '../../../protocol'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'

interface Entry {
  cfg: BaseType.CardInfo
}

export const Pick = { remove: 0, replace: 1, add: 2 } as const

declare module '../../../newStore' {
  interface DesignEvents {
    /** The picker's answer for a slot of a treasure-hunt task; `btnState` is a `Pick`. */
    elves_update: { index: number; info: Entry; btnState: number }
  }
}

interface Slot {
  /** Who is in it now. */
  uid?: number | undefined
  index: number
  /** Who must not be offered. */
  uidList: readonly number[]
  /** The task has somebody already. */
  isStart: boolean
}

const PER_PAGE = 6
const TABS: Caption[] = [
  ['全部', 'All', '전체'],
  ['上阵', 'Battle', '출전'],
  ['助战', 'Assist', '지원'],
]
/** By `Pick`. */
const CONFIRM = [1002287, 1001809, 1002286]
const TAKEN = 1002191

export const layout = (
  <Pop title={['选择精灵', 'Choose a creature', '정령 선택']} gap={12}>
    <Chips name="tabs" width={552} />
    <node width={552} height={456 + PAGER}>
      <CreaturePicker name="picker" cell="undergroundCity_elvesSelect_unit" columns={3} cover />
      <Pager name="pages" />
    </node>
    <Btn name="btnSure" kind="gold" label="txtSure" click="didClickSure" />
  </Pop>
)

/** Fills, changes or empties one slot of a treasure-hunt task. */
export class undergroundCity_elvesSelect_pop extends view_base {
  private slot: Slot = { index: 0, uidList: [], isStart: false }
  private entries: Entry[] = []
  private page = 0
  private selected: Entry | undefined

  override initData(slot: Slot): void {
    this.slot = slot
  }

  override initWidget(): void {
    const tabs = [this.didClickAll, this.didClickShang, this.didClickZhu]
    this.part('tabs', Chips).show(TABS, (tab) => tabs[tab]!.call(this))
    this.didClickAll()
  }

  didClickAll(): void {
    this.offer((zqx.NewStore.getData('bagInfo').cardBag ?? []).map((cfg) => ({ cfg })))
  }
  didClickShang(): void {
    this.offer(zqx.CodeBase.getTeamTravelFunc())
  }
  didClickZhu(): void {
    this.offer(zqx.CodeBase.getTeamTravelFollow())
  }

  didClickNext(): void {
    this.showPage(this.page + 1)
  }
  didClickPrePage(): void {
    this.showPage(this.page - 1)
  }

  didClickSure(): void {
    const { selected: info, btnState } = this
    if (!info) return
    if (btnState !== Pick.remove && this.slot.uidList.includes(info.cfg.uid)) return refuse(TAKEN)
    this.close()
    zqx.NewStore.triggerDesignListener('elves_update', { index: this.slot.index, info, btnState })
  }

  private get btnState(): number {
    const { uid, isStart } = this.slot
    if (!this.selected) return Pick.replace
    if (!uid || !isStart) return Pick.add
    return this.selected.cfg.uid === uid ? Pick.remove : Pick.replace
  }

  private offer(source: readonly Entry[]): void {
    const { uid, uidList } = this.slot
    this.entries = source
      .filter(({ cfg }) => !uidList.includes(cfg.uid))
      .sort((a, b) => Number(b.cfg.uid === uid) - Number(a.cfg.uid === uid))
    this.showPage(0)
  }

  /** The first of a page is selected, which on the first page is the slot's own creature. */
  private showPage(page: number): void {
    const pages = Math.max(1, Math.ceil(this.entries.length / PER_PAGE))
    if (page < 0 || page >= pages) return
    this.page = page
    const shown = this.entries.slice(page * PER_PAGE, (page + 1) * PER_PAGE)
    this.part('picker', CreaturePicker).show(
      shown,
      { picked: (_, at) => at === 0, changed: ([entry]) => this.select(entry) },
      true,
    )
    this.part('pages', Pager).show(page, pages, (by) =>
      by > 0 ? this.didClickNext() : this.didClickPrePage(),
    )
    this.select(shown[0])
  }

  private select(entry: Entry | undefined): void {
    this.selected = entry
    const kind = !entry ? 'grey' : this.btnState === Pick.remove ? 'red' : 'gold'
    this.part('btnSure', BtnFace).show(kind, CONFIRM[this.btnState])
  }
}

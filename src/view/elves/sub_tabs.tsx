import { component, type NodeProps, type NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Choice } from '../../core/component/choice'
import { OnPage, Piece } from '../../core/kit'
import { elves_system_cultivate_btn, type SubTab, TAB_HEIGHT } from './elves_system_cultivate_btn'

const PLACES = [0, 1, 2, 3]

/** The edges of what lies on the card: 656 × 446 or more in a tab's lower half. */
export const ON_CARD = { left: 16, right: 16, top: TAB_HEIGHT.other + 14, bottom: 20 } as const

/** A card under up to four tabs, which share its width. It keeps the choice. */
export class SubTabs extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props} use={component(OnPage)}>
        <Piece is="card" left={0} right={0} top={TAB_HEIGHT.other} bottom={0} />
        <row left={14} right={14} top={0} height={TAB_HEIGHT.chosen} gap={6} align="start" share>
          {PLACES.map((at) => (
            <prefab is="elves_system_cultivate_btn" name={`subTab${at}`} nickName={at + 1} hidden />
          ))}
        </row>
      </node>
    )
  }

  private chosen: ((index: number) => void) | undefined
  private may: ((index: number) => boolean) | undefined
  private readonly tabs = new Choice(
    PLACES.map((at) => this.part(`subTab${at}`, elves_system_cultivate_btn)),
    { chosen: (_, index) => this.chosen?.(index), may: (_, index) => this.may?.(index) ?? true },
  )

  /** `chosen` hears the player choose another tab, unless `may` refuses; showing keeps the choice and tells nobody. */
  show(tabs: readonly SubTab[], chosen: (index: number) => void, may?: (index: number) => boolean): void {
    this.chosen = chosen
    this.may = may
    this.tabs.show(tabs)
    this.tabs.mark(this.index)
  }

  get index(): number {
    return Math.max(0, this.tabs.index)
  }
  /** Tells nobody. */
  set index(index: number) {
    this.tabs.mark(index)
  }
}

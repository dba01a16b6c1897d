import { colorText, type NodeProps, type NodeRecord, RichText, Sprite } from '#engine'
import { skinAtlas } from '../../skin/atlas'
import { textColor } from '../../skin/look'
import type { PieceName } from '../../skin/piece'
import { BaseComponent } from '../component/base_component'
import type { ListCell } from '../component/list_slot'
import type { ScrollView } from '../component/scroll_view'
import { type Claim, ClaimBtn, ClaimStatus } from './claim_btn'
import { Gauge } from './gauge'
import type { Amount, Goods } from './goods'
import { Piece } from './pieces'
import { Rewards } from './rewards'
import { Rich } from './texts'
import { type Words, worded } from './words'

/** What a row of rewards shows, and what its button does. Its texts are markup: escape players' words. */
export interface RewardLine extends Claim {
  /** Its numbers are stressed, unless it has colours of its own. */
  title: Words
  rewards: Goods
  /** Their counts are not shortened. */
  exact?: boolean
  /** Hears a tap on a reward, in place of the item's own view. */
  look?: ((item: Amount) => void) | undefined
  /** No button until it is reached. */
  waits?: boolean | undefined
  /** `words` stand in the bar in place of "6 / 10". */
  progress?: readonly [value: number, goal: number, words?: string] | undefined
  /** Under the name of a task; else over the button, as in "2 left". */
  note?: Words | undefined
  /** Of a task: the path of its picture. */
  icon?: string | undefined
}

export interface RewardRowProps extends NodeProps {
  /** The lower row of a task: picture, name, note and bar, then the rewards. */
  task?: boolean
  /** False in a view whose button takes all: every row is then blue. */
  gold?: boolean
}

const HEIGHTS = { reward: 156, task: 134 }
const PALE = 153
/** Widths of a task's texts and of its rewards in a row of 688; a wider row gives both the same more. */
const TASK_TEXTS = 220
const TASK_REWARDS = 164

const stressNumbers = (title: string) =>
  title.includes('<')
    ? title
    : title.replace(/\d+(?:[.,]\d+)*/g, `<color=${colorText(textColor.onPage.stressed)}>$&</color>`)

const rewardParts = () => [
  <node name="rowBody" cover>
    <Rich name="rowTitle" as="rowTitle" left={24} right={204} top={14} />
    <Rewards name="rowRewards" size={84} left={22} right={204} bottom={17} />
  </node>,
  <column right={18} centerY={2} gap={12}>
    <Gauge name="rowGauge" width={168} />
    <Rich name="rowNote" as="note" role="note" width={172} align="center" />
    <ClaimBtn name="rowClaim" />
  </column>,
]

const taskParts = () => [
  <node name="rowBody" cover>
    <Piece is="round" width={88} height={88} left={14} centerY={2}>
      <sprite name="rowIcon" frame="skin/icon-quest" width={56} height={56} y={3} />
    </Piece>
    <column name="rowTexts" width={TASK_TEXTS} left={112} centerY={4}>
      <Rich name="rowTitle" as="rowTitle" width={TASK_TEXTS} />
      <Rich name="rowNote" as="note" role="note" width={TASK_TEXTS} />
      <node height={4} />
      <Gauge name="rowGauge" />
    </column>
    <Rewards name="rowRewards" size={78} most={TASK_REWARDS} right={176} centerY={2} />
  </node>,
  <ClaimBtn name="rowClaim" width={148} right={16} centerY={0} />,
]

/** A goal with its rewards and the button that claims them. It grows with a long text. */
export class RewardRow extends BaseComponent {
  static layout({ task = false, gold = true, ...props }: RewardRowProps): NodeRecord {
    return (
      <Piece
        is="row"
        width={688}
        height={HEIGHTS[task ? 'task' : 'reward']}
        {...props}
        fields={{ task, gold }}
      >
        {task ? taskParts() : rewardParts()}
      </Piece>
    )
  }

  private task = false
  private gold = true

  override initWidget(): void {
    for (const node of [this.node, this.part(this.task ? 'rowTexts' : 'rowTitle')]) {
      node.on('size', () => this.arrange())
    }
    this.arrange()
  }

  /** Of several rows that can be claimed only the `first` has the gold button. */
  show(line: RewardLine, first = true): void {
    const { status, progress, note, icon } = line
    const claimed = status === ClaimStatus.claimed
    const ground: PieceName = status === ClaimStatus.ready ? 'row-on' : 'row'
    this.getComponent(Sprite)!.spriteFrame = skinAtlas.getSpriteFrame(ground)
    this.part('rowBody').opacity = claimed ? PALE : 255
    this.write('rowTitle', stressNumbers(worded(line.title)))
    this.part('rowRewards', Rewards).exact = !!line.exact
    this.part('rowRewards', Rewards).show(line.rewards, line.look)
    this.shown('rowClaim', !line.waits || claimed || status === ClaimStatus.ready)
    this.part('rowClaim', ClaimBtn).show(line, first && this.gold)
    const beside = this.task || !claimed
    this.shown('rowGauge', beside && !!progress)
    if (progress) this.part('rowGauge', Gauge).show(...progress)
    this.shown('rowNote', beside && note !== undefined)
    this.write('rowNote', worded(note))
    if (!this.task) return this.arrange()
    if (icon) this.picture('rowIcon', icon)
    else {
      this.picture('rowIcon', undefined)
      this.part('rowIcon', Sprite).spriteFrame = skinAtlas.getSpriteFrame('icon-quest')
    }
  }

  private arrange(): void {
    const { node } = this
    if (this.task) {
      const texts = this.part('rowTexts')
      const more = (node.width - 688) / 2
      if (texts.width !== TASK_TEXTS + more) this.part('rowRewards', Rewards).most = TASK_REWARDS + more
      for (const part of [texts, ...texts.children]) part.width = TASK_TEXTS + more
      node.height = Math.max(HEIGHTS.task, texts.height + 34)
    } else {
      const title = this.part('rowTitle', RichText)
      const both = this.part('rowGauge').active && this.part('rowNote').active
      node.height = HEIGHTS.reward + Math.max(title.node.height - title.lineHeight, both ? 32 : 0)
    }
  }
}

/** The base of a list's cell whose layout is a `RewardRow`: it only says what its entry is as a line. */
export abstract class RewardRowCell<Entry> extends BaseComponent implements ListCell<Entry> {
  readonly wide = true
  _parentScrollview?: ScrollView<Entry>
  private readonly row = this.getComponent(RewardRow)!

  /** Also asked about the entries above the cell's own, so it must change nothing. */
  protected abstract lineOf(entry: Entry, index: number): RewardLine

  initData(index: number, entry: Entry): void {
    const line = this.lineOf(entry, index)
    const isReady = (other: Entry, at: number) => this.lineOf(other, at).status === ClaimStatus.ready
    const above =
      line.status === ClaimStatus.ready ? this._parentScrollview?.entries.slice(0, index) : undefined
    this.row.show(line, !above?.some(isReady))
  }
}

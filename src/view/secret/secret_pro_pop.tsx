import { Label } from '#engine'
import { Banner, Gauge, Piece, Pop, Txt } from '../../core/kit'
import { copies } from '../../core/kit/copies'
import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { BOSSES, type Tally } from './plots'

export const layout = (
  <Pop width={576} gap={16} title={['探索进度', 'Progress', '탐험 진행도']}>
    <Banner width={496} height={168} wash="wind" hero="compass" />
    <Gauge name="progress" width={496} />
    <column name="ndLines" gap={6} />
  </Pop>
)

const LINE = (
  <Piece is="tooltip" width={496} height={68}>
    <Txt as="rowTitle" dark left={24} centerY={2} />
  </Piece>
)

const [BOSS, MONSTER] = [1003117, 1003118]
/** A row of `color`. */
const COMPLETE = 11

interface Progress {
  /** In percent. */
  pro: number
  bossList: Tally[]
  boxList: Tally[]
}

function boxName(id: number): string {
  const row = Config('adventurelandItem')?.[id]
  return row ? zqx.CodeBase.getConfigRealStr(row, 'name') : ''
}

/** How many of a land's monsters and boxes are done. */
export class secret_pro_pop extends view_base {
  private progress!: Progress

  override initData(progress: Progress): void {
    this.progress = progress
  }

  override initWidget(): void {
    const { pro, bossList, boxList } = this.progress
    const lines = [
      ...bossList.map((tally) => ({ ...tally, name: text(tally.id === BOSSES ? BOSS : MONSTER) })),
      ...boxList.map((tally) => ({ ...tally, name: boxName(tally.id) })),
    ]
    this.part('progress', Gauge).show(pro, 100, `${pro}%`)
    for (const [at, node] of copies(this.part('ndLines'), LINE, lines.length).entries()) {
      const { name, finishNum, allNum } = lines[at]!
      const label = node.children[0]!.getComponent(Label)!
      label.string = `${name} (${finishNum}/${allNum})`
      if (finishNum >= allNum) zqx.CodeBase.getColorCfg(label, COMPLETE)
    }
  }
}

import { component, Label, ScrollView } from '#engine'
import { ToPageEdges } from '../../core/component/page_edges'
import { Btn, Cloth, Panel, Txt } from '../../core/kit'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { whenTextsAreThere } from './early_texts'

const WIDTH = 560

export const layout = (
  <node cover fields={{ winFull: true }}>
    <Cloth />
    <sprite cover frame="skin/bg-shade" use={component(ToPageEdges)} />
    <Panel is="card" centerX={0} centerY={0} padding={40}>
      <scroll name="scroll" width={WIDTH} height={640}>
        <Txt name="txtStory" width={WIDTH} />
      </scroll>
    </Panel>
    <Btn text={['跳过', 'Skip', '건너뛰기']} as="small" right={16} top={24} click="didClickJump" />
  </node>
)

/** Seconds from one character to the next. */
const PACE = 0.1
const OPENING = 36011

/** Tells a story, character by character. Without one of its own it is the opening, and role creation follows. */
export class login_story_sys extends view_base {
  private readonly txtStory = this.part('txtStory', Label)
  private readonly scroll = this.part('scroll', ScrollView)
  private content: string | undefined
  private letters: string[] = []
  private told = 0
  /** The player reads at a place of his own. */
  private scrolled = false

  override initData(data?: { content?: string }): void {
    this.content = data?.content
  }

  override initWidget(): void {
    this.scroll.node.on('scroll-began', () => {
      this.scrolled = true
    })
    if (this.content) this.tell(this.content, 0)
    else whenTextsAreThere(this, () => this.tell(zqx.CodeBase.getErrTxt(OPENING), 1))
  }

  private tell(story: string, from: number): void {
    this.letters = [...story]
    this.told = from
    this.schedule(this.tellOn, PACE)
    this.tellOn()
  }

  private readonly tellOn = (): void => {
    this.told += 1
    this.txtStory.string = this.letters.slice(0, this.told).join('')
    if (!this.scrolled) this.scroll.scrollTo({ y: Number.POSITIVE_INFINITY })
    if (this.told >= this.letters.length) this.unschedule(this.tellOn)
  }

  didClickJump(): void {
    if (!this.content) {
      zqx.ViewMgr.showUI('role_create')
      zqx.SdkMgr.reportSkipPlot()
    }
    this.close()
  }
}

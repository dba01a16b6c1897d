import type { Content, NodeRecord } from '#engine'
import { Banner, Buttons, type Caption, Pop, Txt, type Wash } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'

interface ResultProps {
  title: Caption
  wash: Wash
  hero: string
  /** The buttons. */
  children: Content
}

/** A tap that was meant for a lane must not end the run, so only its buttons close it. */
export const ResultLayout = ({ title, wash, hero, children }: ResultProps): NodeRecord => (
  <Pop title={title} close={false} gap={16} fields={{ switch: false }}>
    <Banner wash={wash} hero={hero} width={552} height={240} />
    <Txt name="txtScore" as="popupTitle" role="stressed" />
    <Txt name="txtBest" as="rowTitle" role="note" />
    <Buttons>{children}</Buttons>
  </Pop>
)

const [BEST, SCORE] = [1003192, 1003193]

/** A pop-up at the end of a run. */
export abstract class RunResult extends view_base {
  protected showScores(score: number, best: number): void {
    this.write('txtScore', text(SCORE) + score)
    this.write('txtBest', text(BEST) + best)
  }

  clickOut(): void {
    this.close()
    zqx.NewStore.triggerDesignListener('su_closeView_match')
  }
}

import { Layout } from '#engine'
import { Panel } from '../../../core/kit'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { main_btns_unit } from '../main_btns_unit'

/** Seconds that the buttons have to turn up. */
const PATIENCE = 2

export const layout = (
  <node cover fields={{ winFull: true, switch: true }} needs={['main_btn_unit']}>
    <Panel
      name="ndPanel"
      is="tooltip"
      anchor={[0, 0.5]}
      left={136}
      padding={{ left: 36, right: 36, top: 20, bottom: 40 }}
      use={{ type: 'block' }}
    >
      <grid name="pnlBtns" gap={[40, 26]} />
    </Panel>
  </node>
)

/** The buttons that one button of the older scene screen stands for, beside it. */
export class act_actbtns_sys extends main_btns_unit {
  /** The most buttons in a row. */
  landCount = 4
  private btnId = 0
  private settled = false

  override initData({ btnId }: { btnId: number }): void {
    this.btnId = btnId
    this.posType = Config('buttonsort')?.[btnId]?.viewpos ?? -1
  }

  override initWidget(): void {
    super.initWidget()
    for (const node of [this.node, this.part('ndPanel')]) node.on('size', () => this.place())
    this.delayFunction(() => {
      this.settled = true
      this.arrange()
    }, PATIENCE)
  }

  protected override arrange(): void {
    const { length } = this.shownButtons
    if (!length && this.settled) return this.close()
    this.part('pnlBtns', Layout).perLine = Math.max(1, Math.min(length, this.landCount))
    this.part('ndPanel').opacity = length ? 255 : 0
    this.place()
  }

  /** Beside its button, as far as the window allows. */
  private place(): void {
    const panel = this.part('ndPanel')
    const gatherer = zqx.DataMgr.getDataInst('MainBtn').getMainSideBtn(this.btnId)
    if (!gatherer) return
    const { y } = this.node.fromWorld(gatherer.toWorld({ x: 0, y: -gatherer.height / 2 }))
    const reach = Math.max(0, (this.node.height - panel.height) / 2)
    panel.y = Math.min(reach, Math.max(-reach, y))
  }
}

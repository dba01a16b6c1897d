import { its, Pending } from '../../../core/component/pending'
import { Btn, Buttons, type Caption, Panel, Pop, type PopProps, Txt } from '../../../core/kit'
import { type Bag, type BaseType, Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { settleRoll } from '../../common/rolls'
import { view_base } from '../../view_base'
import { ITEM_BAG, pieceIn, STONE_BAG } from '../bags'
import { GearLines, type Line } from '../lines'

declare module '../../../newStore' {
  interface DesignEvents {
    /** The window of a roll has closed. */
    updateBtnState: undefined
  }
}

const side = (name: string, text: Caption, width: number) => (
  <column gap={8}>
    <Txt as="rowTitle" text={text} />
    <GearLines name={name} width={width} columns={1} />
  </column>
)

// A stray tap beside the window must not drop what was paid for.
export const WashResultLayout = ({ close = false }: Pick<PopProps, 'close'>) => (
  <Pop title={['洗练结果', 'New roll', '재설정 결과']} width={688} close={close} fields={{ switch: false }}>
    <Panel is="inset" padding={12}>
      <row gap={8} align="start">
        {side('before', ['当前', 'Now', '현재'], 264)}
        {side('after', ['洗练后', 'Rolled', '재설정 후'], 312)}
      </row>
    </Panel>
    <Buttons>
      <Btn text={['放弃', 'Drop it', '포기']} click="close" />
      <Btn kind="gold" text={['保留', 'Keep it', '적용']} click="clickKeep" />
    </Buttons>
  </Pop>
)

/** The old lines beside the rolled ones, which count only if the player keeps them. */
export abstract class WashResult extends view_base {
  private roll!: Bag.MsgPracticeRsp
  private wanted = false
  /** What was paid for stays in sight until the piece has it. */
  private readonly keeping = new Pending(this, (how) => {
    if (how === 'answered') this.closeKept()
  }).untilDiffers(its('equipdata'))

  /** A rolled line comes with the one that stood in its place. */
  protected abstract line(line: BaseType.EquipData, old?: BaseType.EquipData): Line

  override initData({ data }: { data: Bag.MsgPracticeRsp }): void {
    if (!data) throw new Error('Nothing was rolled')
    this.roll = data
  }

  override initWidget(): void {
    const { uid, oldList, newList } = this.roll
    // The answer may have been lost with the line.
    for (const bag of [ITEM_BAG, STONE_BAG])
      this.follow(() => {
        const lines = pieceIn(bag, uid)?.equipdata
        if (this.wanted && JSON.stringify(lines) === JSON.stringify(newList)) this.closeKept()
      })
    this.part('before', GearLines).show(oldList.map((line) => this.line(line, line)))
    this.part('after', GearLines).show(newList.map((line, at) => this.line(line, oldList[at])))
  }

  private closeKept(): void {
    // The same lines may have been rolled.
    this.keeping.end()
    this.close()
  }

  clickKeep(): void {
    const { bagType, uid } = this.roll
    this.wanted = true
    this.keeping.ask(Proto_MAP.Bag.MsgPracticeSaveReq, { bagType, uid, save: true })
  }

  override close(): void {
    settleRoll(this.roll)
    super.close()
  }

  /** However it was closed. */
  override onDestroy(): void {
    super.onDestroy()
    zqx.NewStore.triggerDesignListener('updateBtnState', undefined)
  }
}

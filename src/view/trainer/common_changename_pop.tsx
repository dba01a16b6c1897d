import { EditBox, loop } from '#engine'
import { Btn, Cost, Field, PieceBtn, Pop, Txt } from '../../core/kit'
import { globals, MoneyId } from '../../global'
import { priceAfter } from '../../mgrs/code_base/counts'
import { noteYes } from '../../mgrs/code_base/refusal'
import { roleData } from '../../mgrs/code_base/role'
import { refuse, tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { configList, configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

export const layout = (
  <Pop width={576} title={['改名', 'Rename', '이름 변경']}>
    <row gap={8}>
      <Field name="editName" width={360} />
      <PieceBtn is="refresh" click="didClickRankName" />
    </row>
    <Txt name="txtLeft" as="label" role="note" />
    <Cost name="price" />
    <Btn name="btnRename" width={320} kind="gold" text={['改名', 'Rename', '이름 변경']} click="clickSure" />
  </Pop>
)

/** How often a trainer may change the name, and a currency with the prices, one after the other. */
const RENAMES = 10001
const PRICES = 10002

const LEFT = 1001042
const PLACEHOLDER = 1001041
const TOO_LONG = 1001044
const NO_MORE = 1001046

/** The channel and the kind of text, for the word filter. */
const NAME = [0, 2] as const

/** Gives the trainer another name, for a price that rises. */
export class common_changename_pop extends view_base {
  private readonly editName = this.part('editName', EditBox)
  /** The next one may cost more, so the window ends with the answer. */
  private readonly renaming = this.closing().untilDiffers(() => roleData().name)
  private left = 0
  private currency = 0
  private price = 0
  private readonly askedAt = loop.time

  override initData(): void {
    const changes = zqx.DataMgr.getDataInst('Role').getRoleData().changecount ?? 0
    const [key = '', ...prices] = configList(PRICES)
    this.left = configNumber(RENAMES) - changes
    this.currency = Number(MoneyId[key]) || 0
    this.price = Number(priceAfter(prices, changes)) || 0
  }

  override initWidget(): void {
    this.editName.placeholder = text(PLACEHOLDER)
    this.write('txtLeft', text(LEFT) + Math.max(0, this.left))
    this.part('price', Cost).show(this.currency ? { id: this.currency, count: this.price } : [])
  }

  didClickRankName(): void {
    const names = Config('randomrolename')
    const count = Number(names?.[10000]?.qMalename) || 0
    const row = Math.floor(Math.random() * count + 1)
    this.editName.string = String(names?.[row]?.qMalename ?? '')
  }

  clickSure(): void {
    const name = this.editName.string.trim()
    const { getStrNameLength, nameCheck } = zqx.CodeBase
    if (this.left <= 0) return refuse(NO_MORE)
    if (getStrNameLength(name) > globals.RoleNameLength.MAX) return tell(TOO_LONG)
    const { result, msg } = nameCheck(name)
    if (!result) return refuse(msg)
    zqx.SdkMgr.checkComments(name, ...NAME, (answer) => {
      if (!this.isValid) return
      if (answer.result) this.rename(name)
      else refuse(answer.msg)
    })
  }

  private rename(name: string): void {
    const { currency: id, price: count } = this
    if (id && count && !zqx.CodeBase.itemEnough({ id, count, showpop: true })) return
    noteYes(this.askedAt)
    this.renaming.ask(Proto_MAP.Role.MsgChangeNameReq, { name })
  }
}

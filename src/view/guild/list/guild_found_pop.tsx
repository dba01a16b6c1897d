import { EditBox } from '#engine'
import { Pending } from '../../../core/component/pending'
import { CostBtn, Field, Pop, Showcase, Txt } from '../../../core/kit'
import { hasGuild } from '../../../mgrs/code_base/guild'
import { tell, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { configList } from '../../../tables/config_value'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { emblemOf, type Guild, Way } from '../guild_facts'
import { Budget, keepBudget, whenFit } from '../guild_words'

const PRICE = 10174
const [ENTER_NAME, WELCOME, NAME_TAKEN] = [1002730, 1003783, 1002994]

export const layout = (
  <Pop title={['创建公会', 'Create a guild', '길드 창설']} gap={20}>
    <Showcase>
      <sprite name="spEmblem" width={124} height={124} />
    </Showcase>
    <column gap={8} align="start">
      <Txt text={['名称', 'Name', '이름']} as="label" role="note" />
      <Field name="boxName" width={552} placeholder={ENTER_NAME} changed="nameChangeFunc" />
    </column>
    <column gap={8} align="start">
      <Txt text={['宣言', 'Motto', '소개']} as="label" role="note" />
      <Field
        name="boxDeclaration"
        width={552}
        height={144}
        multiline
        placeholder={WELCOME}
        changed="descChangeFunc"
      />
    </column>
    <CostBtn name="btnFound" text={['创建', 'Create', '창설']} as="wide" kind="gold" />
  </Pop>
)

/** Founds a guild under a name and a declaration. */
export class guild_found_pop extends view_base {
  private readonly founding = new Pending(this)
  private readonly boxName = this.part('boxName', EditBox)
  private readonly boxDeclaration = this.part('boxDeclaration', EditBox)
  private readonly button = this.part('btnFound', CostBtn)
  private guilds: readonly Guild[] = []

  override initData({ list = [] }: { list?: readonly Guild[] } = {}): void {
    this.guilds = list
  }

  override initWidget(): void {
    const price = [{ type: 'currency', value: configList(PRICE).join(':') }]
    const found = () => this.clickEstablish()
    this.button.show(price, found, found)
    this.picture('spEmblem', emblemOf(1))
    this.nameChangeFunc()
    this.descChangeFunc()
    this.addStateLister(({ result }) => {
      if (!result) return
      zqx.CodeBase.openDesignatedUI(Way.hall)
      this.close()
    }, 'MsgNewAllianceRsp')
    // Another guild may take the player in meanwhile.
    this.addStateLister(() => hasGuild() && !this.founding.waiting && this.close(), 'MsgRoleAttrUpdate')
    this.addStateLister(() => hasGuild() && this.close(), 'MsgRoleDataRsp')
  }

  nameChangeFunc(): void {
    keepBudget(this.boxName, Budget.name, this.boxName.string.replace(/^ +/, ''))
  }
  descChangeFunc(): void {
    keepBudget(this.boxDeclaration, Budget.declaration)
  }

  clickEstablish(): void {
    const { boxName, boxDeclaration } = this
    if (!boxName.string.trim()) return tell(ENTER_NAME)
    boxDeclaration.string ||= text(WELCOME)
    if (this.guilds.some(({ name }) => name === boxName.string)) return tell(NAME_TAKEN)
    if (!this.button.cost.check()) return
    const declaration = boxDeclaration.string
    whenFit(boxName.string, (name) =>
      whenFit(declaration, (declar) => {
        if (this.isValid) this.founding.ask(Proto_MAP.Alliance.MsgNewAllianceReq, { name, declar })
      }),
    )
  }
}

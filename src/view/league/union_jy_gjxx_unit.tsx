import { Pending } from '../../core/component/pending'
import { AnimHolder, Btn, BtnFace, Landscape, Piece, Txt } from '../../core/kit'
import { tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Contender } from './contender'
import { divisionAt, divisionName, isOwn } from './contest'
import { FrontPanel, RulesBtn } from './panel'

const [SPARKS, RAYS] = [16009, 16010]
const [WORSHIP, WORSHIPPED, COUNT] = [1003733, 1003778, 1003754]
const [NONE_LEFT, NOT_YOURSELF] = [1002237, 1003850]

export const layout = (
  <node cover>
    <Landscape land="arena" left={0} right={0} top={0} bottom={128}>
      <AnimHolder name="ndRays" centerX={0} centerY={10} scale={2.4} />
      <AnimHolder name="ndSparks" centerX={0} centerY={10} scale={2} />
      <Contender name="champion" size={380} centerX={0} centerY={-56} />
      <Piece name="ndDivision" is="ribbon" centerX={0} top={20}>
        <Txt
          name="txtDivision"
          as="popupTitle"
          dark
          y={10}
          width={280}
          height={46}
          align="center"
          valign="center"
          overflow="shrink"
        />
      </Piece>
      <RulesBtn right={12} top={8} />
    </Landscape>
    <Piece is="card" left={0} right={0} bottom={0} height={120}>
      <Piece is="crown" width={64} height={56} left={24} centerY={4} />
      <Txt
        name="txtCount"
        as="rowTitle"
        left={100}
        right={320}
        centerY={2}
        height={36}
        valign="center"
        overflow="shrink"
      />
      <Btn name="btnWorship" label="txtWorship" width={290} right={20} centerY={0} click="clickMB" />
    </Piece>
  </node>
)

/** The champion of the chosen division, to whom the others pay tribute. */
export class union_jy_gjxx_unit extends FrontPanel {
  private readonly worshipping = new Pending(this)

  private get division() {
    return divisionAt(this.additional.jy_selectClass)
  }

  private get champion() {
    return this.division?.elite?.first
  }

  override initWidget(): void {
    super.initWidget()
    this.addStateLister(() => this.showWorship(), 'MsgContestWorshipRsp')
    this.part('champion', Contender).onTap(() => this.clickFriendHeadBtn())
    this.part('ndSparks', AnimHolder).play(SPARKS, 0)
    this.part('ndRays', AnimHolder).play(RAYS, 0)
  }

  override updateShow(): void {
    this.shown('ndDivision', !!this.champion)
    this.write('txtDivision', divisionName(this.additional.jy_selectClass))
    this.part('champion', Contender).show(this.champion)
    this.showWorship()
  }

  clickMB(): void {
    if (!this.champion) return
    if (this.division?.worship) tell(NONE_LEFT)
    else if (isOwn(this.champion)) tell(NOT_YOURSELF)
    else
      this.worshipping.ask(Proto_MAP.Contest.MsgContestWorshipReq, {
        placeLv: this.additional.jy_selectClass + 1,
      })
  }

  clickFriendHeadBtn(): void {
    this.heads.openProfile(this.champion)
  }

  private showWorship(): void {
    const { worship, worshipNum = 0 } = (this.champion && this.division) ?? {}
    this.write('txtCount', `${text(COUNT)}${worshipNum}`)
    this.part('btnWorship', BtnFace).show(
      this.champion && !worship ? 'gold' : 'grey',
      worship ? WORSHIPPED : WORSHIP,
    )
  }
}

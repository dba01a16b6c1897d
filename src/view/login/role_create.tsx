import { EditBox, scaleTo } from '#engine'
import { host } from '../../config'
import { coverWindow } from '../../core/component/page_edges'
import { Pending } from '../../core/component/pending'
import { Btn, Cloth, Field, Piece, PieceBtn, pressable, Txt } from '../../core/kit'
import { globals, lang } from '../../global'
import { isLegible } from '../../mgrs/code_base/names'
import { refuse } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { whenTextsAreThere } from './early_texts'
import { fireflies } from './fireflies'

/** One of the two trainers to choose from. */
function Face({ name, mark, click }: { name: string; mark: string; click: string }) {
  return (
    <node width={136} height={136} use={pressable(click)}>
      <sprite name={name} width={96} height={96} />
      <Piece is="head-frame" />
      <Piece name={mark} is="tick" right={0} bottom={0} />
    </node>
  )
}

export const layout = (
  <node cover fields={{ winFull: true }}>
    <Cloth />
    <sprite name="spBg">
      <node name="kzvMan" y={-172} />
      <node name="kzvWoMan" y={-172} />
      <particles effect={fireflies} />
    </sprite>
    <Piece is="ribbon" width={480} top={70} centerX={0}>
      <Txt as="popupTitle" dark y={8} text={['创建训练师', 'Your trainer', '트레이너 생성']} />
    </Piece>
    <column centerX={0} bottom={44} gap={20}>
      <row gap={28}>
        <Face name="spMan" mark="ndMan" click="didClickManBtn" />
        <Face name="spWoMan" mark="ndWoMan" click="didClickWoManBtn" />
      </row>
      <row gap={8}>
        <Field name="editName" width={360} align="center" />
        <PieceBtn name="diceNode" is="refresh" click="randomBtnClick" />
      </row>
      <Btn
        name="btnCreate"
        label="txtButton"
        as="wide"
        kind="gold"
        width={456}
        click="didClickCreateRoleBtn"
      />
    </column>
  </node>
)

const MAN = 1
const WOMAN = 2
type Sex = typeof MAN | typeof WOMAN

/** How much larger than on the map the trainers stand there. */
const SIZE = 2.6
const MUSIC = 1101
/** The channel and the kind of text, for the word filter. */
const NAME = [0, 2] as const

/** Gives a new player a trainer: a boy or a girl, and a name. */
export class role_create extends view_base {
  private readonly editName = this.part('editName', EditBox)
  /** It only shows the wait: the button stays free. */
  private readonly creating = new Pending(this).shownAt(this.part('btnCreate'))
  private sex: Sex = Math.random() < 0.5 ? MAN : WOMAN

  override initWidget(): void {
    this.choose(this.sex)
    this.addStateLister(this.answered, 'MsgCreateRoleRsp')
    coverWindow(this.part('spBg'), this.node)
    this.picture('spBg', `${globals.ResNetPath}loginLogo/role1`)
    this.editName.maxLength = globals.RoleNameLength.MAX
    whenTextsAreThere(this, () => this.prepare())
    this.scheduleOnce(() => host.addPointLog?.(30), 0.1)
  }

  private prepare(): void {
    this.showTrainer(MAN, 'kzvMan', 'spMan')
    this.showTrainer(WOMAN, 'kzvWoMan', 'spWoMan')
    this.randomBtnClick()
    this.write('txtButton', zqx.CodeBase.getErrTxt(32054))
    this.editName.placeholder = zqx.CodeBase.getErrTxt(32053)
    zqx.SoundMgr.playMusicList([MUSIC])
  }

  private showTrainer(sex: Sex, figure: string, face: string): void {
    const look = Config('roleimage')?.[sex]
    if (!look) return
    const { ResNetPath } = globals
    this.part(figure).addChild(zqx.ResMgr._createJAminByPath(`${ResNetPath}card/${look.image}/180`))
    this.picture(face, `${ResNetPath}head/${look.image}`)
  }

  // The choice

  didClickManBtn(): void {
    this.choose(MAN)
  }
  didClickWoManBtn(): void {
    this.choose(WOMAN)
  }

  private choose(sex: Sex): void {
    this.sex = sex
    for (const part of ['ndMan', 'kzvMan']) this.shown(part, sex === MAN)
    for (const part of ['ndWoMan', 'kzvWoMan']) this.shown(part, sex === WOMAN)
    const trainer = this.part(sex === MAN ? 'kzvMan' : 'kzvWoMan')
    trainer.stopAllActions()
    trainer.setScale(SIZE * 0.9)
    trainer.runAction(scaleTo(0.15, SIZE * 1.04), scaleTo(0.1, SIZE))
    zqx.SoundMgr.cleanAllEffectMusic()
  }

  randomBtnClick(): void {
    const names = Config('randomrolename')
    const column = this.sex === WOMAN ? 'qFemalename' : 'qMalename'
    const count = Number(names?.[10000]?.[column]) || 0
    const row = 1 + zqx.CodeBase.getMathFloorArenaNum(0, count)
    this.editName.string = String(names?.[row]?.[column] ?? '')
    this.editName.isProposal = true
  }

  // The request

  didClickCreateRoleBtn(): void {
    const name = this.editName.string.trim()
    const fault = faultOf(name)
    if (fault) return refuse(fault)
    zqx.SdkMgr.wxReportPerformance(1006)
    zqx.SdkMgr.checkComments(name, ...NAME, ({ result, msg }) => {
      if (!this.isValid) return
      if (result) {
        zqx.SdkMgr.wxReportPerformance(1007)
        this.creating.send(Proto_MAP.Login.MsgCreateRoleReq, { name, sex: this.sex })
      } else {
        refuse(msg)
        this.randomBtnClick()
      }
    })
  }

  private readonly answered = ({ msg }: { msg: number }): void => {
    if (msg <= 0) this.refuse(msg === 0 ? lang.HaveExitName : lang.IllegalName)
  }

  private refuse(reason: string): void {
    this.editName.placeholder = reason
    refuse(reason)
  }
}

/** What is wrong with a name; nothing when the server may be asked. */
function faultOf(name: string): string | undefined {
  const { MIN, MAX } = globals.RoleNameLength
  if (zqx.CodeBase.getStrNameLength(name) > MAX) return lang.HaveNameAdd
  if (!name) return lang.PleaseName
  if (name.length < MIN) return lang.AtLeastTwo
  return isLegible(name) ? undefined : lang.IncludeSpe
}

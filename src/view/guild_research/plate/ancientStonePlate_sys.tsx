import { Widget } from '#engine'
import { Pending } from '../../../core/component/pending'
import {
  AnimHolder,
  amountsOf,
  CostBtn,
  FullView,
  LAND_RIM,
  Landscape,
  List,
  Piece,
  Strip,
  Txt,
} from '../../../core/kit'
import { heldOf, refuseWithout } from '../../../mgrs/code_base/items'
import { tell, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { openRules } from '../../common/open_rules'
import { view_base } from '../../view_base'
import { ancientStonePlate_baseAttr_unit } from './ancientStonePlate_baseAttr_unit'
import {
  isActive,
  isComplete,
  plateGains,
  platePicture,
  researchLevel,
  SPECIAL,
  Status,
  specialStones,
  stoneOf,
  stoneRow,
  stones,
  topResearch,
} from './plate'
import { PlateStone, STONE_IDS } from './plate_stone'

const PANEL = 384

export const layout = (
  <FullView title={1003542} help="clickDescribe">
    <Landscape name="hall" land="dusk" left={0} right={0} top={-4} bottom={PANEL + 4}>
      <mask {...LAND_RIM}>
        <AnimHolder name="ndAni" scale={4} />
      </mask>
      <node centerY={4}>
        <sprite name="spPlate" width={620} height={620} />
        {STONE_IDS.map((id) => (
          <PlateStone name={`stone${id}`} stoneId={id} />
        ))}
        <sprite name="spFw" width={300} height={300} />
        <node name="ndTl">
          <sprite name="spTl" width={72} height={72} />
        </node>
        <AnimHolder name="ndTlAni" scale={1.25} />
        <AnimHolder name="ndTlAniT" scale={[-2.85, 2.85]} />
        <AnimHolder name="ndStone" scale={2} />
        <AnimHolder name="ndBaoAni" scale={2.5} />
        <AnimHolder name="ndUpAni" scale={3.5} />
      </node>
      <Strip name="spTips" is="pill" height={44} padding={{ left: 20, right: 20 }} centerX={0} top={18}>
        <Txt
          text={[
            '研究让所有精灵更强',
            'Research strengthens all your creatures',
            '연구로 모든 정령이 강해집니다',
          ]}
          as="note"
          role="stressed"
          dark
        />
      </Strip>
      <Strip is="pill" height={44} padding={{ left: 20, right: 20 }} centerX={0} bottom={20}>
        <Txt name="txtTips" as="note" dark />
      </Strip>
    </Landscape>
    <Piece name="ndBottom" is="card" left={0} right={0} bottom={0} height={PANEL}>
      <node width={656} top={16} bottom={20}>
        <Txt
          text={['所有精灵获得', 'Every creature gains', '모든 정령 획득']}
          as="number"
          left={10}
          top={6}
        />
        <Strip name="ndLv" is="pill" height={44} gap={10} padding={{ left: 20, right: 20 }} right={4} top={2}>
          <Txt text={['研究等级', 'Research level', '연구 레벨']} as="label" role="note" dark />
          <Txt name="txtLevel" as="number" role="stressed" dark />
        </Strip>
        <List
          name="gains"
          cell="ancientStonePlate_baseAttr_unit"
          columns={2}
          gap={6}
          empty={false}
          enterAnim={false}
          top={58}
          width={654}
          height={190}
        />
        <AnimHolder name="ndAttrAni" y={-40} scale={1.5} />
        <Txt
          name="txtDesc"
          as="note"
          role="note"
          left={10}
          bottom={4}
          width={300}
          height={84}
          valign="center"
          overflow="shrink"
        />
        <CostBtn
          name="btnResearch"
          text={['研究', 'Research', '연구']}
          kind="gold"
          width={330}
          right={0}
          bottom={0}
        />
      </node>
    </Piece>
  </FullView>
)

const BADGES_WAY = 263
const MERIT = 11
const [SPECIAL_WAKES, INCOMPLETE, COMPLETE] = [1003584, 1003585, 1003586]
const [PLATE, RULES] = [1003542, 1003598]
const Anim = {
  stone: 509528,
  gain: 509529,
  unsealed: 509530,
  success: 509531,
  light: 509532,
  completed: 509533,
  specials: 509534,
} as const

/** The guild's stone plate: its stones are activated one by one, and then it is researched. */
export class ancientStonePlate_sys extends view_base {
  private readonly activating = new Pending(this)
  private readonly researching = new Pending(this)
  private isCelebrating = false
  private lastAsked = 0
  private completing = false

  override initWidget(): void {
    this.part('hall', Landscape).showLand(platePicture('shipan/bg_cgdsp'))
    for (const [part, name] of Object.entries({ spPlate: 'plate', spFw: 'runes', spTl: 'seal' }))
      this.picture(part, platePicture(`shipan/${name}`))
    if (!zqx.NewStore.getData('Burrstone').burrInfo) console.warn('The server has told of no stone plate')
    for (const id of STONE_IDS) this.part(`stone${id}`, PlateStone).onTap(() => this.tapStone(id))
    this.addStateLister(({ stoneId }) => this.activated(stoneId), 'MsgActStoneRsp')
    this.addStateLister(() => this.researched(), 'MsgUpgradeBurrstoneRsp')
    this.follow(this.drawStones)
    this.follow(this.drawPanel)
    this.nowAndAt(this.showSealAndLights, 'MsgBurrstoneInfoRsp')
  }

  /** What the player's own steps change there shows with their effects. */
  private showSealAndLights(): void {
    this.drawSeal()
    this.keepLights()
  }

  private drawStones(): void {
    for (const id of STONE_IDS) this.part(`stone${id}`, PlateStone).draw()
  }

  private drawSeal(): void {
    this.shown('spTips', researchLevel() > 0)
    this.shown('ndTl', researchLevel() === 0)
  }

  private drawPanel(): void {
    const [complete, level] = [isComplete(), researchLevel()]
    const hasPanel = stones().some(isActive)
    const row = Config('alliburrstonelvup')?.[level || 1]
    const price = amountsOf(row?.research)[0]?.count ?? 0
    const research = () => this.research(price)
    this.write('txtTips', text(complete ? COMPLETE : INCOMPLETE))
    this.shown('spTl', level === 0)
    // The runes break with the seal, and come back as the research goes on.
    this.shown('spFw', level !== 1 && specialStones().active > 0)
    this.shown('ndBottom', hasPanel)
    this.part('hall', Widget).bottom = hasPanel ? PANEL + 4 : 0
    this.shown('ndLv', complete)
    this.write('txtLevel', level)
    this.list('gains', ancientStonePlate_baseAttr_unit).showItem(plateGains())
    this.write('txtDesc', row && zqx.CodeBase.getConfigRealStr(row, 'txt'))
    this.shown('btnResearch', complete && level < topResearch())
    this.part('btnResearch', CostBtn).show({ id: MERIT, count: price }, research, research)
  }

  private anim(part: string): AnimHolder {
    return this.part(part, AnimHolder)
  }

  /** Starts the loops that are due and don't run yet. */
  private keepLights(): void {
    const { active, all } = specialStones()
    const keep = (part: string, id: number) => this.anim(part).playing || this.anim(part).play(id, -1)
    if (isComplete()) keep('ndAni', Anim.light)
    if (active >= all) for (const part of ['ndTlAni', 'ndTlAniT']) keep(part, Anim.specials)
  }

  private tapStone(stoneId: number): void {
    const stone = stoneOf(stoneId)
    if (this.completing || !stone) return
    if (isActive(stone) && isComplete()) zqx.CodeBase.openDesignatedUI(BADGES_WAY, { stoneId })
    if (stone.stoneStatus !== Status.ready) return
    // Another stone need not wait for this one's answer.
    if (stoneId === this.lastAsked && this.activating.holdsBack()) return
    this.lastAsked = stoneId
    this.activating.send(Proto_MAP.AlliBurrstone.MsgActStoneReq, { stoneId })
  }

  private activated(stoneId: number): void {
    const stone = this.partIf(`stone${stoneId}`, PlateStone)
    if (stoneRow(stoneId)?.type === SPECIAL) tell(SPECIAL_WAKES)
    else if (stone) {
      this.part('ndStone').position = stone.node.position
      this.anim('ndStone').play(Anim.stone, 1)
      this.anim('ndAttrAni').play(Anim.gain, 1)
    }
    if (!isComplete()) return this.keepLights()
    this.completing = true
    this.anim('ndUpAni').play(Anim.success, 1, () => this.keepLights(), 2)
    this.anim('ndTlAni').play(Anim.completed, 1, () => {
      this.completing = false
      this.keepLights()
    })
  }

  /** The player must have more than the price, if there is one. */
  private research(price: number): void {
    if (this.isCelebrating || this.researching.holdsBack()) return
    if (price && heldOf(MERIT) <= price) return refuseWithout(MERIT)
    this.researching.ask(Proto_MAP.AlliBurrstone.MsgUpgradeBurrstoneReq)
  }

  private researched(): void {
    if (researchLevel() === 1) this.anim('ndBaoAni').play(Anim.unsealed, 1, () => this.drawSeal())
    this.isCelebrating = true
    const end = () => {
      this.isCelebrating = false
    }
    this.anim('ndUpAni').play(Anim.success, 1, end, 2)
  }

  clickDescribe(): void {
    openRules(PLATE, RULES)
  }
}

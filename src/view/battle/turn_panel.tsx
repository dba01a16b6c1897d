import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Choice } from '../../core/component/choice'
import { Pending } from '../../core/component/pending'
import { getSignPath } from '../../core/component/picture_paths'
import { Figure, Landscape, List, Piece, Stand, spoken, type Translated, Txt } from '../../core/kit'
import { Attr, attrOf, type UnitRecord } from '../../entity/monster/battle_scene'
import { globals } from '../../global'
import { labelled, refuse, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { configRow } from '../../tables/config_value'
import type { SkillRow } from '../../tables/rows/skill'
import { zqx } from '../../zqx'
import { common_btn_unit } from '../common/common_btn_unit'
import { battle_skill_unit } from './battle_skill_unit'
import { Meter } from './meter'
import { FORCED_TARGET, type SkillOffer, type Turn, turnOf } from './skill_offers'

/** By skill type. */
const TABS: Translated[] = [
  ['技能', 'Skills', '스킬'],
  ['觉醒技', 'Awakened', '각성기'],
  ['巨化', 'Giant', '거대화'],
]
const GIANT = 2
const SKIP = -1
const KIND_NAMES = 10273
const RANGE_NAMES = 10274
const POWER = 1001436
const RANGE = 1001437
const COST = 1002222
const TOO_DEAR = 1002435
const USED_UP = 1003281

const nameIn = (list: number, place: number) =>
  zqx.CodeBase.getConfigRealStr(configRow(list), 'content').split('|')[place - 1] ?? ''

/** The player's turn: the creature that acts, its skills, and what the chosen one does. */
export class TurnPanel extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    const fact = { as: 'barNumber' } as const
    const meter = { as: 'barNumber', role: 'note', width: 48, overflow: 'shrink' } as const
    return (
      <node width={696} height={250} {...props} hidden>
        <Piece is="card" cover use={{ type: 'block' }} />
        <row left={20} top={-68} gap={6}>
          {TABS.map((_, type) => (
            <prefab name={`btnSkillTab${type + 1}`} is="common_btn_unit" />
          ))}
        </row>
        <Landscape name="ndPortrait" land="dusk" left={12} top={12} width={160} height={148}>
          <Stand name="ndRole" size={136} y={-48} />
        </Landscape>
        <column left={16} top={164} height={68} gap={2}>
          <row>
            <Txt text={['SP', 'SP', 'SP']} {...meter} />
            <Meter name="ndSp" is="bar-blue" width={108} />
          </row>
          <row name="ndAngryAll">
            <Txt text={['怒气', 'Rage', '분노']} {...meter} />
            <Meter name="ndAngry" is="bar-orange" width={108} />
          </row>
        </column>
        <List
          name="svSkills"
          cell="battle_skill_unit"
          direction="horizontal"
          left={178}
          right={12}
          top={8}
          height={126}
          gap={2}
          enterAnim={false}
        />
        <Txt
          name="txtNone"
          text={['没有可用的技能', 'No skills of this kind', '쓸 수 있는 스킬이 없습니다']}
          role="note"
          centerX={84}
          top={52}
        />
        <Piece is="inset" left={180} right={14} top={136} height={96}>
          <node name="ndDetails" cover>
            <row left={14} top={6} height={30} gap={16}>
              <Txt name="txtKind" {...fact} />
              <sprite name="spKind" width={30} height={30} />
              <Txt name="txtRange" {...fact} />
              <Txt name="txtPower" {...fact} />
              <Txt name="txtCost" {...fact} />
            </row>
            <Txt name="txtDes" as="version" left={14} right={10} top={37} height={52} overflow="shrink" />
          </node>
        </Piece>
      </node>
    )
  }

  private readonly tabs = new Choice(
    TABS.map((_, type) => this.part(`btnSkillTab${type + 1}`, common_btn_unit)),
    { chosen: (_tab, type) => this._getSkillByType(type), repeats: true },
  )
  private readonly skills = new Choice(this.list('svSkills', battle_skill_unit), {
    chosen: (offer) => this._clickSkill(offer),
  })
  /** On a slow line a second choice would be one for the next turn. */
  private readonly acting = new Pending(this, (how) => {
    if (how !== 'answered') this.actor?.showCircleAnim()
  }).shownAt(this.part('ndPortrait'))
  private turn: (Turn & { uid: number }) | undefined
  /** It stays chosen while the player looks into other tabs. */
  private _lastSkill: SkillOffer | undefined

  get isOpen(): boolean {
    return !!this.turn
  }

  /** A creature that is missing from the field is read from its record alone. */
  open(record: UnitRecord): void {
    const { uid } = record
    const unit = zqx.SkillMgr._getObjByUID(uid)
    const value = (id: number) => attrOf(record, id)
    const image = Config('card')?.[record.id]?.image
    this.close()
    // A taunt may outlast who has taunted.
    const buffs = (unit?._nowBuffList ?? record.buff).filter(
      ({ id, value: [target = 0] }) => id !== FORCED_TARGET || zqx.SkillMgr._getObjByUID(target),
    )
    this.turn = { uid, ...turnOf(record.skill, value(Attr.sp), buffs) }
    this.node.active = true
    unit?.showCircleAnim()
    this.shown('ndRole', !!image)
    if (image) this.part('ndRole', Figure).showCreature(image)
    this.part('ndSp', Meter).show(value(Attr.sp), value(Attr.maxSp))
    this.part('ndAngry', Meter).show(value(Attr.rage), value(Attr.maxRage))
    this.shown('ndAngryAll', value(Attr.rageLevel) !== 0)
    this.shown('ndDetails', false)

    const type = Math.min(GIANT, this.turn.skilltype)
    this.tabs.show(TABS.slice(0, type === GIANT ? undefined : GIANT).map((name) => ({ name: spoken(name) })))
    this.tabs.choose(type)
    this.skills.choose(0)
    zqx.ViewMgr.notices.renewSoon()
  }

  close(): void {
    this.acting.end()
    this.actor?.hideCircleAnim()
    this.turn = undefined
    this._lastSkill = undefined
    this.node.active = false
    zqx.SkillMgr.hideAllArrow()
  }

  setPace(pace: number): void {
    this.part('ndRole', Figure).setPace(pace)
  }

  private get actor() {
    return this.turn && zqx.SkillMgr._getObjByUID(this.turn.uid)
  }

  private _getSkillByType(type: number): void {
    const offers = this.turn?.offers.filter(({ skillCfg }) => skillCfg.skilltype === type) ?? []
    this.skills.show(offers, 0)
    const chosen = this._lastSkill
    this.skills.mark(chosen ? offers.indexOf(chosen) : -1)
    this.shown('txtNone', offers.length === 0)
    if (chosen) this.tellDeed(chosen.skillCfg, offers.includes(chosen))
  }

  private _clickSkill(offer: SkillOffer): void {
    if (!this.turn) return
    this._lastSkill = offer
    this.describe(offer.skillCfg)
    zqx.SkillMgr.setSelectSkill(offer.skillCfg, this.turn.uid, this.turn._selectUid)
  }

  private describe(skill: SkillRow): void {
    const inWords = globals.LanguageIndex === 0
    this.shown('ndDetails', true)
    this.shown('txtKind', inWords)
    this.shown('spKind', !inWords)
    if (inWords) this.write('txtKind', nameIn(KIND_NAMES, skill.atktype))
    else this.picture('spKind', getSignPath(`atktype/${skill.atktype}`))
    this.write('txtRange', text(RANGE) + nameIn(RANGE_NAMES, skill.type))
    this.write('txtPower', text(POWER) + skill.power)
    this.write('txtCost', text(COST, skill.sp))
    this.tellDeed(skill)
  }

  /** What the chosen skill does; with its name where its tab isn't open. */
  private tellDeed(skill: SkillRow, inView = true): void {
    const [name, deed] = [
      zqx.CodeBase.getConfigRealStr(skill, 'name'),
      zqx.CodeBase.getConfigRealStr(skill, 'des'),
    ]
    this.write('txtDes', inView ? deed : labelled(name, deed))
  }

  // The choice. The panel stays until the server has answered.

  selectTar(tar: number): void {
    const { turn, _lastSkill: offer } = this
    if (!turn || !offer) return
    if (offer.cantUse) return refuse(TOO_DEAR)
    if (offer.count === 0) return refuse(USED_UP)
    this.act({ skill: offer.skillIndex + 1, tar })
  }

  skip(): void {
    if (this.act({ skill: SKIP })) this.actor?.hideCircleAnim()
  }

  private act(choice: { skill: number; tar?: number }): boolean {
    const { turn } = this
    return !!turn && this.acting.ask(Proto_MAP.Battle.MsgUnitActionReq, { uid: turn.uid, ...choice })
  }
}

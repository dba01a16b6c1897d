import { Choice } from '../../core/component/choice'
import { Btn, BtnFace, Chips, List, Piece, Pop, painted, Stage, Txt } from '../../core/kit'
import { globals } from '../../global'
import { membersIn } from '../../mgrs/code_base/creatures'
import { oneLine } from '../../mgrs/code_base/players_words'
import { roleData } from '../../mgrs/code_base/role'
import { refuse, tellInRed, text } from '../../mgrs/code_base/say'
import { TEAMS, teamName } from '../../mgrs/code_base/teams'
import { type OtherPeople, Proto_MAP } from '../../protocol'
import { color } from '../../skin/look'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { pieceLevel } from '../bag'
import { common_btn_unit } from '../common/common_btn_unit'
import { common_item_unit } from '../item/common_item_unit'
import { view_base } from '../view_base'
import { check_information_elves_unit } from './check_information_elves_unit'
import { check_information_pets } from './check_information_pets'
import { nextProfile } from './next_profile'
import { friends, isAmong, refusalToApply } from './people'

const WIDTH = 632
const SLOTS = [1, 2, 3, 4, 5, 6]

export const layout = (
  <Pop title={['训练师', 'Trainer', '트레이너']} width={688} gap={14}>
    <node width={WIDTH} height={76}>
      <row left={0} bottom={0}>
        <prefab is="common_btn_unit" name="tabPerson" />
        <prefab is="common_btn_unit" name="tabPets" />
      </row>
      <Piece is="line" left={0} right={0} bottom={0} height={4} color={color.brassDark} />
    </node>
    <column name="ndPerson" gap={10}>
      <Stage name="stage" width={WIDTH} height={290}>
        <Btn
          name="btnBefriend"
          text={['加好友', 'Add friend', '친구 추가']}
          as="small"
          width={168}
          right={20}
          bottom={20}
          click="didClickBtn2"
        />
        <Btn
          name="ndBattle"
          text={['切磋', 'Spar', '대련']}
          as="small"
          width={168}
          left={20}
          bottom={20}
          click="didClickBtn1"
        />
      </Stage>
      <row gap={8} scale={0.94}>
        {SLOTS.map((slot) => (
          <prefab is="common_item_unit" name={`gear${slot}`} />
        ))}
      </row>
      <node width={WIDTH} height={60}>
        <Chips name="teams" left={0} width={408} centerY={0} />
        <Txt
          name="txtTotal"
          as="label"
          role="stressed"
          right={4}
          centerY={3}
          width={216}
          height={30}
          align="right"
          overflow="shrink"
        />
      </node>
      <node width={WIDTH} height={246} use={painted('inset')}>
        <List
          name="team"
          cell="check_information_elves_unit"
          direction="horizontal"
          left={14}
          right={14}
          top={12}
          bottom={10}
          gap={14}
        />
        <Txt
          name="txtEmpty"
          text={['这支队伍还没有精灵', 'Nobody is on this team yet', '아직 팀에 정령이 없습니다']}
          hidden
        />
      </node>
    </column>
    <prefab is="check_information_pets" name="ndPets" hidden />
  </Pop>
)

const PERSON = 1001003
const PETS = 1002173
const NO_PETS = 1002170
const TOTAL_POWER = 1002165

const SPARRING = 1091
const TOO_LOW = 1002660
const OFFLINE = 1002578
const NOT_HERE = 1002577
const INVITED = 1002593
const YOU_FIGHT = 1002659
const OTHER_STATUS: Record<number, number> = { 0: 1002576, 1: 1002883 }
const HAS_APPLIED = 1004044
const APPLIED = 1001501

enum Page {
  person,
  pets,
}

type Other = OtherPeople.MsgOtherPeopleDataRsp

/** Another trainer: equipment and teams, and the ways to become friends or to spar. */
export class check_information_pop extends view_base {
  private other!: Other
  private _isBattle = false
  private readonly pages = new Choice(
    ['tabPerson', 'tabPets'].map((tab) => this.part(tab, common_btn_unit)),
    { may: (_, page) => page === Page.person || this.hasPets(), chosen: (_, page) => this.showPage(page) },
  )

  override initData({ other }: { other: Other }): void {
    this.other = other
  }

  override initWidget(): void {
    this.shown('ndBattle', !nextProfile.duel && globals.checkType !== 0)
    nextProfile.duel = false
    this.addStateLister(({ isOnline }) => {
      this._isBattle = isOnline
      if (!isOnline) refuse(OFFLINE)
    }, 'MsgCheckIsOnlineUpdate')
    this.addStateLister(({ selfStatus, otherStatus }) => {
      const tip = selfStatus === 1 ? YOU_FIGHT : OTHER_STATUS[otherStatus]
      if (this._isBattle && tip) refuse(tip)
    }, 'MsgDuelStatusUpdate')

    this.follow(() =>
      this.part('btnBefriend', BtnFace).show(isAmong(friends(), this.other.roleId) ? 'grey' : 'blue'),
    )
    this.pages.show([PERSON, PETS].map((id) => ({ name: text(id) })))
    this.pages.choose(Page.person)
  }

  private hasPets(): boolean {
    if (this.other.petList?.length) return true
    refuse(NO_PETS)
    return false
  }

  private showPage(page: Page): void {
    this.shown('ndPerson', page === Page.person)
    this.shown('ndPets', page === Page.pets)
    if (page === Page.person) this._personalMsgFunc()
    else this.part('ndPets', check_information_pets)._petMsgFunc(this.other.petList)
  }

  private _personalMsgFunc(): void {
    const { roleId, name, lv, vip } = this.other
    this.part('stage', Stage).showTrainer(this.other, {
      name: `Lv.${lv} ${oneLine(name)}`,
      line: `VIP ${vip || 0}`,
    })
    this._equipmentShowFunc()
    this.part('teams', Chips).show(TEAMS.map(teamName), (team) => this._teamElvesShowFunc(team + 1), 0)
    this._teamElvesShowFunc(1)
    zqx.Net.request(Proto_MAP.Friend.MsgSearchRoleReq, { roleName: String(roleId) })
  }

  private _equipmentShowFunc(): void {
    const { equip = [], equiplv = [] } = this.other
    for (const slot of SLOTS) {
      const item = equip.findLast(({ id }) => Config('item')?.[id]?.equipmenttype === slot)
      this.part(`gear${slot}`, common_item_unit).setData(
        item
          ? {
              item,
              count: pieceLevel(item),
              level: equiplv[slot - 1] ?? 0,
              showLevel: true,
              upAni: !!item.cultureAttr?.length,
            }
          : {},
      )
    }
  }

  private _teamElvesShowFunc(team: number): void {
    const { group = [], carryList, cardequip } = this.other
    const creatures = membersIn(group.find(({ index }) => index === team))
    const total = creatures.reduce((sum, { power }) => sum + power, 0)
    this.shown('txtEmpty', !creatures.length)
    this.write('txtTotal', text(TOTAL_POWER, total))
    this.list('team', check_information_elves_unit).showItem(
      creatures.map((cfg) => ({ cfg, other: carryList, equip: cardequip, all: this.other })),
    )
  }

  /** Invites the other to spar. */
  didClickBtn1(): void {
    const { roleId, lastlogout } = this.other
    const leastLevel = Number(Config('buttonsort')?.[SPARRING]?.key?.[0])
    if ((roleData().lv ?? 0) < leastLevel) return refuse(TOO_LOW)
    if (lastlogout) return refuse(OFFLINE)
    if (globals.checkType === 2) return refuse(NOT_HERE)
    if (globals.checkType !== 1) return
    if (zqx.NewStore.getData('Duel').list?.some((one) => one.roleId === roleId)) return refuse(INVITED)
    zqx.Net.request(Proto_MAP.Duel.MsgInviteReq, { otherId: roleId })
  }

  /** Asks the other to be a friend. */
  didClickBtn2(): void {
    const { roleId } = this.other
    const refusal = refusalToApply(roleId, HAS_APPLIED)
    if (refusal) return refuse(refusal)
    zqx.Net.request(Proto_MAP.Friend.MsgAddApplyReq, { roleId: [roleId] })
    tellInRed(APPLIED)
  }
}

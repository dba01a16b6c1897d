import { Sprite, SpriteState } from '#engine'
import { Pending } from '../../core/component/pending'
import { Bench, Btn, type Drop, Landscape, Piece, Pop, pressable, Txt } from '../../core/kit'
import { readJson } from '../../lib/json'
import { creatureOf, teamsOf } from '../../mgrs/code_base/creatures'
import { roleData } from '../../mgrs/code_base/role'
import { refuse, text } from '../../mgrs/code_base/say'
import { SLOTS } from '../../mgrs/code_base/teams'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { configRow } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { type Creature, candidates, Deployment, deployed, hasKin, levelOf, uidsOf } from '../formation'
import { view_base } from '../view_base'
import { type Floor, FULL, floorName, healthOf, TRIAL_TEAM, trialTeam } from './trial'
import { zodiac_battle_pop_own_unit } from './zodiac_battle_pop_own_unit'
import { zodiac_battle_pop_unit } from './zodiac_battle_pop_unit'

const WIDTH = 620

export const layout = (
  <Pop width={688} gap={10} beside={<Deployment name="drag" />}>
    <Landscape land="dusk" width={WIDTH} height={184}>
      <Txt name="txtFoePower" as="label" role="stressed" dark left={24} top={20} />
      <Txt name="txtFoeForm" as="label" dark right={24} top={20} />
      <row centerX={0} bottom={24} gap={6}>
        {SLOTS.map((at) => (
          <prefab is="zodiac_battle_pop_unit" name={`foe${at}`} />
        ))}
      </row>
    </Landscape>
    <Piece name="ndTeam" is="inset" width={WIDTH} height={176}>
      <Txt name="txtPower" as="label" left={20} top={20} />
      <row name="btnPet" right={12} top={10} height={48} gap={6} use={pressable('didClickPet')}>
        <Piece name="spPet" is="icon-pet" width={44} height={44} />
        <Txt name="txtPet" as="mapName" />
        <Piece is="arrow-right" width={44} height={44} />
      </row>
      <row centerX={0} bottom={14} gap={6}>
        {SLOTS.map((at) => (
          <prefab is="zodiac_battle_pop_own_unit" name={`slot${at}`} />
        ))}
      </row>
    </Piece>
    <Bench
      name="bench"
      cell="zodiac_battle_pop_elves_unit"
      columns={3}
      width={WIDTH}
      hint={['拖动精灵上阵或下阵', 'Drag creatures in or out', '정령을 끌어 넣거나 빼세요']}
      empty={[
        '没有其他可以出战的精灵',
        'No other creature is fit for the trial',
        '출전할 수 있는 다른 정령이 없습니다',
      ]}
    />
    <row gap={28}>
      <Btn text={['布阵', 'Formation', '진형']} width={260} click="didClickBz" />
      <Btn text={['战斗', 'Battle', '전투']} kind="gold" width={260} click="didClickBattle" />
    </row>
  </Pop>
)

const [PET_WAY, FORMATION_WAY] = [119, 175]
const PET_BUTTON = 1096
const LEAST_LEVEL = 10320
const [FOE_POWER, FOE_FORM, OWN_POWER, WITH_PET, NO_PET] = [1002608, 1002807, 1002805, 1003236, 1002806]
const [LAST_MEMBER, SAME_KIND] = [1001735, 1002191]
const NOBODY = ['请先让精灵上阵', 'Deploy a creature first', '먼저 정령을 배치하세요'] as const

/** The second element of a constant such as "[[1,20]]". */
function leastLevel(): number {
  const lists = readJson(String(configRow(LEAST_LEVEL)?.content)) as unknown[][] | undefined
  return Number(lists?.[0]?.[1]) || 0
}

/** Chooses who fights the current floor. A list that is not saved yet outlasts the server's news of the team. */
export class zodiac_battle_sys extends view_base {
  private readonly bench = this.part('bench', Bench)
  private readonly slots = SLOTS.map((at) => this.part(`slot${at}`, zodiac_battle_pop_own_unit))
  private readonly saving = new Pending(this, (how) => {
    if (how === 'answered') zqx.CodeBase.openDesignatedUI(FORMATION_WAY, { ...TRIAL_TEAM })
  })
  private floor!: Floor
  /** With those who have fallen, whose slots look empty. */
  private members: readonly number[] = []

  override initData(floor: Floor): void {
    this.floor = floor
  }

  override initWidget(): void {
    this.part('drag', Deployment).obey({
      event: 'clickZodiacElves',
      bench: this.bench,
      slots: this.slots,
      memberOn: (slot) => this.slots[slot]!.creature,
      marks: ({ uid }) => ({ health: this.health(uid) }),
      fromBench: (creature, slot, drop) => this.deploy(creature, slot, drop),
      fromSlot: (creature, onBench) => this.withdraw(creature, onBench),
    })
    this.drawFoes()
    this.show(uidsOf(trialTeam()))
    this.follow(this.drawPet)
  }

  didClickBattle(): void {
    if (this.members.length === 0) return refuse(NOBODY)
    zqx.NewStore.triggerDesignListener('clickZodiacBattle', { list: this.members })
    this.close()
  }

  didClickBz(): void {
    this.saving.ask(Proto_MAP.CardTeam.MsgReplaceCardListReq, { ...TRIAL_TEAM, uidInPos: [...this.members] })
  }

  didClickPet(): void {
    zqx.CodeBase.openDesignatedUI(PET_WAY, { type: TRIAL_TEAM.teamType, teamCount: 0 })
  }

  /** 0 to 1. */
  private health(uid = 0): number {
    return healthOf(this.floor.zodiac, uid) / FULL
  }

  private deploy(creature: Creature, slot: number, { within }: Drop): void {
    if (!within(this.part('ndTeam'))) return
    if (hasKin(this.members, creature)) refuse(SAME_KIND)
    else this.show(deployed(this.members, creature.uid, slot))
  }

  private withdraw({ uid }: Creature, onBench: boolean): void {
    if (this.members.length < 2) refuse(LAST_MEMBER)
    else if (onBench) this.show(this.members.filter((member) => member !== uid))
  }

  private show(members: readonly number[]): void {
    const level = leastLevel()
    const fit = candidates(
      'quality',
      (creature) => levelOf(creature) >= level && this.health(creature.uid) > 0,
    )
    this.members = members
    for (const [at, slot] of this.slots.entries())
      slot.initData(at, {
        creature: fit.find(({ uid }) => uid === members[at]),
        health: this.health(members[at]),
      })
    const power = members.reduce((sum, uid) => sum + (creatureOf(uid)?.power ?? 0), 0)
    this.write('txtPower', text(OWN_POWER, power))
    this.bench.show(fit.filter(({ uid }) => !members.includes(uid)))
  }

  private drawFoes(): void {
    const { cfg, zodiac } = this.floor
    const { power = 0, form, robot = [] } = zodiac.robot[cfg.id - 1] ?? {}
    const formation = Object.values(Config('embattle') ?? {}).find(({ type }) => type === form)
    this.write('txtTitle', floorName(cfg))
    this.write('txtFoePower', text(FOE_POWER, power))
    this.write(
      'txtFoeForm',
      text(FOE_FORM, zqx.CodeBase.getConfigRealStr(formation, 'name'), robot[0]?.lv ?? 0),
    )
    for (const at of SLOTS) this.part(`foe${at}`, zodiac_battle_pop_unit).initData(at, robot[at])
  }

  private drawPet(): void {
    const pet = teamsOf(TRIAL_TEAM.teamType).find(({ index }) => index === TRIAL_TEAM.index)?.pet
    const { key } = Config('buttonsort')?.[PET_BUTTON] ?? {}
    this.shown('btnPet', !!key && (roleData().lv ?? 0) >= Number(key[0] ?? 0))
    this.part('spPet', Sprite).setState(pet ? SpriteState.normal : SpriteState.grey)
    this.write('txtPet', text(pet ? WITH_PET : NO_PET))
  }
}

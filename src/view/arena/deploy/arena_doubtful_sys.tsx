import {
  Bench,
  Btn,
  type CreatureCard,
  type Drop,
  factsOf,
  Pop,
  Stage,
  Stars,
  Strip,
} from '../../../core/kit'
import { creatureOf } from '../../../mgrs/code_base/creatures'
import { refuse } from '../../../mgrs/code_base/say'
import { SLOTS } from '../../../mgrs/code_base/teams'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { type Creature, candidates, Deployment, deployed, hasKin, uidsOf } from '../../formation'
import { view_base } from '../../view_base'
import { DUEL_TEAM, MASTER_TEAM } from '../contests'
import { arena_doubtful_pop_attribute_unit } from './arena_doubtful_pop_attribute_unit'
import { arena_doubtful_pop_elves_unit } from './arena_doubtful_pop_elves_unit'
import { basicStats } from './basic_stats'

const WIDTH = 620

export const layout = (
  <Pop width={688} gap={10} beside={<Deployment name="drag" />}>
    <row gap={6}>
      <Stage name="stage" land="arena" width={344} height={290}>
        <Stars name="ndStars" size={32} centerX={0} bottom={12} />
      </Stage>
      <column gap={2}>
        {SLOTS.map((at) => (
          <prefab is="arena_doubtful_pop_attribute_unit" name={`stat${at}`} />
        ))}
      </column>
    </row>
    <Strip name="ndSlots" is="inset" gap={8} padding={14}>
      {SLOTS.map((at) => (
        <prefab is="arena_doubtful_pop_elves_unit" name={`slot${at}`} />
      ))}
    </Strip>
    <Bench
      name="bench"
      cell="arena_doubtful_pop_unit"
      columns={3}
      width={WIDTH}
      hint={['把精灵拖到上阵位', 'Drag a creature onto a slot', '정령을 칸으로 끌어 놓으세요']}
      empty={[
        '没有其他可以上阵的精灵',
        'You have no other creatures that can fight here',
        '배치할 수 있는 다른 정령이 없습니다',
      ]}
    />
    <row gap={28}>
      <Btn text={['布阵', 'Formation', '진형']} width={260} click="didClickBz" />
      <Btn text={['确定', 'Confirm', '확인']} kind="gold" width={260} click="didClickSz" />
    </row>
  </Pop>
)

interface Opening {
  /** 0 single duel, 1 master series. */
  type: 0 | 1
  oldList: readonly (Creature | undefined)[]
  title: string
  /** The series, from 0. */
  elvesType?: number
}

const [LAST_MEMBER, SAME_KIND, NOBODY] = [1001735, 1002191, 1002979]
const FORMATION_WAY = 175
const PICK_AFTER = 0.25
const SHORT_FROM = 10_000

/** Chooses the duel's creature or the team of a master series; the server hears of it when the player confirms. */
export class arena_doubtful_sys extends view_base {
  private readonly bench = this.part('bench', Bench)
  private readonly slots = SLOTS.map((at) => this.part(`slot${at}`, arena_doubtful_pop_elves_unit))
  private opening!: Opening
  /** Those on the slots. */
  private members: readonly number[] = []
  /** The one on the stage; it is also the one that a duel gets. */
  private chosen: number | undefined
  /** The one whose card is lit. */
  private marked: number | undefined

  override initData(opening: Opening): void {
    this.opening = opening
  }

  override initWidget(): void {
    const { title, oldList } = this.opening
    this.write('txtTitle', title)
    this.addStateLister(({ uid, script }) => this.look(uid, script), 'clickLookArenaElves')
    this.part('drag', Deployment).obey({
      event: 'clickArenaPopElves',
      bench: this.bench,
      slots: this.slots.map(({ head }) => head),
      memberOn: (slot) => this.slots[slot]!.creature,
      marks: ({ uid }) => ({ powered: true, lit: uid === this.marked }),
      tapped: ({ uid }, slot) => {
        if (slot === undefined) zqx.NewStore.triggerDesignListener('showSelectElves', { uid })
        else zqx.NewStore.triggerDesignListener('clickLookArenaElves', { uid, isclose: true })
      },
      fromBench: (creature, slot, drop) => this.deploy(creature, slot, drop),
      fromSlot: (creature, onBench) => onBench && this.withdraw(creature),
    })
    this.show(uidsOf(oldList).slice(0, this.isDuel ? 1 : undefined))
  }

  didClickLeftOrRightFunc(_event: unknown, step: string): void {
    if (Number(step) < 0) this.bench.clickDelFunc()
    else this.bench.clickAddFunc()
  }

  didClickBz(): void {
    zqx.CodeBase.openDesignatedUI(FORMATION_WAY, this.team)
  }

  didClickSz(): void {
    const { team, isDuel, chosen: uid, members } = this
    const { MsgReplaceCardReq, MsgReplaceCardListReq } = Proto_MAP.CardTeam
    if (isDuel && uid)
      zqx.Net.request(MsgReplaceCardReq, {
        ...team,
        uid,
        replace: true,
        taruid: this.opening.oldList[0]?.uid,
      })
    else if (members.length > 0) zqx.Net.request(MsgReplaceCardListReq, { ...team, uidInPos: [...members] })
    else return refuse(NOBODY)
    this.close()
  }

  private get isDuel(): boolean {
    return this.opening.type === 0
  }

  /** A series' index is also its element. */
  private get team() {
    const { elvesType = 0 } = this.opening
    return this.isDuel ? { teamType: DUEL_TEAM, index: 1 } : { teamType: MASTER_TEAM, index: elvesType + 1 }
  }

  private deploy(creature: Creature, slot: number, { within }: Drop): void {
    if (this.isDuel) {
      if (slot === 0) this.show([creature.uid])
    } else if (within(this.part('ndSlots'))) {
      if (hasKin(this.members, creature)) refuse(SAME_KIND)
      else this.show(deployed(this.members, creature.uid, slot))
    }
  }

  private withdraw({ uid }: Creature): void {
    if (this.members.length < 2) refuse(LAST_MEMBER)
    else this.show(this.members.filter((member) => member !== uid))
  }

  private show(members: readonly number[]): void {
    const { isDuel, team } = this
    const fits = (creature: Creature) => isDuel || !!factsOf(creature)?.card.attribute?.includes(team.index)
    const waiting = candidates('level', (creature) => !members.includes(creature.uid) && fits(creature))
    this.members = members
    this.chosen = members[0]
    this.marked = undefined
    this.bench.show(waiting)
    for (const [at, slot] of this.slots.entries())
      slot.initData(at, { creature: creatureOf(members[at]), isLock: isDuel && at > 0 })
    const [first] = waiting
    this.drawDetails(creatureOf(this.chosen) ?? first)
    if (!this.chosen && first) this.delayFunction(() => this.suggest(first), PICK_AFTER)
  }

  /** Unless the player has been quicker. */
  private suggest({ uid }: Creature): void {
    if (!this.chosen) zqx.NewStore.triggerDesignListener('showSelectElves', { uid })
  }

  private look(uid: number, tapped: CreatureCard | undefined): void {
    this.chosen = uid
    this.marked = tapped && uid
    for (const card of this.bench.cards) card.light(card === tapped)
    this.drawDetails(creatureOf(uid))
  }

  private drawDetails(creature: Creature | undefined): void {
    const power = creature && zqx.CodeBase.formatNumToBig(creature.power, 0, SHORT_FROM)
    this.part('stage', Stage).show(creature, { power, stars: 0 })
    this.part('ndStars', Stars).show(factsOf(creature)?.stars ?? 0)
    for (const [at, stat] of basicStats(creature).entries())
      this.part(`stat${at}`, arena_doubtful_pop_attribute_unit).show(stat)
  }
}

import { Banner, Btn, Buttons, List, Pop, TimeLeft } from '../../../core/kit'
import { creatureOf, Growth, growthOf } from '../../../mgrs/code_base/creatures'
import { refuse } from '../../../mgrs/code_base/say'
import { cityData, isSeasonOver, SEASON_OVER } from '../../../mgrs/code_base/underground'
import { type BaseType, type Dungeons, Proto_MAP } from '../../../protocol'
import { kindsMet, PARTY, TaskStatus } from '../../../rules/treasure_hunt'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { supplies, TreasureGauge } from '../treasure_gauge'
import { Way } from '../ways'
import { bestParty } from './party'
import { showTaskTime } from './task_time'
import { undergroundCity_condition_unit } from './undergroundCity_condition_unit'
import { Pick } from './undergroundCity_elvesSelect_pop'
import { undergroundCity_taskDescribe_unit } from './undergroundCity_taskDescribe_unit'

const [TIME, UNMET, TOO_DEAR, NOBODY] = [1002875, 1002933, 1002934, 1002935]
const SLOTS = Array.from({ length: PARTY }, (_, slot) => slot)

export const layout = (
  <Pop gap={16}>
    <TreasureGauge />
    <Banner wash="stone" rays={false} width={552} height={250}>
      <row y={24} gap={28}>
        {SLOTS.map((slot) => (
          <prefab is="undergroundCity_taskDescribe_unit" name={`slot${slot}`} />
        ))}
      </row>
      <TimeLeft name="time" centerX={0} bottom={22} />
    </Banner>
    <List
      name="conditions"
      cell="undergroundCity_condition_unit"
      width={552}
      height={68}
      maxLength={372}
      gap={8}
    />
    <Buttons>
      <Btn text={['一键上阵', 'Auto-fill', '자동 편성']} click="didCliclOne" />
      <Btn text={['出发', 'Send out', '출발']} kind="gold" click="didClickOut" />
    </Buttons>
  </Pop>
)

const busyUids = () => cityData().task?.flatMap(({ uidList }) => uidList) ?? []

/** One task of the treasure hunt, and the party that is to go on it. */
export class undergroundCity_taskDescribe_pop extends view_base {
  private task!: Dungeons.HuntTask
  /** Uids by slot, in the order in which they were chosen. */
  private choice = new Map<number, number>()

  override initData({ task }: { task: Dungeons.HuntTask }): void {
    this.task = task
  }

  override initWidget(): void {
    const { hardStatus, uidList } = this.task
    this.write('txtTitle', zqx.CodeBase.getConfigRealStr(Config('dungeontask')?.[hardStatus], 'taskname'))
    showTaskTime(this.part('time', TimeLeft), this.task, TIME)
    this.choose(uidList.filter(creatureOf))
    this.addStateLister(({ index, info, btnState }) => {
      if (btnState === Pick.remove) this.choice.delete(index)
      else this.choice.set(index, info.cfg.uid)
      this.draw()
    }, 'elves_update')
  }

  didClickItem(uid: number | undefined, index: number): void {
    if (!this.isOpen) return
    const uidList = [...this.party, ...busyUids()].filter((other) => other !== uid)
    zqx.CodeBase.openDesignatedUI(Way.picker, { uid, index, uidList, isStart: this.choice.size > 0 })
  }

  didCliclOne(): void {
    if (!this.isOpen) return
    const busy = busyUids()
    const free = (zqx.NewStore.getData('bagInfo').cardBag ?? []).filter(({ uid }) => !busy.includes(uid))
    const party = bestParty(
      this.task.condition.map(({ id }) => id),
      free.map((creature) => ({
        uid: creature.uid,
        kinds: this._boolAttr(creature),
        quality: Config('item')?.[creature.id]?.quality ?? 0,
        level: growthOf(creature, Growth.LEVEL).value || 1,
        species: creature.id,
      })),
    )
    if (party.length > 0) this.choose(party)
    else if (this.choice.size === 0) refuse(NOBODY)
  }

  didClickOut(): void {
    const { id, spend, condition } = this.task
    if (!this.isOpen) return
    if (isSeasonOver()) return refuse(SEASON_OVER)
    if (supplies() < spend) return refuse(TOO_DEAR)
    if (this.metKinds.size < condition.length) return refuse(UNMET)
    if (this.choice.size === 0) return refuse(NOBODY)
    zqx.Net.request(Proto_MAP.Dungeons.MsgAcceptTaskReq, { id, uid: this.party })
    this.close()
  }

  private get isOpen(): boolean {
    return this.task.status === TaskStatus.open
  }

  private get party(): number[] {
    return [...this.choice.values()]
  }

  private get metKinds(): Set<number> {
    return new Set(this.party.flatMap((uid) => this._boolAttr(creatureOf(uid))))
  }

  private _boolAttr(creature: BaseType.CardInfo | undefined): number[] {
    return creature ? kindsMet(this.task.condition, creature, Config('card')?.[creature.id]?.attribute) : []
  }

  private choose(uids: readonly number[]): void {
    this.choice = new Map(uids.slice(0, PARTY).entries())
    this.draw()
  }

  private draw(): void {
    for (const slot of SLOTS) {
      const uid = this.choice.get(slot)
      this.part(`slot${slot}`, undergroundCity_taskDescribe_unit).setData(creatureOf(uid ?? 0), () =>
        this.didClickItem(uid, slot),
      )
    }
    const { metKinds } = this
    const rows = this.task.condition.map((condition) => ({ condition, met: metKinds.has(condition.id) }))
    this.shown('conditions', rows.length > 0)
    this.list('conditions', undergroundCity_condition_unit).showItem(rows)
  }
}

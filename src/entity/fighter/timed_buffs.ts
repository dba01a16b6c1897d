import type { EffectKind, EffectRow } from '../../tables/rows/effect'

export interface Buff {
  bufferId: number
  config: EffectRow
  /** Seconds left; one of the lasting kinds that began with 0 never ends. */
  surplusTime: number
  haveNum: number
  periodTime: number
  periodTimeCD: number
  /** Who has given it. */
  buffBeAddObj: unknown
  /** What a shield can take. */
  buffHp: number
}

export const LASTING: readonly EffectKind[] = ['ATTR_FACTOR', 'POISON', 'REDUCE_SPEED', 'WEAK', 'PO_FANG']
const ONCE: readonly EffectKind[] = ['DIZZY', 'CURE']
const COUNTED = -1

/** In whole milliseconds, so that five ticks make a second. */
const less = (seconds: number, tick: number) => Math.round((seconds - tick) * 1000) / 1000

/** The buffs of one fighter: how they stack, give way to each other and run out. */
export class TimedBuffs {
  /** By their ids; no list is empty. */
  readonly _attrBuffers = new Map<number, Buff[]>()

  /** The first instance of each buff. */
  get firsts(): Buff[] {
    return [...this._attrBuffers.values()].flatMap((instances) => instances.slice(0, 1))
  }

  /** False when it is refused. */
  add(config: EffectRow, seconds: number, source: unknown): boolean {
    const { id, mergeTime = 0, periodicTime = 0, duration = 0 } = config
    const buff: Buff = {
      bufferId: id,
      config,
      surplusTime: seconds,
      haveNum: 1,
      periodTime: periodicTime,
      periodTimeCD: periodicTime,
      buffBeAddObj: source,
      buffHp: config.shieldParam?.hp ?? 0,
    }
    const instances = this._attrBuffers.get(id) ?? []
    const [first] = instances
    if (!first) {
      if (this.isOutranked(config)) return false
      for (const { bufferId } of this.rivalsOf(config)) this.remove(bufferId)
      this._attrBuffers.set(id, [buff])
    } else if (this.isFull(config)) return false
    else if (mergeTime > 0) instances.push(buff)
    else if (mergeTime === COUNTED) first.haveNum += 1
    else first.surplusTime = duration
    return true
  }

  /** One instance, or all. */
  remove(id: number, index?: number): void {
    const instances = this._attrBuffers.get(id) ?? []
    if (index !== undefined) instances.splice(index, 1)
    if (index === undefined || !instances.length) this._attrBuffers.delete(id)
  }

  /** It has as many instances as it may. */
  isFull({ id, mergeTime = 0 }: EffectRow): boolean {
    return mergeTime > 0 && (this._attrBuffers.get(id)?.length ?? 0) >= mergeTime
  }

  isOutranked(row: EffectRow): boolean {
    return this.rivalsOf(row).some(({ config }) => (config.priority ?? 0) >= (row.priority ?? 0))
  }

  private rivalsOf({ id, group, mergeTime }: EffectRow): Buff[] {
    if (!group || mergeTime === COUNTED) return []
    return this.firsts.filter(({ config }) => config.group === group && config.id !== id)
  }

  tick(seconds: number, act: (buff: Buff) => void): void {
    for (const buff of [...this._attrBuffers.values()].flat()) {
      const place = () => this._attrBuffers.get(buff.bufferId)?.indexOf(buff) ?? -1
      // What one does may take others away.
      if (place() < 0) continue
      const over = this.pass(buff, seconds, act)
      if (over && place() >= 0) this.remove(buff.bufferId, place())
    }
  }

  /** True when it has run out. */
  private pass(buff: Buff, seconds: number, act: (buff: Buff) => void): boolean {
    const kind = buff.config.defType
    const lasting = LASTING.includes(kind)
    if (!lasting) act(buff)
    else if (buff.periodTime) {
      buff.periodTimeCD = less(buff.periodTimeCD, seconds)
      if (buff.periodTimeCD <= 0) {
        buff.periodTimeCD = buff.periodTime
        act(buff)
      }
    }
    if (ONCE.includes(kind)) return true
    if (lasting && buff.surplusTime <= 0) return false
    buff.surplusTime = less(buff.surplusTime, seconds)
    return buff.surplusTime <= 0
  }
}

import { Attr, attrOf, BOSS, FOE, OWN, opposite, type UnitRecord } from '../../entity/monster/battle_scene'
import { showOf } from '../../entity/monster/shows'
import { isMe } from '../../mgrs/code_base/role'
import type { Battle } from '../../protocol'
import { Config } from '../../tables'
import type { SkillRow } from '../../tables/rows/skill'
import { groundHere } from '../common/battle_ground'
import { BattleType } from './battle_types'
import { BANNER_ANIMATIONS } from './skill_banner'

const HALL = 1012

/** One battle as its view sees it: from the player's side, with records that change as it is played. */
export class Bout {
  /** The player's side as the server counts: 2 when another attacks. */
  readonly _mySide: number
  readonly _allMonster: UnitRecord[]
  /** The rounds that wait for the start of play. */
  readonly _beginAllAct: Battle.ActionData[]

  constructor(readonly _battleInfo: Battle.MsgBattleDataUpdate) {
    const { attacker, info, type, action } = _battleInfo
    const exchanged = !!attacker && !isMe(attacker)
    const boss =
      type !== BattleType.crossServerBoss &&
      info.units.find((unit) => unit.robType === BOSS && attrOf(unit, Attr.hp) > 0)
    this._mySide = exchanged ? FOE : OWN
    this._beginAllAct = [...action]
    this._allMonster = info.units.map((unit, index) => ({
      ...unit,
      attr: [...unit.attr],
      uid: index + 1,
      realSide: unit.side === this._mySide ? OWN : FOE,
      isBoss: unit === boss,
    }))
  }

  /** The last record stands in for one that is missing. */
  _getCardInfoByUID(uid: number): UnitRecord | undefined {
    return this._allMonster[uid - 1] ?? this._allMonster.at(-1)
  }

  /** The server tells of this battle, and has played further than the turn that is open. */
  isBehind({ type, nextUnit, info: { units } }: Battle.MsgBattleDataUpdate, open: number): boolean {
    const records = this._allMonster
    if (type !== this._battleInfo.type || units.length !== records.length) return false
    return (
      nextUnit !== open || units.some((unit, at) => attrOf(unit, Attr.hp) !== attrOf(records[at]!, Attr.hp))
    )
  }

  /** The player's, and the other's. */
  get formations(): [number | undefined, number | undefined] {
    const { form } = this._battleInfo.info
    return [form[this._mySide - 1], form[opposite(this._mySide) - 1]]
  }

  get pets(): [Battle.PetData | undefined, Battle.PetData | undefined] {
    const petOf = (side: number) => this._battleInfo.info.pet.find((pet) => pet.side === side)
    return [petOf(this._mySide), petOf(opposite(this._mySide))]
  }

  /** The health of all defenders together, and the most they can have. */
  get defendersHealth(): [hp: number, most: number] {
    const defenders = this._allMonster.filter(({ side }) => side === FOE)
    const sum = (id: number) => defenders.reduce((all, record) => all + attrOf(record, id), 0)
    return [sum(Attr.hp), sum(Attr.maxHp)]
  }

  get ground(): string | number | undefined {
    const { type } = this._battleInfo
    if (type === BattleType.guardian || type === BattleType.guildHall) return HALL
    return groundHere()
  }

  private get skills(): SkillRow[] {
    return this._allMonster.flatMap(({ skill }) => skill.flatMap(({ id }) => Config('skill')?.[id] ?? []))
  }

  /** The sounds of its units' skills. */
  get sounds(): Set<number> {
    return new Set(this.skills.flatMap(({ music }) => music?.[0] ?? []))
  }

  /** The animations that the skills of its units may need. */
  get animations(): Set<number> {
    return new Set(
      this.skills.flatMap(({ effect1, effect2, effect3, effect4, skilltype }) => [
        ...[effect1, effect2, effect3, effect4].flatMap((id) => showOf(id)?.animpath ?? []),
        ...(skilltype === 1 || skilltype === 2 ? BANNER_ANIMATIONS[skilltype] : []),
      ]),
    )
  }
}

import type { EffectRow } from '../../tables/rows/effect'

export type SceneType = 'TU_YANG' | 'ZHONG_LI' | 'ZHU_CHENG' | (string & {})

/** What a fighter needs of the mode that it fights in. What is not set does nothing, or gives 0. */
export interface FighterHooks {
  /** The ids of the attributes, by their names. */
  ParAtt?: Record<string, number>
  /** In these scenes permanent buffs and those of bosses do nothing. */
  NotReliveSceneType?: readonly SceneType[]
  sceneType?(): SceneType
  sceneGroup?(): number
  isFight?(): boolean
  /** What the scenes of the types `TU_YANG` and `ZHONG_LI` add to an attribute. */
  getTuyangAttriInfo?(attribute: number, objType: number): number
  getZhongLiHp?(attribute: number, objType: number): number
  /** A skill's attack bonus, a number or a range "a-b", and the rate of its passive effect. */
  getDesignSkillAddConf?(skillId: number): { attack?: number | string; rate?: number } | undefined
  /** Damage below 0 heals. */
  sufferAttack?(damage: number, source?: unknown): void
  addSpecialEffect?(row: EffectRow): void
  /** Stuns. */
  swim?(seconds: number): void
}

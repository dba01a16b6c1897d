import { type Component, Node } from '#engine'
import type { entity_boss } from '../entity/entity_boss'
import type { entity_cityPlayer } from '../entity/entity_cityPlayer'
import type { entity_daoguanbuild } from '../entity/entity_daoguanbuild'
import type { entity_follow, FollowData } from '../entity/entity_follow'
import type { entity_homebuild } from '../entity/entity_homebuild'
import type { entity_mapevent } from '../entity/entity_mapevent'
import type { entity_monster } from '../entity/entity_monster'
import type { entity_newPlayer } from '../entity/entity_newPlayer'
import type { entity_npc } from '../entity/entity_npc'
import type { entity_singleboss } from '../entity/entity_singleboss'
import type { entity_singlebox } from '../entity/entity_singlebox'
import type { entity_singlelitboss } from '../entity/entity_singlelitboss'
import type { entity_static_player } from '../entity/entity_static_player'
import type { entity_static_zelmoraNest } from '../entity/entity_static_zelmoraNest'
import type { entity_tp, PortalRow } from '../entity/entity_tp'
import type { Champion, undergroundCity_npc_unit } from '../entity/undergroundCity_npc_unit'
import type { LayoutName, ViewOf } from '../layouts/names'
import type { PlacedVein } from '../map/mine_veins'
import type { AllianceSweep, Island, Scene } from '../protocol'
import type { Cell } from '../tables/columns'
import type { GuildAreaRow } from '../tables/rows/alliancearea'
import type { PlotRow } from '../tables/rows/buildposition'
import type { DungeonFloorRow } from '../tables/rows/dungeonpass'
import type { NestRow } from '../tables/rows/nest'
import type { GymRow } from '../tables/rows/pavilion'
import type { Placed } from '../tables/rows/singleInstance'
import type { CaveFloorRow } from '../tables/rows/spelunk'
import type { IslandDoor } from '../tables/rows/varrowenmap'
import type { battle_character_unit } from '../view/battle/battle_character_unit'
import type { battle_skillname_unit } from '../view/battle/battle_skillname_unit'
import type { lay_sprite_unit } from '../view/battle/lay_sprite_unit'
import type { cave_challenge_monster_unit } from '../view/cave/cave_challenge_monster_unit'
import type { cave_challengeAni_unit } from '../view/cave/cave_challengeAni_unit'
import type { guildGuardian_bossMod_unit } from '../view/guild/guardian/guildGuardian_bossMod_unit'
import type { guildGuardian_mouse_unit } from '../view/guild/guardian/guildGuardian_mouse_unit'
import type { guildCopy_entrance_unit } from '../view/guild_wilds/guildCopy_entrance_unit'
import type { daoguan_npc } from '../view/gym/daoguan_npc'
import type { beastIsland_monster_unit } from '../view/islands/beasts/beastIsland_monster_unit'
import type { beastIsland_singlelitboss_unit } from '../view/islands/beasts/beastIsland_singlelitboss_unit'
import type { varrowenIsland_nextDoor_unit } from '../view/islands/varrowen/varrowenIsland_nextDoor_unit'
import type { varrowenIslands_boss_unit } from '../view/islands/varrowen/varrowenIslands_boss_unit'
import type { varrowenIslands_box_unit } from '../view/islands/varrowen/varrowenIslands_box_unit'
import type { varrowenIslands_litboss_unit } from '../view/islands/varrowen/varrowenIslands_litboss_unit'
import type { common_challengeAni_unit } from '../view/mine/common_challengeAni_unit'
import type { VeinPortal } from '../view/mine/vein_portal'
import type { secret_land_unit } from '../view/secret/secret_land_unit'
import type { undergroundCity_monster_unit } from '../view/underground/undergroundCity_monster_unit'
import type { undergroundCity_portalAni_unit } from '../view/underground/undergroundCity_portalAni_unit'
import { zqx } from '../zqx'
import type { PlacedPoint } from './code_base/islands'
import type { Plot } from './code_base/secret_land'

declare module '../zqx' {
  interface Managers {
    EntityMgr: EntityMgr
  }
}

declare module '#engine' {
  interface NodeFields {
    /** What kind of entity stands on the node. */
    eid?: string
  }
}

type Made<T extends Component = Component> = (entity: T, node: Node) => void

/** Builds entities out of their layouts, a new node for each. What can't be loaded never calls back. */
export class BaseEntityMgr {
  /** The component of that name, or the one that is named like the layout. */
  getJs(node: Node, layout: string, component?: string): Component | null {
    if (!component) return node.getComponent(layout)
    return node.getComponent(component) ?? node.addComponent(component)
  }

  /** Without a layout the node is empty but for the component. */
  getEntity(
    kind: string,
    layout: LayoutName | undefined,
    component: string | undefined,
    made: Made,
    failed?: () => void,
  ): void {
    const finish = (node: Node) => {
      node.eid = kind
      const entity = this.getJs(node, layout ?? kind, component)
      if (entity) return made(entity, node)
      console.error(`${layout} has no component "${component ?? layout}"`)
      node.destroy()
      failed?.()
    }
    if (!layout) return finish(new Node(kind))
    zqx.ResMgr.loadPref(layout, (error, node) => {
      if (node) return finish(node)
      console.error(`The entity ${layout} could not be loaded`, error)
      failed?.()
    })
  }
}

/** Makes everything that stands or walks on maps, in battles and in views. */
export class EntityMgr extends BaseEntityMgr {
  // Trainers and creatures

  createNewPlayer(made: Made<entity_newPlayer>): void {
    this.make('Player', 'entity_newPlayer', made)
  }
  createNewCityPlayer(made: Made<entity_cityPlayer>): void {
    this.make('SPlayer', 'entity_cityPlayer', made)
  }
  createOtherPlayer(made: Made<entity_cityPlayer>): void {
    this.make('SPlayer', 'entity_cityPlayer', made)
  }
  createFollowZuvo(data: FollowData, made: Made<entity_follow>): void {
    this.make('follow', 'entity_follow', made, (follower) => follower.setData(data))
  }

  /** The figure of a row of the table `image`, for views; `isCard` when it is a creature. */
  createRolePlayerById(
    imageId: number | string,
    animate: boolean,
    made?: Made<entity_static_player> | null,
    isCard?: boolean,
    direction?: number,
    isBlack?: boolean,
  ): void {
    this.make<entity_static_player>('StateP', 'entity_static_player', made, (figure) =>
      figure.setRoleImage(imageId, animate, isCard, undefined, direction, isBlack),
    )
  }
  /** The same for a trainer's model folder. */
  createRolePlayerByPath(model: string, animate: boolean, made?: Made<entity_static_player>): void {
    this.make<entity_static_player>('StateP', 'entity_static_player', made, (figure) =>
      figure.setRolePath(model, animate),
    )
  }

  // What stands on maps

  createNPC(npcId: number, made: Made<entity_npc>): void {
    this.make('NPC', 'entity_npc', made, (npc) => npc.initNPC(npcId))
  }
  createMapEvent(event: Scene.MapEvent, made: Made<entity_mapevent>): void {
    this.make('mapEvent', 'entity_mapevent', made, (figure) => figure.setData(event))
  }
  createSingleTpAnim(row: PortalRow, made: Made<entity_tp>): void {
    this.make('tpAnim', 'entity_tp', made, (portal) => portal.setData(row))
  }

  /** Any layout with its own class; `failed` comes in place of one that can't be loaded. */
  createUnitEntity<Name extends LayoutName>(
    layout: Name,
    made: Made<ViewOf<Name> & Component>,
    failed?: () => void,
  ): void {
    this.make('Unit', layout, made, undefined, failed)
  }

  // Battles

  /** `failed` comes in place of a unit that can't be loaded. */
  createMonster(made: Made<entity_monster>, failed?: () => void): void {
    this.make('monster', 'entity_monster', made, undefined, failed)
  }
  createSkill(skillId: number, made: Made<battle_skillname_unit>): void {
    this.make('skill', 'battle_skillname_unit', made, (plate) => plate.initSkill(skillId))
  }
  createCharacter(traitId: number, made: Made<battle_character_unit>): void {
    this.make('character', 'battle_character_unit', made, (label) => label.initCharacter(traitId))
  }
  createNumberRow(made: Made<lay_sprite_unit>): void {
    this.make('number', 'lay_sprite_unit', made)
  }

  // Figures of maps and modes

  createMainBoss(made: Made<entity_boss>): void {
    this.make('mainBoss', 'entity_boss', made)
  }
  createZelmoraNest(row: NestRow, made: Made<entity_static_zelmoraNest>): void {
    this.make('ZelmoraNest', 'entity_static_zelmoraNest', made, (nest) => nest.setZelmoraNest(row))
  }
  createHomeBuild(plot: PlotRow, made: Made<entity_homebuild>): void {
    this.make('homeBuild', 'entity_homebuild', made, (building) => building.setData(plot))
  }

  createSingleBoss(row: Placed, index: number, made: Made<entity_singleboss>): void {
    this.make('singleBoss', 'entity_singleboss', made, (boss) => boss.setData(row, index))
  }
  createSingleLit(row: Placed, index: number, made: Made<entity_singlelitboss>): void {
    this.make('singleLitBoss', 'entity_singlelitboss', made, (mark) => mark.setData(row, index))
  }
  createSingleBox(row: Placed, index: number, isKey: boolean, made: Made<entity_singlebox>): void {
    this.make('singleBox', 'entity_singlebox', made, (box) => box.setData(row, index, isKey))
  }

  createDaoguanBuild(row: GymRow, index: number, made: Made<entity_daoguanbuild>): void {
    this.make('daoguanbuild', 'entity_daoguanbuild', made, (building) => building.setData(row, index))
  }
  createDaoguanNpc(row: { id: number }, index: number, made: Made<daoguan_npc>): void {
    this.make('daoguanNpc', 'daoguan_npc', made, (trainer) => trainer.setData(row.id, index))
  }

  createCaveMonster(floor: CaveFloorRow, pass: boolean, made: Made<cave_challenge_monster_unit>): void {
    this.make('caveChallenge', 'cave_challenge_monster_unit', made, (guardian) =>
      guardian.setMonster(floor, pass),
    )
  }
  createCavePortal(door: CaveFloorRow['door'], made: Made<cave_challengeAni_unit>): void {
    this.make('caveChallenge', 'cave_challengeAni_unit', made, (portal) => portal.addAni(door))
  }

  createUnderCityRole(champion: Champion, cell: Cell, made: Made<undergroundCity_npc_unit>): void {
    this.make('undergroundCity', 'undergroundCity_npc_unit', made, (statue) => statue.setData(champion, cell))
  }
  createUnderCityMonster(floor: DungeonFloorRow, made: Made<undergroundCity_monster_unit>): void {
    this.make('undergroundCity', 'undergroundCity_monster_unit', made, (monster) =>
      monster.createMonster(floor),
    )
  }
  createUnderCityPortal(door: Cell, made: Made<undergroundCity_portalAni_unit>): void {
    this.make('undergroundCity', 'undergroundCity_portalAni_unit', made, (portal) => portal.addAni(door))
  }

  createAdvLand(plot: Plot, made: Made<secret_land_unit>): void {
    this.make('secretUnit', 'secret_land_unit', made, (cell) => cell.setData(plot))
  }

  createMinePortal(vein: PlacedVein, made: Made<VeinPortal>): void {
    this.make('mine', 'mine_sceneMap_portal_item_unit', made, (portal) => portal.setMonster(vein))
  }
  createLittleMinePortal(vein: PlacedVein, made: Made<VeinPortal>): void {
    this.make('mine', 'mine_sceneMap_portal_little_item_unit', made, (portal) => portal.setMonster(vein))
  }
  createLittleMapMinePortal(vein: PlacedVein, made: Made<VeinPortal>): void {
    this.make('mine', 'mine_sceneMap_portal_littleMap_item_unit', made, (portal) => portal.setMonster(vein))
  }
  /** The exit of a mine. */
  createCommonChallengePortal(cell: Cell, made: Made<common_challengeAni_unit>): void {
    this.make('commonChallenge', 'common_challengeAni_unit', made, (portal) => portal.addAni(cell, 1))
  }

  createIslandMonster(beast: Island.BeastData, islandId: number, made: Made<beastIsland_monster_unit>): void {
    this.make('island', 'beastIsland_monster_unit', made, (unit) => unit.setMonster(beast, islandId))
  }
  createIslanSinglelitboss(
    beast: Island.BeastData,
    islandId: number,
    made: Made<beastIsland_singlelitboss_unit>,
  ): void {
    this.make('island', 'beastIsland_singlelitboss_unit', made, (mark) => mark.setMonster(beast, islandId))
  }
  createVarroweIslandBoss(placed: PlacedPoint, made: Made<varrowenIslands_boss_unit>): void {
    this.make('varroweIslandBoss', 'varrowenIslands_boss_unit', made, (boss) => boss.setData(placed))
  }
  createVarroweIslandBox(placed: PlacedPoint, made: Made<varrowenIslands_box_unit>): void {
    this.make('varroweIslandBox', 'varrowenIslands_box_unit', made, (box) => box.setData(placed))
  }
  createVarroweIslandDoor(door: IslandDoor, made: Made<varrowenIsland_nextDoor_unit>): void {
    this.make('varroweIslandDoor', 'varrowenIsland_nextDoor_unit', made, (portal) => portal.addDoor(door))
  }
  createVarroweIslandlitboss(placed: PlacedPoint, made: Made<varrowenIslands_litboss_unit>): void {
    this.make('varroweLitboss', 'varrowenIslands_litboss_unit', made, (mark) => mark.setData(placed))
  }

  createGuildCopyEntrance(area: GuildAreaRow, made: Made<guildCopy_entrance_unit>): void {
    this.make('guilsCopy', 'guildCopy_entrance_unit', made, (entrance) => entrance.setData(area))
  }
  createGuildMouse(mole: AllianceSweep.MurnikData, cell: Cell, made: Made<guildGuardian_mouse_unit>): void {
    this.make('guildGuardian', 'guildGuardian_mouse_unit', made, (unit) => unit.setData(mole, cell))
  }
  createGuildBoss(cell: Cell, made: Made<guildGuardian_bossMod_unit>): void {
    this.make('guildGuardian', 'guildGuardian_bossMod_unit', made, (boss) => boss.setData(cell))
  }

  private make<T extends Component>(
    kind: string,
    layout: LayoutName,
    made?: Made<T> | null,
    setUp?: (entity: T) => void,
    failed?: () => void,
  ): void {
    const arrived: Made = (entity, node) => {
      setUp?.(entity as T)
      made?.(entity as T, node)
    }
    this.getEntity(kind, layout, undefined, arrived, failed)
  }
}

/** The kinds of scenes, by their groups in the table `map`. */
export const SceneKind = {
  field: 101,
  city: 201,
  cave: 701,
  trail: 111,
  guildCamp: 301,
  mine: 401,
  undercity: 1001,
  gymStreet: 1301,
  gymHall: 1401,
  beastIsland: 501,
  guildWilds: 302,
  secretLand: 901,
  homeland: 161,
  nursery: 171,
  lanternIsle: 151,
} as const

/** Scene group to its map class. */
export const SceneJs: Record<number, string> = {
  [SceneKind.field]: 'ye_wai',
  [SceneKind.city]: 'main_city',
  [SceneKind.cave]: 'cave_challage',
  [SceneKind.trail]: 'map_single',
  [SceneKind.guildCamp]: 'guild_map',
  [SceneKind.mine]: 'mine_map',
  [SceneKind.undercity]: 'undergroundCity',
  [SceneKind.gymStreet]: 'map_daoguan',
  [SceneKind.gymHall]: 'map_daoguanin',
  [SceneKind.beastIsland]: 'map_island',
  [SceneKind.guildWilds]: 'guildCopy_map',
  [SceneKind.secretLand]: 'map_secret',
  [SceneKind.homeland]: 'map_home',
  [SceneKind.nursery]: 'map_egg',
  [SceneKind.lanternIsle]: 'map_varrowenIsland',
}

/** Scene group to its mini-map class. */
export const LitSceneJs: Record<number, string> = {
  [SceneKind.trail]: 'map_litsingle',
  [SceneKind.mine]: 'mine_litmap',
  [SceneKind.beastIsland]: 'map _island_litMap',
  [SceneKind.lanternIsle]: 'varrowenIsland_litMap',
}

/** What the main screen hides in a scene group, and the way that opens on entering. */
export interface SceneLook {
  hideTop?: boolean
  hideBot?: boolean
  hideBtn?: boolean
  hideWea?: boolean
  openUI?: number
  /** Nothing else opens that view, so it stays when all views close. */
  keepUI?: boolean
}

export const SceneView: Record<number, SceneLook> = {
  [SceneKind.cave]: { hideTop: true, hideBot: true, hideBtn: true, openUI: 116 },
  [SceneKind.trail]: { hideTop: true, hideBot: true, hideBtn: true, openUI: 139 },
  [SceneKind.guildCamp]: { openUI: 141, keepUI: true },
  [SceneKind.mine]: { hideTop: true, hideBtn: true, openUI: 151, keepUI: true },
  [SceneKind.undercity]: { hideTop: true, hideBot: true, hideBtn: true, openUI: 135 },
  [SceneKind.gymStreet]: { hideTop: true, hideBot: true, hideBtn: true, openUI: 152 },
  [SceneKind.gymHall]: { hideTop: true, hideBot: true, hideBtn: true, openUI: 153 },
  [SceneKind.beastIsland]: { hideTop: true, hideBot: true, hideBtn: true, hideWea: true, openUI: 163 },
  [SceneKind.guildWilds]: { hideTop: true, hideBot: true, hideBtn: true, hideWea: true, openUI: 202 },
  [SceneKind.secretLand]: { hideTop: true, hideBot: true, hideBtn: true, openUI: 201 },
  [SceneKind.homeland]: { hideTop: true, hideBtn: true, openUI: 208, keepUI: true },
  [SceneKind.nursery]: { hideTop: true, hideBtn: true, hideWea: true, openUI: 209, keepUI: true },
  [SceneKind.lanternIsle]: { hideTop: true, hideBot: true, hideBtn: true, hideWea: true, openUI: 255 },
}

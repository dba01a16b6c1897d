/** Scene group to its map class. */
export const SceneJs: Record<number, string> = {
  101: 'ye_wai',
  201: 'main_city',
  701: 'cave_challage',
  111: 'map_single',
  301: 'guild_map',
  401: 'mine_map',
  1001: 'undergroundCity',
  1301: 'map_daoguan',
  1401: 'map_daoguanin',
  501: 'map_island',
  302: 'guildCopy_map',
  901: 'map_secret',
  161: 'map_home',
  171: 'map_egg',
  151: 'map_varrowenIsland',
}

/** Scene group to its mini-map class. */
export const LitSceneJs: Record<number, string> = {
  111: 'map_litsingle',
  401: 'mine_litmap',
  501: 'map _island_litMap',
  151: 'varrowenIsland_litMap',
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
  701: { hideTop: true, hideBot: true, hideBtn: true, openUI: 116 },
  111: { hideTop: true, hideBot: true, hideBtn: true, openUI: 139 },
  301: { openUI: 141, keepUI: true },
  401: { hideTop: true, hideBtn: true, openUI: 151, keepUI: true },
  1001: { hideTop: true, hideBot: true, hideBtn: true, openUI: 135 },
  1301: { hideTop: true, hideBot: true, hideBtn: true, openUI: 152 },
  1401: { hideTop: true, hideBot: true, hideBtn: true, openUI: 153 },
  501: { hideTop: true, hideBot: true, hideBtn: true, hideWea: true, openUI: 163 },
  302: { hideTop: true, hideBot: true, hideBtn: true, hideWea: true, openUI: 202 },
  901: { hideTop: true, hideBot: true, hideBtn: true, openUI: 201 },
  161: { hideTop: true, hideBtn: true, openUI: 208, keepUI: true },
  171: { hideTop: true, hideBtn: true, hideWea: true, openUI: 209, keepUI: true },
  151: { hideTop: true, hideBot: true, hideBtn: true, hideWea: true, openUI: 255 },
}

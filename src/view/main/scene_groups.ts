/*
 * Reads a map's group from the map table, undefined when the table or the row is missing.
 */
import { Config } from '../../tables'

export const FIELD_MAPS = 101
export const MAIN_CITY = 201
export const GUILD_MAP = 301

export const groupOf = (mapId: number) => Config('map')?.[mapId]?.group

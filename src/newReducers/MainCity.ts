import { buildings } from './main_city/buildings'
import { halls } from './main_city/halls'
import { workshops } from './main_city/workshops'

export const reducer = { ...buildings, ...workshops, ...halls }

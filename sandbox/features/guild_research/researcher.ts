/*
 * Places the researcher in the guild camp, with her look, line and the way she leads to, and adds
 * the buttons for fossils and the stone plate, with levels 24 and 26 as their conditions.
 */
import { campPlaces } from '../../art/world/camp'
import type { Tables } from '../../tables'
import { CAMP } from '../guild/camp'
import { button, level, NOWHERE } from '../main/button'
import type { People } from '../map/npcs'

export const RESEARCHER = 1211801

export const people: People = {
  [RESEARCHER]: {
    scene: CAMP,
    name: ['研究员艾达', 'Professor Ada', '연구원 에이다'],
    figure: 'f26',
    at: campPlaces.folk.researcher,
    line: ['挖到什么好东西了吗？', 'Dug up anything interesting?', '흥미로운 걸 발굴했나요?'],
    way: 220,
  },
}

export const tables: Tables = {
  buttonsort: {
    1148: button(NOWHERE, 1148, 'fossil', ['化石', 'Fossils', '화석'], level(24)),
    1152: button(NOWHERE, 1152, 'rune', ['石板', 'Stone plate', '석판'], level(26), 262),
  },
}

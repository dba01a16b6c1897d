import { SceneView, TaskViewNum } from '../../src/global'

const HOSTS = ['common_uibase_sys', 'common_actlist_base']
/** Their openers hand them a team. */
const WITH_TEAM = ['daoguan_arrangement_sys', 'zodiac_arrangement_sys']

/** They belong to a map. */
const ofScenes = new Set(Object.values(SceneView).map(({ openUI }) => openUI))

/** The ways that a function button or a tab leads to, so that they open without data. */
export const screens = () =>
  Object.entries(TaskViewNum)
    .filter(([way]) => !ofScenes.has(Number(way)))
    .filter(([, { viewName = '', btnId, ComBaseId = '' }]) =>
      HOSTS.includes(viewName) ? ComBaseId && !WITH_TEAM.includes(ComBaseId) : btnId,
    )
    .map(([way]) => Number(way))

import { Config } from '../../tables'

/** One of `SceneKind`; 0 when there is no such scene. */
export const sceneKind = (sceneId: number) => Config('map')?.[sceneId]?.group ?? 0

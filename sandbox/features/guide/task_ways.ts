import { words } from '../../tables'
import { Guide } from './ids'
import { DOCTOR, pointAt, remark, type Step, tablesOf } from './steps'
import { Act, Align, BOTTOM_BAR, MAIN, SCENE_BUTTONS, Target } from './targets'

const NEVER = -1

export const fight: Step = {
  ...pointAt(Target.fight),
  startaction: [Act.stopAutoTime],
  hand: 2,
  handdist: -60,
  handdelay: 30,
}

/** They start only with a tap on a task that is not finished yet, and show where to go for it. */
export const tables = tablesOf({
  [Guide.nextStage]: {
    type: [],
    save: NEVER,
    steps: [
      { ...pointAt(Target.sceneChange), view: BOTTOM_BAR, top: 1, checkfinishaction: [Act.isInField] },
      {
        ...pointAt(Target.stage),
        view: `${SCENE_BUTTONS}/btnCheckPoint`,
        top: 1,
        canshowaction: [Act.isStageCharged],
        lightcircle: 1,
      },
      fight,
    ],
  },

  [Guide.capsules]: {
    type: [],
    save: NEVER,
    steps: [
      {
        ...pointAt(Target.capsules),
        view: MAIN,
        top: 1,
        ...remark(
          DOCTOR,
          words(
            '新伙伴就藏在扭蛋里，每天都有几次免费机会。',
            'New friends come in capsules, and a few are free every day.',
            '새 친구는 캡슐 안에 있단다. 매일 몇 번은 무료야.',
          ),
          [520, Align.low],
        ),
      },
    ],
  },

  [Guide.adventures]: {
    type: [],
    save: NEVER,
    steps: [
      {
        ...pointAt(Target.adventures),
        hand: 2,
        view: MAIN,
        top: 1,
        ...remark(
          DOCTOR,
          words(
            '去冒险吧！每日副本就在这里。',
            'Off on an adventure! This is where the daily trips start.',
            '모험을 떠나렴! 일일 던전은 여기서 시작된단다.',
          ),
          [330, Align.low],
        ),
      },
    ],
  },
})

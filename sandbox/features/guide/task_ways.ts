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

const toTheField: Step = {
  ...pointAt(Target.sceneChange),
  view: BOTTOM_BAR,
  top: 1,
  finishaction: [Act.isInField],
  checkfinishaction: [Act.isInField],
}

/** The guild's grounds have none of these buttons, and a view of their own over the main screen. */
const outOfTheGuild: Step = {
  ...pointAt(Target.sceneChange),
  top: 1,
  checkfinishaction: [`~${Act.isInGuild}`],
}

const unfold: Step = { ...pointAt(Target.fold), view: MAIN, top: 1, checkfinishaction: [Act.isUnfolded] }

const toTheAdventures: Step = { ...pointAt(Target.adventures), hand: 2, view: MAIN, top: 1 }

/** It starts only with a tap on a task that is not finished yet, and shows where to go for it. */
const way = (...steps: Step[]) => ({ type: [], save: NEVER, steps: [outOfTheGuild, ...steps] })

export const tables = tablesOf({
  [Guide.nextStage]: way(
    toTheField,
    {
      ...pointAt(Target.stage),
      view: `${SCENE_BUTTONS}/btnCheckPoint`,
      top: 1,
      canshowaction: [Act.isStageCharged],
      finishaction: [Act.isStageLeft],
      checkfinishaction: [Act.isStageOpen],
      lightcircle: 1,
    },
    fight,
  ),

  [Guide.capsules]: way(unfold, {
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
  }),

  [Guide.adventures]: way({
    ...toTheAdventures,
    ...remark(
      DOCTOR,
      words(
        '去冒险吧！每日副本就在这里。',
        'Off on an adventure! The daily dungeons start right here.',
        '모험을 떠나렴! 일일 던전은 여기서 시작된단다.',
      ),
      [330, Align.low],
    ),
  }),

  [Guide.quickBattle]: way(toTheField, {
    ...pointAt(Target.quickBattle),
    view: `${SCENE_BUTTONS}/ndQuickBattle`,
    top: 1,
    canshowaction: [Act.isInField],
    ...remark(
      DOCTOR,
      words(
        '不想等？快速战斗能立刻带回两小时的收获，每天第一次免费。',
        'No time to wait? A quick battle brings two hours’ rewards at once. The first of each day is free.',
        '기다리기 싫으니? 빠른 전투로 두 시간치 보상을 바로 받으렴. 매일 첫 번째는 무료란다.',
      ),
      [540, Align.low],
    ),
  }),

  [Guide.gyms]: way({
    ...toTheAdventures,
    ...remark(
      DOCTOR,
      words(
        '你准备好去道馆了！就在“挑战”那一页。',
        'You’re ready for the gyms! You’ll find them under Challenges.',
        '이제 도장에 갈 때가 됐구나! ‘도전’ 탭에 있단다.',
      ),
      [330, Align.low],
    ),
  }),

  [Guide.guild]: way({
    ...pointAt(Target.guild),
    hand: 2,
    view: BOTTOM_BAR,
    top: 1,
    ...remark(
      DOCTOR,
      words(
        '大家都在谈论你呢！去找个公会，和朋友们一起冒险吧。',
        'Word of you is getting around! Find a guild, and you’ll never travel alone.',
        '다들 네 이야기를 하더구나! 길드를 찾아 함께 모험하렴.',
      ),
      [250, Align.low],
    ),
  }),
})

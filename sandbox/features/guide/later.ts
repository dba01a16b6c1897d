import { words } from '../../tables'
import { FirstTask } from '../tasks/journey'
import { Guide } from './ids'
import {
  arrow,
  DOCTOR,
  DOCTOR_AT_RIGHT,
  pointAt,
  RANGER,
  remark,
  type Step,
  Trigger,
  tablesOf,
  talk,
} from './steps'
import { Act, Align, BOTTOM_BAR, CREATURE_SCREEN, MAIN, ROSTER, SCENE_BUTTONS, Target } from './targets'
import { fight } from './task_ways'

/** From this level on nobody needs a hand. */
const GROWN = 10

/** A target that an action finds has no view around it: its step lies over all views. */
const inView = (view: string, target: number): Step => ({ ...pointAt(target), view, top: 1 })

const inBottomBar = (target: number): Step => ({ ...inView(BOTTOM_BAR, target), ...arrow('above', 120) })

const LOW: [number, number] = [250, Align.low]

/** The roster's first card, and the team's second place. */
const FROM = { x: 123, y: 447, widget: Align.low }
const TO = { x: 186, y: 1060, widget: Align.high }

export const tables = tablesOf({
  [Guide.levelUp]: {
    type: [Trigger.afterGuide, Trigger.fromLevel],
    key: [`${Guide.farewell}|0`, 2],
    typecheck: 1,
    index: 50,
    save: 2,
    finishlv: GROWN,
    reset: 1,
    forceNext: 1,
    steps: [
      {
        ...inBottomBar(Target.creatures),
        ...remark(
          DOCTOR,
          words(
            '你的伙伴攒够经验了。去看看它吧。',
            'Your partner has earned some experience. Let’s go and see it.',
            '네 동료가 경험치를 모았구나. 보러 가자.',
          ),
          LOW,
        ),
      },
      {
        ...inView(`${CREATURE_SCREEN}/btn_upgrade1`, Target.levelUp),
        ...remark(
          DOCTOR,
          words(
            '精灵就在这里成长。给它升一级吧！',
            'This is where creatures grow. Level it up!',
            '정령은 여기서 자란단다. 레벨을 올려 주렴!',
          ),
          [300, Align.low],
        ),
      },
      {
        view: CREATURE_SCREEN,
        graybg: 1,
        rect: [[24, 426, 672, 196]],
        rectwidget: Align.lowAndWide,
        ...talk(
          DOCTOR,
          words(
            '每升一级，它都会更强。不过，精灵的等级不能超过训练师。',
            'Every level makes it stronger. Mind you, no creature can outgrow its trainer.',
            '레벨이 오를 때마다 강해진단다. 다만 트레이너의 레벨을 넘을 수는 없어.',
          ),
          [650, Align.low],
        ),
        // Notices have room over his head.
        girlscale: 32,
      },
      { ...inView(CREATURE_SCREEN, Target.back), ...arrow('below', 130) },
    ],
  },

  [Guide.firstStage]: {
    type: [Trigger.afterGuide, Trigger.belowLevel],
    key: [`${Guide.farewell}|0`, GROWN],
    typecheck: 1,
    index: 40,
    reset: 1,
    forceNext: 1,
    steps: [
      {
        ...inBottomBar(Target.sceneChange),
        finishaction: [Act.isInField],
        checkfinishaction: [Act.isInField],
        ...remark(
          DOCTOR,
          words(
            '城门外的草甸上有野生精灵。出发吧！',
            'Wild creatures roam the meadows beyond the gate. Off you go!',
            '성문 밖 초원에는 야생 정령이 산단다. 다녀오렴!',
          ),
          LOW,
        ),
      },
      {
        view: SCENE_BUTTONS,
        graybg: 1,
        rect: [[260, 320, 200, 190]],
        rectwidget: Align.low,
        canshowaction: [Act.isInField],
        ...talk(
          RANGER,
          words(
            '这条路上一关接着一关。等能量条满了，就能挑战下一关。',
            'This road runs from stage to stage. Whenever the bar is full, the next one is ready for you.',
            '이 길은 스테이지로 이어져 있어. 게이지가 가득 차면 다음 스테이지에 도전할 수 있지.',
          ),
          [540, Align.low],
        ),
      },
      {
        ...inView(`${SCENE_BUTTONS}/btnCheckPoint`, Target.stage),
        canshowaction: [Act.isStageCharged],
        finishaction: [Act.isStageLeft],
        checkfinishaction: [Act.isStageOpen],
        lightcircle: 1,
        ...remark(RANGER, words('满了！上吧。', 'It’s full. Go on!', '가득 찼어. 가 봐!'), [540, Align.low]),
      },
      fight,
    ],
  },

  [Guide.claim]: {
    type: [Trigger.afterGuide, Trigger.taskComplete],
    key: [`${Guide.firstStage}|2`, FirstTask.creature],
    typecheck: 1,
    index: 30,
    task: 1,
    finishlv: GROWN,
    forceReset: 1,
    steps: [
      {
        ...pointAt(Target.task),
        ...arrow('right', 280),
        ...remark(
          DOCTOR,
          words(
            '有任务完成了！点一下领取奖励。',
            'You’ve finished a task! Tap it for your reward.',
            '임무를 마쳤구나! 눌러서 보상을 받으렴.',
          ),
          [330, Align.low],
        ),
      },
      {
        view: MAIN,
        graybg: 1,
        rect: [[16, 210, 460, 92]],
        rectwidget: Align.lowLeft,
        pierce: 1,
        ...talk(
          DOCTOR,
          words(
            '把后面的也领了吧。其中一份奖励，是一位新朋友。',
            'Keep claiming them. One of those rewards is a new friend.',
            '다음 것도 계속 받으렴. 그중 하나는 새 친구란다.',
          ),
          [330, Align.low],
        ),
      },
    ],
  },

  [Guide.team]: {
    type: [Trigger.taskUnderWay, Trigger.taskComplete],
    key: [FirstTask.fiveStages, FirstTask.fiveStages],
    index: 20,
    save: 3,
    finishlv: GROWN,
    reset: 1,
    forceNext: 1,
    steps: [
      {
        ...inBottomBar(Target.creatures),
        ...remark(
          DOCTOR,
          words(
            '一只光蛾想和你同行！给它在队伍里找个位置吧。',
            'A Glimmoth wants to come along! Let’s find it a place in your team.',
            '빛나방이 함께 가고 싶어 하는구나! 팀에 자리를 마련해 주자.',
          ),
          LOW,
        ),
      },
      {
        ...inView(`${CREATURE_SCREEN}/btnRoster`, Target.roster),
        ...remark(
          DOCTOR,
          words('它正在精灵背包里等你。', 'It’s waiting in your roster.', '보관함에서 기다리고 있단다.'),
          LOW,
        ),
      },
      {
        view: `${ROSTER}/cell0`,
        graybg: 1,
        rect: [
          [FROM.x - 81, FROM.y - 99, 162, 198],
          [TO.x - 58, TO.y - 58, 116, 116],
        ],
        rectwidget: [FROM.widget, TO.widget],
        direction: [{ start: FROM, ended: TO }],
        hand: 1,
        handmove: 1,
        showbigarrows: 1,
        pierce: 1,
        movepicrece: 1,
        moveevent: 1,
        touchhide: 1,
        finishaction: [Act.hasSecondMember],
        checkfinishaction: [Act.hasSecondMember],
        ...remark(
          DOCTOR_AT_RIGHT,
          words('把它拖到空位上。', 'Drag it up to the empty place.', '빈자리로 끌어다 놓으렴.'),
          [8, Align.low],
        ),
      },
      {
        view: ROSTER,
        graybg: 1,
        rect: [[12, TO.y - 58, 696, 116]],
        rectwidget: Align.high,
        ...talk(
          DOCTOR,
          words(
            '两个伙伴，两盏灯。等你等级高了，还会有更多位置。',
            'Two friends light the way better than one. More places will open as you level up.',
            '둘이 함께면 길이 더 밝지. 레벨이 오르면 자리가 더 열린단다.',
          ),
        ),
      },
    ],
  },

  [Guide.wildCreature]: {
    type: [Trigger.afterGuide, Trigger.belowLevel],
    key: [`${Guide.team}|0`, GROWN],
    typecheck: 1,
    index: 10,
    finishlv: GROWN,
    reset: 1,
    steps: [
      {
        view: SCENE_BUTTONS,
        canshowaction: [Act.isInField],
        endaction: [Act.walkToCreature],
        ...talk(
          RANGER,
          words(
            '草甸上的野生精灵，走近了就能较量。来，我带你去看一只！',
            'You can challenge the wild creatures out here, too. Come, I’ll show you one!',
            '여기 사는 야생 정령에게도 도전할 수 있어. 이리 와, 한 마리 보여 줄게!',
          ),
        ),
      },
      {
        ...pointAt(Target.creature),
        view: SCENE_BUTTONS,
        top: 1,
        canshowaction: [Act.isInField, Act.isLedToCreature],
        ...remark(RANGER, words('点一下它，走过去！', 'Tap it to walk up to it!', '눌러서 다가가 봐!')),
      },
    ],
  },

  // It keeps nobody from anything, and goes by itself.
  [Guide.idle]: {
    type: [Trigger.afterGuide, Trigger.idle],
    key: [`${Guide.farewell}|0`, `${GROWN}|30|${MAIN}`],
    typecheck: 1,
    index: 1,
    save: -1,
    finishlv: GROWN,
    steps: [
      {
        ...pointAt(Target.task),
        graybg: 0,
        piercebg: 1,
        movepicrecebg: 1,
        eventbg: 1,
        timeend: 6,
        ...remark(
          DOCTOR,
          words(
            '不知道做什么？任务会给你指路。',
            'Not sure what to do next? Your task shows the way.',
            '무엇을 할지 모르겠니? 임무가 길을 알려 줄 거야.',
          ),
          [520, Align.lowLeft],
        ),
        // The buttons at the right stay free.
        dialogsize: [570, 146],
      },
    ],
  },
})

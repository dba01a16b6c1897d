import { words } from '../../tables'
import { FirstTask } from '../tasks/journey'
import { Guide } from './ids'
import {
  arrow,
  DOCTOR,
  DOCTOR_AT_RIGHT,
  type Lesson,
  pointAt,
  RIVAL,
  remark,
  type Step,
  Trigger,
  tablesOf,
  talk,
} from './steps'
import { Act, Align, BATTLE, MAIN, Target } from './targets'

const FIREWORKS = 10002

const after = (guide: number, ...steps: Step[]): Lesson => ({
  type: [Trigger.afterGuide],
  key: [`${guide}|0`],
  forceNext: 1,
  steps,
})

/** The trainer walks, and no touch may lead them astray. */
const walkUntil = (arrived: number): Step => ({
  view: MAIN,
  checkfinishaction: [arrived],
  checkaction: [Act.showMask],
})

/** One text for each starter: fire, water, leaf. */
const byStarter = (...texts: [zh: string, en: string, kr: string][]) =>
  words(...([0, 1, 2].map((language) => texts.map((text) => text[language]).join('|')) as (typeof texts)[0]))

export const tables = tablesOf({
  // Who has a creature already goes on where they were.
  [Guide.welcome]: {
    type: [Trigger.taskUnderWay],
    key: [FirstTask.creature],
    forceNext: 1,
    steps: [
      {
        view: MAIN,
        startaction: [Act.firstGuideBegin],
        ...talk(
          DOCTOR,
          words(
            '你来啦！欢迎来到灯谷。我是灯芯博士，照看这里的精灵。',
            'There you are! Welcome to Lantern Valley. I’m Doctor Wick, and I look after the creatures here.',
            '드디어 왔구나! 등불 골짜기에 온 걸 환영한다. 나는 이곳의 정령들을 돌보는 윅 박사란다.',
          ),
        ),
      },
      {
        view: MAIN,
        ...talk(
          DOCTOR,
          words(
            '在这座山谷里，没有人独自上路。有三个小家伙早就盼着你来了。',
            'Nobody walks alone in this valley. Three little ones can’t wait to meet you.',
            '이 골짜기에서는 아무도 혼자 걷지 않아. 꼬마 셋이 너를 손꼽아 기다렸단다.',
          ),
        ),
      },
    ],
  },

  [Guide.choice]: after(
    Guide.welcome,
    {
      ...walkUntil(Act.isChoosing),
      startaction: [Act.firstGuideEnd],
      ...remark(DOCTOR, words('来，到这边见见它们。', 'Come over and meet them.', '이리 와서 만나 보렴.')),
    },
    {
      view: 'select_partner_sys',
      // Somebody may be quicker than these words.
      checkfinishaction: [`${Act.isTaskCanGet}|${FirstTask.creature}`],
      graybg: 1,
      rect: [[80, 142, 560, 180]],
      rectwidget: Align.low,
      // A tap on one of them already shows it.
      pierce: 1,
      ...talk(
        DOCTOR,
        words(
          '点一点它们，挨个看看。选最合你心意的那只就好。',
          'Tap each of them for a closer look, then take the one that feels right.',
          '하나씩 눌러서 살펴보고, 마음이 가는 아이를 고르렴.',
        ),
        [380, Align.low],
      ),
    },
  ),

  [Guide.rival]: after(
    Guide.choice,
    {
      view: MAIN,
      // After a reload, nobody stands there yet.
      startaction: [Act.firstGuideBegin],
      endaction: [Act.moveToFight],
      ...talk(
        DOCTOR,
        words(
          '瞧，它已经喜欢上你了！咦，那边招手的不是尼克吗？',
          'Look, it likes you already! And isn’t that Nick waving over there?',
          '보렴, 벌써 너를 좋아하는구나! 어라, 저기서 손 흔드는 건 닉 아니니?',
        ),
      ),
    },
    walkUntil(Act.isMoveEnd),
    {
      view: MAIN,
      ...talk(
        RIVAL,
        byStarter(
          [
            '你选了烛狐？就那么点火苗，我的葱芽才不怕呢！',
            'You picked Wickit? My Sproutle isn’t scared of one little flame!',
            '촛불여우를 골랐어? 내 파싹은 그런 작은 불꽃 따위 안 무서워!',
          ],
          [
            '你选了露鳍？几滴水可浇不灭我的烛狐！',
            'You picked Dewfin? A few drops won’t put out my Wickit!',
            '이슬핀을 골랐어? 물 몇 방울로는 내 촛불여우를 못 꺼!',
          ],
          [
            '你选了葱芽？我的露鳍一个浪就能把它冲走！',
            'You picked Sproutle? My Dewfin will wash that leek away!',
            '파싹을 골랐어? 내 이슬핀이 파도 한 번으로 쓸어 버릴걸!',
          ],
        ),
      ),
    },
    {
      view: MAIN,
      endaction: [Act.talkEndToFight],
      ...talk(
        RIVAL,
        words(
          '来比一场吧！就在这儿，就现在！',
          'Let’s battle! Right here, right now!',
          '한판 붙자! 지금 여기서!',
        ),
      ),
    },
  ),

  [Guide.battle]: after(
    Guide.rival,
    {
      view: BATTLE,
      // The player fights it out without help.
      startaction: [Act.setAutoClose, Act.setCantAuto, Act.hideBackNd],
      ...talk(
        DOCTOR_AT_RIGHT,
        words(
          '别紧张。精灵们轮流出手，速度快的先来。',
          'Don’t be nervous. Creatures take turns, and the quickest goes first.',
          '긴장하지 말렴. 정령들은 번갈아 움직이고, 빠른 쪽이 먼저란다.',
        ),
        [110, Align.low],
      ),
    },
    {
      ...pointAt(Target.firstSkill),
      ...arrow('above', 130),
      ...remark(
        DOCTOR_AT_RIGHT,
        words(
          '轮到你了！先选一个技能。',
          'Your turn! First, pick a skill.',
          '네 차례야! 먼저 스킬을 고르렴.',
        ),
        [440, Align.low],
      ),
    },
    {
      ...pointAt(Target.foe),
      ...arrow('left', 130),
      endaction: [Act.resetAuto],
      ...remark(
        DOCTOR_AT_RIGHT,
        words(
          '再点一下对手。你的属性正好克制它！',
          'Now tap your target. Your type beats it!',
          '이제 상대를 누르렴. 네 속성이 유리하단다!',
        ),
        [340, Align.middle],
      ),
    },
  ),

  [Guide.farewell]: after(
    Guide.battle,
    {
      view: MAIN,
      graybg: 1,
      ...talk(
        RIVAL,
        words(
          '唔，我输了……我这就去草甸特训。下次可没这么容易！',
          'Ugh, you got me… I’m off to train in the meadows. Next time won’t be so easy!',
          '으, 졌다… 초원에 가서 특훈할 거야. 다음엔 이렇게 쉽지 않을걸!',
        ),
      ),
    },
    {
      view: MAIN,
      graybg: 1,
      keel: FIREWORKS,
      ...talk(
        DOCTOR,
        words(
          '第一场就赢了！从现在起，你就是灯谷的训练师了。',
          'Your very first win! From today, you’re a trainer of Lantern Valley.',
          '첫 승리로구나! 오늘부터 너는 등불 골짜기의 트레이너란다.',
        ),
      ),
    },
  ),
})

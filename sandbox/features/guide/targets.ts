import type { Rows, Tables } from '../../tables'

/** Rows by the numbers 1, 2, 3 …, and these numbers by the rows' names. */
function counted<Name extends string, Row>(named: Record<Name, Row>) {
  const entries = Object.entries<Row>(named)
  return {
    rows: Object.fromEntries(entries.map(([, row], at) => [at + 1, row])),
    ids: Object.fromEntries(entries.map(([name], at) => [name, at + 1])) as Record<Name, number>,
  }
}

type Action = Rows['guideaction']

/** A method of the view at the end of a path. */
const of = (node: string, action: string, ...actionParam: (number | string)[]): Action => ({
  node,
  script: node.split('/').at(-1),
  action,
  actionParam,
})

export const MAIN = 'main_sys'
export const BOTTOM_BAR = `${MAIN}/main_bottom_sys`
export const SCENE_BUTTONS = `${MAIN}/main_sceneBtn_sys`
export const BATTLE = 'main_battle_sys'
export const CREATURES = 'elves_system_sys'
/** The panel within the tab host that bears its name. */
export const CREATURE_SCREEN = `${CREATURES}/${CREATURES}`
export const ROSTER = 'elves_system_backpack_sys'

const actions = counted({
  firstGuideBegin: { action: 'firstGuideBegin' },
  firstGuideEnd: { action: 'firstGuideEnd' },
  moveToFight: { action: 'moveToFight' },
  isMoveEnd: { action: 'isMoveEnd' },
  talkEndToFight: { action: 'talkEndToFight' },
  isTaskCanGet: { action: 'isTaskCanGet' },
  showMask: { action: 'showMask' },
  isChoosing: of('select_partner_sys', 'isOpen'),
  setAutoClose: of(BATTLE, 'setAutoClose'),
  setCantAuto: of(BATTLE, 'setCantAuto'),
  resetAuto: of(BATTLE, 'resetAuto'),
  hideBackNd: of(BATTLE, 'hideBackNd'),
  bottomButton: of(MAIN, 'getBtnById'),
  sceneButton: of(SCENE_BUTTONS, 'getChild'),
  creaturePart: of(CREATURE_SCREEN, 'getChild'),
  isInField: of(SCENE_BUTTONS, 'isInField'),
  isInGuild: of(SCENE_BUTTONS, 'isInGuild'),
  isUnfolded: of(SCENE_BUTTONS, 'isUnfolded'),
  isStageCharged: of(SCENE_BUTTONS, 'isStageCharged'),
  isStageLeft: of(SCENE_BUTTONS, 'isStageLeft'),
  stopAutoTime: of('main_checkpoint_sys', 'stopAutoTime'),
  isStageOpen: of('main_checkpoint_sys', 'getChild', 'btnFight'),
  hasSecondMember: of(ROSTER, 'isSlotTaken', 1),
  capsuleButton: of(`${SCENE_BUTTONS}/ndTopAllBtn/main_drawer_unit`, 'getBtnNd', 1010),
  adventureButton: of(`${SCENE_BUTTONS}/ndRightBtn/main_btns_unit`, 'getBtnNd', 1007),
  walkToCreature: of(SCENE_BUTTONS, 'walkToCreature'),
  isLedToCreature: of(SCENE_BUTTONS, 'isLedToCreature'),
  creatureBeside: of(SCENE_BUTTONS, 'creatureBeside'),
} satisfies Record<string, Action>)

export const Act = actions.ids

const targets = counted({
  firstSkill: { node: `${BATTLE}/turn/svSkills/content/1` },
  foe: { node: `${BATTLE}/field/ndSides/ndUnits/22` },
  sceneChange: { actionnode: `${Act.bottomButton}|1069` },
  creatures: { actionnode: `${Act.bottomButton}|1030` },
  guild: { actionnode: `${Act.bottomButton}|1042` },
  levelUp: { actionnode: `${Act.creaturePart}|btn_upgrade1` },
  roster: { actionnode: `${Act.creaturePart}|btnRoster` },
  back: { actionnode: `${Act.creaturePart}|btnBack` },
  stage: { actionnode: `${Act.sceneButton}|btnCheckPoint` },
  quickBattle: { actionnode: `${Act.sceneButton}|ndQuickBattle` },
  fold: { actionnode: `${Act.sceneButton}|ndFoldBtn` },
  fight: { node: 'main_checkpoint_sys/window/btnFight' },
  task: { node: `${SCENE_BUTTONS}/mainTask/ndMainTask` },
  capsules: { actionnode: Act.capsuleButton },
  adventures: { actionnode: Act.adventureButton },
  creature: { actionnode: Act.creatureBeside },
} satisfies Record<string, Rows['guidenode']>)

export const Target = targets.ids

const alignments = counted({
  middle: { horizontal: 1, vertical: 1 },
  low: { horizontal: 1, bottom: 1 },
  high: { horizontal: 1, top: 1 },
  lowLeft: { left: 1, bottom: 1 },
  lowAndWide: { left: 1, right: 1, bottom: 1 },
} satisfies Record<string, Rows['guidewidget']>)

export const Align = alignments.ids

export const tables: Tables = {
  guideaction: actions.rows,
  guidenode: targets.rows,
  guidewidget: alignments.rows,
}

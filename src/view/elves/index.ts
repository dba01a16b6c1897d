export { notesOn, sumsOf, traitAndNature } from './attribute_notes'
export { CreaturePanel } from './creature_panel'
export { elves_face_unit } from './elves_face_unit'
export { elves_gear_unit, ownedGear } from './elves_gear_unit'
export { isMember } from './gear_return'
export { openGear } from './gear_ways'
export { naturePayment } from './nature/reroll_price'
export { RankSign } from './rank_sign'
export {
  FIRST_HEADING,
  Heading,
  type Lesson,
  lessonsOf,
  NO_MORE,
  NOTHING_UNDER,
  traitAt,
  unlockText,
} from './skill/abilities'
export { bookRow } from './skill/books'
export { type LineEntry, SkillLine, SkillLineLayout } from './skill/skill_line'
export { SkillSheet, SkillSign } from './skill/skill_pieces'
export { ON_CARD, SubTabs } from './sub_tabs'
export { sendChange } from './team_change'
export { HeadStrip, STRIP_END } from './team_strip'

import type { TextColumn } from '../columns'

export interface TaskRow extends Partial<TextColumn<'taskname'>> {
  /** 4 for the journey, 6 for every day, 11 for a chapter. */
  type: number
  chapter?: number
  /** Its picture in the folder "task". */
  icon?: string
  /** The way, and the person, that lead to its work. */
  goto?: number
  npc?: number
  /** The progress to reach. */
  exeVal: number
  /** A task that has to be completed first. */
  showCondefs?: number
  /** Place in a list. */
  index?: number
  /** Tasks of one group follow each other. */
  sametype?: number
  /** Row of `taskdesc`, and what is put into its text. */
  desc: number
  param: [goal: number]
  /** Row of `reward`. */
  rewardDefs: number
  guideid?: number
}

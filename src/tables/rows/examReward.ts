/** A paper of the quiz has as many questions as it has rows here. */
export interface ExamRewardRow {
  /** The paper, 1 or 2. */
  type: number
}

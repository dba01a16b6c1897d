/** Pictures that a number after # stands for in chat. */
export interface FaceRow {
  position?: number
}

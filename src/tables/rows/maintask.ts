/** The main tasks of a stage. */
export interface MainTaskRow {
  taskid: number[]
}

export interface RobotPoolRow {
  robotid: [place: number, robot: number][]
}

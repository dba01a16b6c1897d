/** A real number in [0, n). */
export const getMathRandomNum = (n: number) => Math.random() * n

/** A real number in [a, b). */
export const getMathAreaNum = (a: number, b: number) => a + Math.random() * (b - a)

/** The same taken down to a whole number. */
export const getMathFloorArenaNum = (a: number, b: number) => Math.floor(getMathAreaNum(a, b))

/** 0 to n - 1 in random order. */
export function getRanList(n: number) {
  const list = [0]
  for (let i = 1; i < n; i++) list.splice(getMathFloorArenaNum(0, i + 1), 0, i)
  return list
}

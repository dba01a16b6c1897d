/** The number in a picture's name, or one made from its letters. */
export function seedOf(name: string): number {
  if (/^\d+$/.test(name)) return Number(name) % 1_000_000
  let sum = 0
  for (const letter of name) sum = (sum * 31 + letter.codePointAt(0)!) % 1_000_003
  return sum
}

/** Rates are in ten-thousandths. */
export const WHOLE = 10_000

/** The base value of an attribute, or with a layer what that adds: 2 buffs, 3 and 4 the scene. */
export type Layers = (attribute: number, layer?: number) => number

export interface Traits {
  job: number
  passiveDefAddRate: number
}

/** An attribute with all its bonuses. */
export function finalAttribute(id: number, A: Layers, { job, passiveDefAddRate }: Traits): number {
  const layers = (n: number, last: number) =>
    [1, 2, 3, 4].slice(0, last).reduce((sum, at) => sum + A(n, at), 0)
  const L = (n: number) => layers(n, 2)
  const all = (n: number) => A(n) + L(n)
  const share = (of: number, rate: number) => (all(of) * all(rate)) / WHOLE
  const raised = (value: number, rate: number) => (value * (WHOLE + rate)) / WHOLE

  const attack = (own: number, extra: number) =>
    L(own) +
    all(14) +
    raised(A(own) + all(extra) + all(13), A(11) + layers(11, 3)) +
    all(job === 1 ? 91 : 92) +
    all(12) +
    share(58, 52) +
    share(89, 90)

  const formulas: Record<number, () => number> = {
    6: () => L(6) + raised(A(6) + all(67), A(7) + layers(7, 4)) + all(8) + share(51, 57),
    9: () => attack(9, 62),
    10: () => attack(10, 63),
    15: () => L(15) + raised(A(15) + all(65), all(41) + passiveDefAddRate) + all(77) + share(68, 69),
    19: () => raised(raised(all(19) + A(44), A(79) + L(34)), A(78)),
  }
  const formula = formulas[id]
  return Math.max(0, formula ? Math.ceil(formula()) : all(id))
}

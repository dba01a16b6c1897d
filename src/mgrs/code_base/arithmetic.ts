const TOKEN = /\d+(?:\.\d+)?|\{\d+\}|\S/g

/**
 * Works out a text of numbers, + - * /, brackets and the places "{0}", "{1}" … of the values. It is read, never run;
 * anything else, or a result that is no number, gives 0 and a warning.
 */
export function disEval(expression: string, values: readonly number[] = []): number {
  const tokens: string[] = expression.match(TOKEN) ?? []
  const take = (...wanted: string[]) => (wanted.includes(tokens[0] ?? '') ? tokens.shift() : undefined)

  function factor(): number {
    const sign = take('+', '-')
    if (sign) return sign === '-' ? -factor() : factor()
    if (take('(')) {
      const inner = sum()
      return take(')') ? inner : Number.NaN
    }
    const token = tokens.shift()
    return Number(token?.startsWith('{') && token.length > 1 ? values[Number(token.slice(1, -1))] : token)
  }

  function product(): number {
    let result = factor()
    for (let sign = take('*', '/'); sign; sign = take('*', '/'))
      result = sign === '*' ? result * factor() : result / factor()
    return result
  }

  function sum(): number {
    let result = product()
    for (let sign = take('+', '-'); sign; sign = take('+', '-'))
      result = sign === '+' ? result + product() : result - product()
    return result
  }

  const result = sum()
  if (Number.isFinite(result) && !tokens.length) return result
  console.warn('This cannot be worked out:', expression)
  return 0
}

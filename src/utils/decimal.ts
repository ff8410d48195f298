import Big from 'big.js'

export type Operator = '+' | '-' | '*' | '/'
type Operand = number | null | undefined

function calculate(a: Operand, b: Operand, operator: Operator, scale: number) {
  if (!Number.isFinite(a) || !Number.isFinite(b)) return new Big(0)
  const [left, right] = [new Big(a as number), new Big(b as number)]
  const decimals = Math.max(0, Math.trunc(scale))
  switch (operator) {
    case '+': return left.plus(right).round(decimals)
    case '-': return left.minus(right).round(decimals)
    case '*': return left.times(right).round(decimals)
    case '/':
      Big.DP = decimals // a quotient is rounded while it is found
      return b === 0 ? right : left.div(right)
    default: throw new Error(`未知的运算类型: ${operator}`)
  }
}

/** Exact arithmetic on decimals; halves round away from zero. An operand that is no number, or a divisor of 0, gives 0. */
export const calcDecimal = (a: Operand, b: Operand, operator: Operator, scale = 2) =>
  calculate(a, b, operator, scale).toNumber() + 0 // never a negative zero

/** As calcDecimal, printed with exactly so many decimals: no digit is lost, however large the amount. */
export const calcDecimalText = (a: Operand, b: Operand, operator: Operator, decimals = 2) =>
  calculate(a, b, operator, decimals).toFixed(decimals)

export const toFixedText = (value: Operand, decimals = 2) => calcDecimalText(value, 1, '*', decimals)

/** Without an exponent. */
export const toPlainDecimalString = (value: number) => (Number.isFinite(value) ? new Big(value).toFixed() : '0')

export const countDecimals = (value: number) => toPlainDecimalString(value).split('.')[1]?.length ?? 0

export function toNumberOr(value: unknown, fallback = 0) {
  const number = Number(value)
  return Number.isFinite(number) ? number : fallback
}

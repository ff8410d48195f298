/** The value is int ÷ 10^scale. */
interface Decimal {
  int: bigint
  scale: number
}

export type Operator = '+' | '-' | '*' | '/'
type Operand = number | null | undefined

// Whole numbers of any size. Phones too old for them calculate with 53 bits, which serves every real amount.
const whole = (typeof BigInt === 'function' ? BigInt : Number) as (value: string | number) => bigint
// Not "**": the phone build turns it into Math.pow, which takes no such numbers.
const powerOfTen = (exponent: number) => whole(`1${'0'.repeat(Math.max(0, exponent))}`)

/** The shortest text that reads back as the same number, without an exponent. */
export function toPlainDecimalString(value: number) {
  if (!Number.isFinite(value)) return '0'
  const [digits, exponentText] = String(value).split('e')
  if (!exponentText) return digits
  const exponent = Number(exponentText)
  const sign = value < 0 ? '-' : ''
  const [int, fraction = ''] = digits.replace('-', '').split('.')
  if (exponent < 0) return `${sign}0.${'0'.repeat(-exponent - 1)}${int}${fraction}`
  return `${sign}${int}${fraction.padEnd(exponent, '0')}`
}

export const countDecimals = (value: number) => toPlainDecimalString(value).split('.')[1]?.length ?? 0

function parseDecimal(value: number): Decimal {
  const text = toPlainDecimalString(value)
  return { int: whole(text.replace('.', '')), scale: countDecimals(value) }
}

const magnitude = (int: bigint) => (int < 0 ? -int : int)

/** Rounds halves away from zero. */
function divide(dividend: bigint, divisor: bigint) {
  const [a, b] = [magnitude(dividend), magnitude(divisor)]
  const rest = a % b
  const quotient = (a - rest) / b + whole(rest + rest >= b ? 1 : 0)
  return dividend < 0 === divisor < 0 ? quotient : -quotient
}

function roundTo({ int, scale }: Decimal, target: number): Decimal {
  return scale > target ? { int: divide(int, powerOfTen(scale - target)), scale: target } : { int, scale }
}

function calculate(a: Operand, b: Operand, operator: Operator, scale: number): Decimal {
  const zero = { int: whole(0), scale: 0 }
  if (!Number.isFinite(a) || !Number.isFinite(b)) return zero
  const target = Math.max(0, Math.trunc(scale))
  const [left, right] = [parseDecimal(a as number), parseDecimal(b as number)]
  switch (operator) {
    case '+':
    case '-': {
      const common = Math.max(left.scale, right.scale)
      const first = left.int * powerOfTen(common - left.scale)
      const second = right.int * powerOfTen(common - right.scale)
      return roundTo({ int: operator === '+' ? first + second : first - second, scale: common }, target)
    }
    case '*':
      return roundTo({ int: left.int * right.int, scale: left.scale + right.scale }, target)
    case '/': {
      if (b === 0) return zero
      const shift = right.scale - left.scale + target
      return { int: divide(left.int * powerOfTen(shift), right.int * powerOfTen(-shift)), scale: target }
    }
    default:
      throw new Error(`未知的运算类型: ${operator}`)
  }
}

function toText({ int, scale }: Decimal, decimals: number) {
  const digits = String(magnitude(int)).padStart(scale + 1, '0')
  const point = digits.length - scale
  const fraction = digits.slice(point).padEnd(decimals, '0')
  return `${int < 0 ? '-' : ''}${digits.slice(0, point)}${fraction && `.${fraction}`}`
}

/** Exact arithmetic on decimals; halves round away from zero. An operand that is no number, or a divisor of 0, gives 0. */
export function calcDecimal(a: Operand, b: Operand, operator: Operator, scale = 2) {
  return Number(toText(calculate(a, b, operator, scale), 0))
}

/** As calcDecimal, printed with exactly so many decimals: no digit is lost, however large the amount. */
export function calcDecimalText(a: Operand, b: Operand, operator: Operator, decimals = 2) {
  return toText(calculate(a, b, operator, decimals), decimals)
}

export const toFixedText = (value: Operand, decimals = 2) => calcDecimalText(value, 1, '*', decimals)

export function toNumberOr(value: unknown, fallback = 0) {
  const number = Number(value)
  return Number.isFinite(number) ? number : fallback
}

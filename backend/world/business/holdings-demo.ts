import { addDays, daysBetween } from '../clock'
import { activate, finish, FinishSource, freeze, FreezeSource, isActive, isLeft, isWaiting, passTime, takeUnits } from './holdings'
import type { Held, HoldingRecords } from './holdings'
import { nextHoldingId, signCard, signCourse } from './holdings-signing'
import { isCardMember, isCourseMember, type Person } from '../member/records'
import { pastTimes } from '../member/times'
import type { ProductRecords } from './products'
import { isSoldIn } from './products-shelf'
import type { Tools } from '../world'

const trial = 3
const countCard = 1
const byLesson = 1
const singleStore = 2
const [fromSigning, fromFirstUse] = [1, 2]
const openStores = [101, 102, 103]

/** Sells the demo club's cards and courses, and lets the buyers use them until now. */
class Shop {
  readonly records: HoldingRecords = { cards: [], courses: [] }
  private readonly now = this.tools.clock.time()
  private readonly timeOn = pastTimes(this.tools)
  private readonly random = this.tools.random
  private readonly cards = this.products.cardProducts.filter(({ cardType }) => cardType !== trial)
  private readonly courses = this.products.courseProducts.filter(({ cardType }) => cardType !== trial)

  constructor(
    private readonly tools: Tools,
    private readonly products: ProductRecords,
  ) {}

  sellCard = (userId: number, day: string, storeId: number, onlyForStore = false): Held => {
    const product = this.random.pick(
      this.cards.filter((card) => isSoldIn(card, storeId) && (!onlyForStore || card.useStoreType === singleStore)),
    )
    const { useCount, donateCount, validDays = 0, salePrice } = product
    const isCounted = product.cardKind === countCard
    const card = signCard(product, nextHoldingId(this.records), {
      ...this.terms(userId, day, storeId),
      buyCount: useCount,
      donateCount,
      totalDays: isCounted ? validDays : useCount + donateCount,
      originPrice: product.originPrice,
      orderAmount: salePrice,
    })
    this.records.cards.push(card)
    return this.use(card, isCounted ? this.random.pick([0.3, 0.5, 1, 2]) : 0)
  }

  sellCourse = (userId: number, day: string, storeId: number): Held => {
    const product = this.random.pick(this.courses.filter((course) => isSoldIn(course, storeId)))
    const isCounted = product.cardTag === byLesson
    const buyCount = isCounted ? this.random.pick([10, 12, 20, 24, 36, 48]) : 1
    const freeFor = product.bySection?.triggerCount
    const course = signCourse(product, nextHoldingId(this.records), {
      ...this.terms(userId, day, storeId),
      buyCount,
      donateCount: freeFor ? Math.floor(buyCount / freeFor) : 0,
      totalDays: isCounted ? buyCount * 15 : (product.byMonth ?? product.bySeasonAndHalf)!.validDays,
      originPrice: product.originPrice * buyCount,
      orderAmount: product.salePrice * buyCount,
    })
    this.records.courses.push(course)
    return this.use(course, isCounted ? this.random.pick([0.5, 0.7, 1, 2]) : 0)
  }

  private terms = (userId: number, day: string, storeId: number) => ({
    userId,
    storeId,
    time: this.timeOn(day),
    activeType: this.random.chance(0.5) ? fromFirstUse : fromSigning,
  })

  private use(held: Held, unitsPerWeek: number) {
    const { random, now } = this
    const daysSince = daysBetween(held.buyTime, now)
    if (isWaiting(held) && (daysSince > 60 || random.chance(0.25)))
      activate(held, addDays(held.buyTime, random.whole(0, Math.min(daysSince, 20))))
    if (unitsPerWeek && isActive(held)) {
      const units = Math.round((daysBetween(held.activeTime!, now) / 7) * unitsPerWeek)
      if (units) takeUnits(held, Math.min(units, held.availableCount))
    }
    passTime(held, now)
    return held
  }

  /** A few of the last purchases take another way. */
  turn(held: Held) {
    const { random, now } = this
    if (!isLeft(held)) return
    const chance = random.whole(1, 100)
    if (chance <= 5) {
      finish(held, FinishSource.CANCELLED)
      held.cancelTime = this.timeOn(addDays(held.buyTime.slice(0, 10), random.whole(0, daysBetween(held.buyTime, now))))
    } else if (chance === 6) finish(held, FinishSource.TRANSFERRED)
    else if (chance === 7) finish(held, FinishSource.UPGRADED)
    else if (chance <= 10)
      freeze(held, random.pick([FreezeSource.CANCEL, FreezeSource.RENEW, FreezeSource.UPGRADE, FreezeSource.TRANSFER]))
  }
}

/** What the people of the demo club have bought since they came: one after the other, as long as they stay. A few also hold the card of one certain store. */
export function makeHoldings(tools: Tools, persons: Person[], products: ProductRecords): HoldingRecords {
  const { clock, random } = tools
  const today = clock.day()
  const shop = new Shop(tools, products)

  function buyOn({ userId, storeId, createTime }: Person, sell: (userId: number, day: string, storeId: number) => Held) {
    let day = addDays(createTime.slice(0, 10), random.whole(0, 9))
    if (day > today) day = today
    for (;;) {
      const held = sell(userId, day, openStores.includes(storeId) ? storeId : random.pick(openStores))
      const next = addDays((held.expireTime ?? today).slice(0, 10), random.whole(-5, 12))
      if (isLeft(held) || next > today || next <= day || random.chance(0.2)) return shop.turn(held)
      day = next
    }
  }

  persons.forEach((person, index) => {
    if (isCardMember(person)) {
      buyOn(person, shop.sellCard)
      if (index % 20 === 0) {
        const day = addDays(today, -Math.min(random.whole(0, 25), daysBetween(person.createTime, today)))
        shop.sellCard(person.userId, day, openStores[(index / 20) % openStores.length], true)
      }
    }
    if (isCourseMember(person)) buyOn(person, shop.sellCourse)
  })
  return shop.records
}

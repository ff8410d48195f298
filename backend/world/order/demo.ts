import { ContractStatus } from '../../../src/utils/enumerations/contract'
import { RefundStatus } from '../../../src/utils/enumerations/finance'
import { OrderStatus } from '../../../src/utils/enumerations/order'
import { CardKind, CourseBillingMode } from '../../../src/utils/enumerations/product'
import { activate, isActive, isCard, isWaiting, passTime, takeUnits, type Held } from '../business/holdings'
import { addDays, daysBetween } from '../clock'
import { isCardMember, isCourseMember, isLead, type Person } from '../member/records'
import type { Tools } from '../tools'
import { redeemSome } from '../finance/vouchers'
import type { SaleWorld } from './sales'
import { Shop } from './shop'

const openStores = [101, 102, 103]

/** What the people of the demo club have bought since they came: one after the other, as long as they stay. */
class History {
  private readonly shop = new Shop(this.tools, this.world)
  private readonly random = this.tools.random
  private readonly today = this.tools.clock.day()
  private readonly now = this.tools.clock.time()

  constructor(
    private readonly tools: Tools,
    private readonly world: SaleWorld,
  ) {}

  private storeOf = ({ storeId }: Person) => (openStores.includes(storeId) ? storeId : this.random.pick(openStores))

  private paceOf = (held: Held) => {
    if (isCard(held)) return held.cardKind === CardKind.COUNT ? this.random.pick([0.3, 0.5, 1, 2]) : 0
    return held.cardTag === CourseBillingMode.LESSON ? this.random.pick([0.5, 0.7, 1, 2]) : 0
  }

  live(person: Person, isForCards: boolean) {
    const { shop, random, today } = this
    const storeId = this.storeOf(person)
    let day = addDays(person.createTime.slice(0, 10), random.whole(0, 9))
    if (day > today) day = today
    if (random.chance(0.05)) shop.takeDeposit(person, storeId, day)
    let held: Held | undefined
    for (;;) {
      const product = held ? this.productOf(held) : isForCards ? shop.pickCard(storeId) : shop.pickCourse(storeId)
      const order = shop.sell({ person, product, storeId, day, bizType: held ? 2 : 1, held })
      const bought = shop.heldOf(order)
      const pace = this.paceOf(bought)
      const next = addDays((bought.expireTime ?? today).slice(0, 10), random.whole(-5, 12))
      if (!bought.expireTime || next > today || next <= day || random.chance(0.2))
        return this.turn(person, bought, day, pace)
      this.use(bought, day, next, pace)
      held = random.chance(0.4) && bought.expireTime ? bought : undefined
      if (!held) this.use(bought, next, this.now, pace)
      day = next
    }
  }

  /** From one day to another: it is begun, its units are used, its days pass. */
  private use(held: Held, from: string, until: string, unitsPerWeek: number) {
    const days = daysBetween(held.buyTime, until)
    if (isWaiting(held) && (days > 60 || this.random.chance(0.25)))
      activate(held, addDays(held.buyTime, this.random.whole(0, Math.min(days, 20))))
    if (!isActive(held)) return
    const begin = held.activeTime! > from ? held.activeTime! : from
    const units = Math.max(0, Math.round((daysBetween(begin, until) / 7) * unitsPerWeek))
    if (units) takeUnits(held, Math.min(units, held.availableCount))
    passTime(held, until === this.now ? until : `${until} 00:00:00`)
  }

  private productOf = ({ spuId }: Held) =>
    [...this.world.cardProducts, ...this.world.courseProducts].find((product) => product.spuId === spuId)!

  /** A few of the last purchases take another way, lately or right now. */
  private turn(person: Person, held: Held, day: string, pace: number) {
    const { shop, random, today, now } = this
    const chance = random.whole(1, 100)
    const isPending = chance > 7
    const turnDay = addDays(today, -random.whole(0, isPending ? 2 : 40))
    if (chance > 10 || turnDay <= day) return this.use(held, day, now, pace)
    this.use(held, day, turnDay, pace)
    if (!isActive(held)) return
    if (chance <= 5 || chance === 8) return shop.cancel(person, held, turnDay, !isPending)
    const progress = isPending ? 'paid' : 'done'
    if (chance === 6 || chance === 9) {
      const receiver = random.pick(this.world.members.filter((other) => other !== person && !isLead(other)))
      return shop.handOver(person, held, receiver, turnDay, progress)
    }
    const product = isCard(held) ? shop.pickCard(held.buyStoreId) : shop.pickCourse(held.buyStoreId)
    shop.sell({ person, product, storeId: held.buyStoreId, day: turnDay, bizType: 3, held, progress })
  }

  /** A few also hold the card of one certain store. */
  buyForOneStore(person: Person, storeId: number) {
    const { shop, random, today, now } = this
    const day = addDays(today, -Math.min(random.whole(0, 25), daysBetween(person.createTime, today)))
    const held = shop.heldOf(shop.sell({ person, product: shop.pickCard(storeId, true), storeId, day }))
    this.use(held, day, now, this.paceOf(held))
  }

  /** What lies on the desks: unpaid, waiting for an approval or a signature, rejected, to be paid back. */
  leaveOpen(leads: Person[]) {
    const { shop, random, today } = this
    const recently = () => addDays(today, -random.whole(0, 3))
    leads.forEach((person, index) => {
      const storeId = this.storeOf(person)
      const day = recently()
      const turn = index % 8
      if (turn === 0) shop.takeDeposit(person, storeId, day)
      else if (turn === 1) shop.takeDeposit(person, storeId, day, random.pick([20000, 100000]), 'paid')
      else if (turn === 2) shop.sell({ person, product: shop.pickCourse(storeId), storeId, day, progress: 'paid' })
      else if (turn === 3) shop.sell({ person, product: shop.pickCard(storeId), storeId, day, progress: 'ordered' })
      else if (turn === 4) shop.reject(shop.takeDeposit(person, storeId, day, 80000, 'paid'), '定金金额与约定不符')
      else if (turn === 5) {
        shop.takeDeposit(person, storeId, day)
        shop.returnDeposit(person, today, index % 16 === 5)
      } else shop.takeDeposit(person, storeId, day, 100000)
    })
  }

  /** Kinds of orders that the app shows, but doesn't make. */
  addForeignOrders(members: Person[]) {
    const { SERVING, DONE, PAID } = OrderStatus
    const lines = [
      ['储物柜月租', 5, 1, 8000, SERVING],
      ['毛巾服务包月', 5, 1, 6000, DONE],
      ['停车月卡', 5, 1, 30000, PAID],
      ['澜山月卡', 2, 6, 39800, PAID],
      ['澜山年卡', 2, 8, 20000, PAID],
      ['七日体验卡', 2, 0, 0, PAID],
    ] as const
    members.forEach((person, index) => {
      const [spuName, orderType, bizType, amount, status] = lines[index % lines.length]
      const day = addDays(this.today, -index * 3)
      this.shop.addPaid(person, this.storeOf(person), day, { spuName, orderType, bizType }, amount, status)
    })
  }

  /** The bank has refused some of what was to be paid back. */
  failRefunds() {
    const rejected = this.world.refunds.filter(({ orderNo }) => orderNo)
    for (const refund of rejected.filter((_, index) => index % 2 === 0))
      Object.assign(refund, { status: RefundStatus.FAILED_ONLINE, completeTime: undefined })
  }
}

export function makeHistory(tools: Tools, world: SaleWorld) {
  const history = new History(tools, world)
  world.members.forEach((person, index) => {
    if (isCardMember(person)) {
      history.live(person, true)
      if (index % 20 === 0) history.buyForOneStore(person, openStores[(index / 20) % openStores.length])
    }
    if (isCourseMember(person)) history.live(person, false)
  })
  history.leaveOpen(world.members.filter((person, index) => isLead(person) && index % 5 === 2))
  history.addForeignOrders(world.members.filter((person, index) => isCardMember(person) && index % 25 === 7))
  history.failRefunds()
  const unsigned = world.orders.find(({ contract }) => contract?.status === ContractStatus.SIGNING)
  if (unsigned) unsigned.contract!.status = ContractStatus.MAKING
  redeemSome(tools, world)
  world.orders.sort((a, b) => (a.createTime < b.createTime ? -1 : 1))
  world.refunds.sort((a, b) => (a.createTime < b.createTime ? -1 : 1))
}

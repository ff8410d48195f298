import { describe, expect, it } from 'vitest'
import { cardLabelWidth, cardLines, type CardField } from './card-lines'

const store = { name: '静安寺店', area: 0, status: 1 }
const textOf = (field: Partial<CardField<typeof store>>) =>
  cardLines([{ label: '', ...field }], store, '-').map(({ text }) => text)

describe('the lines of a card', () => {
  it.each<[Partial<CardField<typeof store>>, string[]]>([
    [{ key: 'name' }, ['静安寺店']],
    [{ key: 'area' }, ['-']],
    [{ key: 'phone', defaultValue: '未填写' }, ['未填写']],
    [{ key: 'status', formatter: ({ value, data }) => `${value} ${data.name}` }, ['1 静安寺店']],
    [{ key: 'status', formatter: () => '' }, ['-']],
    [{ key: 'phone', isTag: true, tagText: '新店' }, ['新店']],
    [{ key: 'name', hidden: (_, data) => data.status === 1 }, []],
  ])('%j', (field, texts) => {
    expect(textOf(field)).toEqual(texts)
  })

  it('gives every label the room of the longest', () => {
    expect(cardLabelWidth([{ label: '地址' }, { label: '门店联系电话' }])).toBe(166)
  })
})

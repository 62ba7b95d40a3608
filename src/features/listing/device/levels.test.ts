import { chooseOn, chosenIds, optionsFor, type Level } from './levels'

const option = (id: string) => ({ id, nameEn: `${id} GB`, nameAr: `${id} جيجا` })
const level = (id: string, chosen?: string): Level => ({
  attribute: { id, nameEn: id, nameAr: id, options: [option('64'), option('128'), option('640')] },
  chosen,
})

it('drops the levels below a changed choice', () => {
  const levels = [level('storage', '64'), level('colour', '128'), level('year')]
  const changed = chooseOn(levels, 0, '640')
  expect(changed).toHaveLength(1)
  expect(chosenIds(changed)).toEqual(['640'])
  expect(chosenIds(levels)).toEqual(['64', '128'])
})

it('finds options by the beginning of their names, until one is chosen', () => {
  const found = (search: string, chosen?: string) =>
    optionsFor(level('storage', chosen), search).map(({ id }) => id)
  expect(found('64')).toEqual(['64', '640'])
  expect(found('٦٤')).toEqual(['64', '640'])
  expect(found('gb')).toEqual([])
  expect(found('64', '128')).toEqual(['64', '128', '640'])
})

import { searchCity } from './cities'

test.each([
  ['صبيا', 'Sabya'],
  ['Thuwal, KAUST', 'Thuwal, KAUST'],
  [' وادي الدواسر', 'Wadi Al Dawasir'],
  ['وادي الدواسر', undefined],
  ['Riyadh ', undefined],
  // Two cities have this name.
  ['الوجه', 'Al Wajh'],
])('"%s" is the city %s', (name, city) => {
  expect(searchCity(name)?.name_en).toBe(city)
})

import { readdirSync } from 'node:fs'

test('no two pictures become one resource of an Android build', () => {
  const files = readdirSync('src/Images/files', { recursive: true, encoding: 'utf8' })
  const names = files
    .filter((file) => /\.\w+$/.test(file) && !/@[23]x/.test(file))
    .map((file) => file.toLowerCase().replace(/[^a-z0-9_/]/g, ''))
  expect(names.length).toBeGreaterThan(600)
  expect(names.filter((name, index) => names.indexOf(name) !== index)).toEqual([])
})

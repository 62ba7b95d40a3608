import { profileErrors } from './profileRules'

test.each([
  ['', 'required'],
  ['Sara', 'validateMsgSetProfileName'],
  ['Ali A', undefined],
])('the name "%s" is told "%s"', (name, message) => {
  expect(profileErrors({ name, email: 'a@b.co' })).toEqual({ name: message })
})

test.each([
  ['', 'required'],
  ['a.b_c%d+e-f@mail1.example.co.sa', undefined],
  ['A@B.INFO', undefined],
  ['a@b.c', 'validEmail'],
  ['a@b.store', 'validEmail'],
  ['a@b.co ', 'validEmail'],
  ['سارة@b.co', 'validEmail'],
  ['a@b@c.co', 'validEmail'],
  ['@b.co', 'validEmail'],
])('the e-mail "%s" is told "%s"', (email, message) => {
  expect(profileErrors({ name: 'Sara Ahmed', email })).toEqual({ email: message })
})

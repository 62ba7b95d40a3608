import { serverAddress } from './serverAddress'

test.each([
  ['192.168.0.7', 'http://192.168.0.7:4400/'],
  ['mac.local:4500/', 'http://mac.local:4500/'],
  ['http://192.168.0.7:4400', 'http://192.168.0.7:4400/'],
  ['https://tunnel.example/velmo/', 'https://tunnel.example/velmo/'],
])('the marketplace at %s is %s', (given, url) => expect(serverAddress(given)).toBe(url))

const screen = { x: 0, y: 0, width: 400, height: 900 }

/** Nothing is laid out in a test: long lists get a screen on which nine rows find room. */
module.exports = {
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: () => screen,
  measureFirstChildLayout: () => screen,
  measureItemLayout: () => ({ ...screen, height: 100 }),
}

import { render } from '@testing-library/react-native'
import { createElement } from 'react'
import type { ReactTestInstance } from 'react-test-renderer'

const { root, unmount } = render(createElement('View'))
unmount()

/** A failed check prints the element with its props. Its whole tree would take long, and `waitFor` fails many times. */
Object.getPrototypeOf(root).toJSON = function (this: ReactTestInstance) {
  const { children, ...props } = this.props
  return { type: this.type, props }
}

import type { WebPageProps } from './WebPage'

export function WebPage({ uri, title, testID }: WebPageProps) {
  return <iframe data-testid={testID} title={title} src={uri} style={{ flex: 1, width: '100%', border: 0 }} />
}

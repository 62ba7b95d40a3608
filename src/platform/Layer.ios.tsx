import { FullWindowOverlay } from 'react-native-screens'

import type { LayerProps } from './Layer'

/** iOS presents one modal at a time: a sheet or loader that follows another would never show. */
export const Layer = ({ children }: LayerProps) => <FullWindowOverlay>{children}</FullWindowOverlay>

import { FullWindowOverlay } from 'react-native-screens'

import type { LayerProps } from './Layer'

/** The system presents one modal window at a time: a sheet or loader that follows another would never show. */
export const Layer = ({ children }: LayerProps) => <FullWindowOverlay>{children}</FullWindowOverlay>

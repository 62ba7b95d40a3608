import { requestSettings } from '../actions'
import type { Worker } from './family'

void requestSettings
export const catalogueWorkers: Worker[] = []

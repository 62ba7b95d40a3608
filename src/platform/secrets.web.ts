/** A browser has no secure store. */
export { readText as readSecret, removeKey as removeSecret, writeText as writeSecret } from './storage'

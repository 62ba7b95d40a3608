import type { LocalFile } from '#/platform/filePart'

/** How many photos a listing takes, and how many it needs. */
export const SLOTS = 9
export const LEAST = 5

/** The photos in their order, without gaps: the number of photos is the first empty slot. */
export type PhotoList = readonly LocalFile[]

export const addPhoto = (photos: PhotoList, photo: LocalFile): PhotoList =>
  photos.length < SLOTS ? [...photos, photo] : photos

export const removePhoto = (photos: PhotoList, photo: LocalFile): PhotoList =>
  photos.filter((kept) => kept !== photo)

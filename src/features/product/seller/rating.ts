/** Stands for the rating of a seller whom nobody has rated yet. */
export const USUAL_RATE = 4.5

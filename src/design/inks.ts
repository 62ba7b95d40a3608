/** The palette's green and red, as dark as text on white or on their light tints needs them. */
export const GREEN_INK = '#13784B'
export const RED_INK = '#C93232'

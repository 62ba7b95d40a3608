/*
 * Offers the phone's keyboard components as plain views and a plain scroll view. Props that only
 * the phone's versions know are taken out, and the rest is passed on.
 */
import { Fragment } from 'react'
import { ScrollView, type ScrollViewProps, View, type ViewProps } from 'react-native'

/** Browsers keep the focused field above the keyboard. */
export const KeyboardProvider = Fragment

type AvoidingProps = ViewProps & { behavior?: string; automaticOffset?: boolean }
export const KeyboardAvoidingView = ({ behavior: _, automaticOffset: __, ...props }: AvoidingProps) => (
  <View {...props} />
)

type AwareProps = ScrollViewProps & { bottomOffset?: number }
export const KeyboardAwareScrollView = ({ bottomOffset: _, ...props }: AwareProps) => (
  <ScrollView {...props} />
)

type StickyProps = ViewProps & { offset?: { opened?: number } }
/**
 * Without the offset, the view simply stays where the layout puts it.
 */
export const KeyboardStickyView = ({ offset: _, ...props }: StickyProps) => <View {...props} />

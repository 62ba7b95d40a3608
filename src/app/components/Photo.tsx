import { type ImageCaller, useOptimizedImage } from '#/app/helpers/optimizedImage'
import { useParam } from '#/data/store'
import { AppImage, type AppImageProps } from '#/design/AppImage'
import { useDelayedFlag } from '#/design/useDelayedFlag'

/** How long a picture waits for the settings, in milliseconds. */
const PATIENCE = 2000

type Props = Omit<AppImageProps, 'source'> & {
  url: string | undefined
  caller: ImageCaller
  /** The English name of the product's category. */
  category?: string
}

/** A picture of the marketplace's, asked for in the size of its place. */
export function Photo({ url = '', caller, category, ...props }: Props) {
  const uri = useOptimizedImage(url, caller, category)
  const settings = useParam('settings')
  // Loaded before the settings say where from, a picture would be loaded twice.
  const isSizeOpen = Boolean(useParam('settingsLoading') && !settings)
  const isLate = useDelayedFlag(isSizeOpen, PATIENCE)
  return <AppImage {...props} source={url && (!isSizeOpen || isLate) ? uri : undefined} />
}

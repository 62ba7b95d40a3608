import { registerRootComponent } from 'expo'

import { addProfiler } from '#/app/helpers/profiler'
import { Root } from '#/app/shell/Root'

registerRootComponent(addProfiler(Root, 'HomeScreen'))

import { copyGrounds } from './copyGrounds';
import { dreamCave } from './dreamCave';
import { dreamWild } from './dreamWild';
import type { MapLayout } from './MapLayout';
import { qingye } from './qingye';
import { xishan } from './xishan';
import { youdong } from './youdong';

/** The open world. */
export const layouts: MapLayout[] = [xishan, qingye, youdong];

/** All that is painted: with the grounds that are no maps themselves. */
export const grounds: MapLayout[] = [...layouts, dreamWild, dreamCave, ...copyGrounds];

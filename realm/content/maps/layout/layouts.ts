import type { MapLayout } from './MapLayout';
import { qingye } from './qingye';
import { xishan } from './xishan';
import { youdong } from './youdong';

export const layouts: MapLayout[] = [xishan, qingye, youdong];

import { arena } from './arena';
import { battle } from './battle';
import { boss } from './boss';
import { qingye } from './qingye';
import { siege } from './siege';
import { tower } from './tower';
import type { Tune } from './Tune';
import { xishan } from './xishan';
import { youdong } from './youdong';

/** By the ground that they are heard on, or the name by which a map asks for one. */
export const tunes: Record<string, Tune> = {
  arena,
  battle,
  boss,
  qingye,
  siege,
  tower,
  xishan,
  youdong,
};

import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';

// They need somebody selected.
import { PLAYER_BLOOD } from './terms';

export const windowSamples: WindowSamples = {
  [PLAYER_BLOOD]: { storiesOnly: true },
  [UIEnum.BOSS_BLOOD]: { storiesOnly: true },
  [UIEnum.INVINCIBLE_BOSS_BLOOD]: { storiesOnly: true },
};

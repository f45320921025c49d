import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';

// They need somebody selected.
export const windowSamples: WindowSamples = {
  [UIEnum.PLAYER_BLOOD]: { storiesOnly: true },
  [UIEnum.BOSS_BLOOD]: { storiesOnly: true },
  [UIEnum.INVINCIBLE_BOSS_BLOOD]: { storiesOnly: true },
};

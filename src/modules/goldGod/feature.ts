import { GameEnum } from '../../core/GameEnum';
import type { Tracker } from '../../ui/main/MainPart';

export const trackers: Tracker[] = [
  {
    copyType: GameEnum.MAP_COPY_TYPE_GOLD_GOD,
    load: async () => (await import('./GoldGodTrackMediator')).GoldGodTrackMediator,
  },
];

import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.NPC_ENTER]: { params: () => ['1'] },
  NpcEnterActivity: { of: UIEnum.NPC_ENTER, params: () => ['2'] },
  NpcEnterExchange: { of: UIEnum.NPC_ENTER, params: () => ['3'] },
};

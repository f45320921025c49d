import type { WindowSamples } from '../../app/gallery/windowSamples';
import { BuffType } from '../../core/BuffType';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.BUFF]: {
    params: () => BuffType.MAIN_TYPE.PLAYER,
    commands: ['@buff pet_add_damage'],
    needsRealm: true,
  },
};

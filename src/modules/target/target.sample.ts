import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import type { GameEntity } from '../../world/entity/GameEntity';

/** A wolf and a boss stand near, though he is on no map. */
const beasts = [
  { key: 'wolf', dataInfo: { name: '灰狼', lv: 12 }, isBoss: false },
  { key: 'boss', dataInfo: { name: '蝠魔', lv: 30 }, isBoss: true },
] as GameEntity[];

export const windowSamples: WindowSamples = {
  TargetsNear: {
    of: UIEnum.TARGET,
    withoutRealm: true,
    params: () => void Object.assign(Global.model.enmity, { getTargetList: () => beasts }),
  },
};

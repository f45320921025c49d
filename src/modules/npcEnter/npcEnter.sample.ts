import { create } from '@bufbuild/protobuf';
import { SC405_NpcExchangeOpenSchema } from '#proto/npc';
import type { Told } from '../../app/gallery/spokenRealm';
import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';
import { BLOOD_RETURN } from './terms';

/** The healer treats only who is near and wounded. */
const wounded = ['@teleport 1001 114 134', '@health 50'];

export const windowSamples: WindowSamples = {
  [BLOOD_RETURN]: { commands: wounded },
  [UIEnum.NPC_ENTER]: { params: () => ['1'] },
  NpcEnterActivity: { of: UIEnum.NPC_ENTER, params: () => ['2'] },
  NpcEnterExchange: { of: UIEnum.NPC_ENTER, params: () => ['3'] },
};

export const told: Told = () => [create(SC405_NpcExchangeOpenSchema, { leftCount: 4 })];

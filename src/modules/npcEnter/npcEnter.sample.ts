/*
 * Supplies the gallery with ways to open this folder's windows, one sample for each of three NPC
 * entries and two for the healer, along with a ready-made server message.
 */
import { create } from '@bufbuild/protobuf';
import { SC405_NpcExchangeOpenSchema } from '#proto/npc';
import { PropertyType } from '#proto/property';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { BLOOD_RETURN } from './terms';

/** The healer treats only who is near and wounded. */
const wounded = ['@teleport 1001 114 134', '@health 50'];

export const windowSamples: WindowSamples = {
  [BLOOD_RETURN]: { commands: wounded },
  HealerOfTheHealthy: {
    of: BLOOD_RETURN,
    withoutRealm: true,
    // Sets health equal to its maximum, the case of a player with nothing to heal; void makes the
    // function return no parameters.
    params: () =>
      void Object.assign(Global.model.user.data.base, {
        [PropertyType.nowHp]: 900,
        [PropertyType.maxHp]: 900,
      }),
  },
  [UIEnum.NPC_ENTER]: { params: () => ['1'] },
  NpcEnterActivity: { of: UIEnum.NPC_ENTER, params: () => ['2'] },
  NpcEnterExchange: { of: UIEnum.NPC_ENTER, params: () => ['3'] },
};

/**
 * Gives the exchange window a count to show: 4 left.
 */
export const told: Told = () => [create(SC405_NpcExchangeOpenSchema, { leftCount: 4 })];

/*
 * Tells the gallery how to present the recycling windows: with which commands, clicks and
 * parameters, and whether a realm is needed.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { standIns } from '../../core/helpers/goods';
import { UIEnum } from '../../ui/UIEnum';
import { EquipRecoveryMediator } from './EquipRecoveryMediator';
import { RecycleArtTipsMediator } from './RecycleArtTipsMediator';
import { STONE } from './terms';

const commands = ['@privilege 1'];

export const windowSamples: WindowSamples = {
  [UIEnum.EQUIPRECOVERY]: { commands, needsRealm: true },
  RecyclePage: { of: UIEnum.EQUIPRECOVERY, commands, withoutRealm: true },
  RecycleBesideHim: { type: EquipRecoveryMediator, withoutRealm: true },
  EquipRecoveryMenu: { of: UIEnum.EQUIPRECOVERY, commands, clicks: ['cb_level', 'html_level'] },
  RecycleTip: {
    type: RecycleArtTipsMediator,
    // The tip skips the first value, and reverses the gains, so the stones listed first here come
    // last.
    params: () => [
      9,
      [
        { key: STONE, value: 14 },
        { key: standIns.bindMoney, value: 3600 },
      ],
    ],
  },
};

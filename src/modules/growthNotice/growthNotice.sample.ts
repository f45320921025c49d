/*
 * Gives each of the three notices a sample to be shown with, by parameters or by a prepared model.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { AttributeChangeMediator, FightChangeMediator, RoleLvUpTipMediator } from './notices';

export const windowSamples: WindowSamples = {
  AttributeChange: { type: AttributeChangeMediator, withoutRealm: true, params: () => ['1#120', '3#20'] },
  FightChange: {
    type: FightChangeMediator,
    withoutRealm: true,
    // This notice works out its change itself, so the old power is set 1200 lower and it shows
    // +1200.
    params() {
      const { growthNotices, user } = Global.model;
      growthNotices.prePower = user.userData!.power - 1200;
    },
  },
  RoleLvUpTip: { type: RoleLvUpTipMediator, withoutRealm: true, params: () => 3 },
};

import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';

/** Without an attacker it would close at once: the player stands in for one. */
function hitByHimself() {
  const { scene, user } = Global.model;
  if (!scene.hurtMeIDs.length) scene.hurtMeIDs.push(user.id);
}

export const windowSamples: WindowSamples = { [UIEnum.FightBackAlert]: { params: hitByHimself } };

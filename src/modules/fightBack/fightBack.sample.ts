import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { FightBackAlert } from './terms';

/** Without an attacker it would close at once: the player stands in for one. */
function hitByHimself() {
  const { scene, user } = Global.model;
  if (!scene.hurtMeIDs.length) scene.hurtMeIDs.push(user.id);
}

export const windowSamples: WindowSamples = { [FightBackAlert]: { params: hitByHimself } };

import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { GOLD_REWARD_TIP } from './terms';

export const windowSamples: WindowSamples = { [GOLD_REWARD_TIP]: { params: wantSomebody } };

/** Whatever the map, the tip has somebody to list until the page is left. */
function wantSomebody() {
  const { goldReward, scene } = Global.model;
  const value = Object.keys(scene.monsterTemps)
    .slice(0, 2)
    .map((id) => ({ id, isKill: false, rewards: [{ of: 'gold', count: 24 }] }));
  Object.defineProperty(goldReward, 'monsterList', { value, configurable: true });
}

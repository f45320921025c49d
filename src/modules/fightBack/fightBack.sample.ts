import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { FightBackAlert } from './terms';

/** Without an attacker it would close at once: the player stands in for one. */
function hitByHimself() {
  const { scene, user } = Global.model;
  if (!scene.hurtMeIDs.length) scene.hurtMeIDs.push(user.id);
}

/** They stand on the map, but for the last, who has left it. */
function hitByOthers() {
  const { entityMgr, scene } = Global.model;
  scene.hurtMeIDs.splice(0, Infinity, 'here', 'away', 'gone');
  for (const [i, name] of ['风清扬', '令狐冲'].entries())
    Object.defineProperty(entityMgr.getEntity(scene.hurtMeIDs[i], true), 'dataInfo', {
      configurable: true,
      value: { name, lv: 76 + i, sex: i },
    });
}

export const windowSamples: WindowSamples = {
  [FightBackAlert]: { params: hitByHimself },
  FightBackOthers: { of: FightBackAlert, withoutRealm: true, params: hitByOthers },
};

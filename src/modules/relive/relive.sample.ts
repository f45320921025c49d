/*
 * Sets up three samples of the revival window: with free revivals, on a map with a revive rule of
 * its own, and in a siege.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { inDungeon } from '../../ui/testing/inDungeon';
import { UIEnum } from '../../ui/UIEnum';
import { isBossKind } from '../../world/entity/data/SceneMonsterData';

/** A boss has struck him down. */
function fall(freeReliveTime: number) {
  const { scene } = Global.model;
  // Takes the first boss among the monster templates; if there is none, `killerName` becomes
  // undefined.
  Object.assign(scene, { killerName: Object.keys(scene.monsterTemps).find(isBossKind), freeReliveTime });
}

const of = UIEnum.RELIVE;

export const windowSamples: WindowSamples = {
  ReliveFree: { of, withoutRealm: true, params: () => fall(3) },
  ReliveByRule: {
    of,
    withoutRealm: true,
    params() {
      // Needs at least one registered rule. Object keys are strings, hence the `Number` below.
      const [copyType] = Object.keys(contributions.reviveRules!);
      inDungeon(Number(copyType), {}, () => fall(0)).params();
    },
  },
  ReliveInSiege: { of, ...inDungeon(GameEnum.MAP_COPY_TYPE_SHOBAK, {}, () => fall(0)) },
};

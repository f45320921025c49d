import { CS160_InCopyMapSchema, CS3_InitEyeShotSchema } from '#proto/common';
import { fighterOf } from '../combat/PlayerFighter';
import { strike } from '../combat/strike';
import type { Player } from '../Player';
import type { TestClient } from '../testRealm';
import { runOf } from './CopyRun';

/** For tests: asks to enter, and builds the map as a client would. He has heard what comes on arrival. */
export const enterCopy = (hero: TestClient, mapId: string, param = '') =>
  hero.ask(CS160_InCopyMapSchema, { mapId, param }).ask(CS3_InitEyeShotSchema);

/** For tests: the player fells all that stand in his run. */
export function fellWave(player: Player) {
  strike(fighterOf(player), [...(runOf(player)?.monsters ?? [])], {
    skillId: '',
    amount: Number.MAX_SAFE_INTEGER,
  });
}

/** For tests: waits for each wave and fells it. */
export function fellAll({ player, realm }: TestClient) {
  const run = runOf(player)!;
  while (!run.outcome) {
    realm.pass(Math.max(run.nextWaveTime - realm.game.now(), 1));
    fellWave(player);
  }
}

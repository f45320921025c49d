import { fighterOf } from '../../realm/server/combat/PlayerFighter';
import { revive } from '../../realm/server/combat/revival';
import { strike } from '../../realm/server/combat/strike';
import type { Player } from '../../realm/server/Player';
import { sceneOf } from '../../realm/server/scene/Scene';
import { midnightOf } from '../../src/core/helpers/days';
import type { Ruffian } from './Ruffian';

const [VILLAGE, PLAINS] = ['1001', '1002'];
const BOAR = '20001';

export function strikeDown(player: Player) {
  const hero = fighterOf(player);
  player.game.turn.run(() => {
    const boar = hero.map.spawn(BOAR, hero.sprite.tile, 0, { leash: 0 });
    // A shield takes the first blows.
    for (let blow = 0; blow < 9; blow++) strike(boar, [hero], { skillId: '200000', amount: hero.maxHp });
    hero.map.remove(boar);
  });
}

export type Upheaval = (victim: Ruffian) => unknown;

/** What may befall a player whatever he is doing. */
export const upheavals: Record<string, Upheaval> = {
  async 'a lost connection'(victim) {
    await victim.does('expectReconnect');
    victim.inRealm.connection!.close();
  },

  'a map switch'({ inRealm }) {
    const to = inRealm.common.mapId === VILLAGE ? PLAINS : VILLAGE;
    inRealm.game.turn.run(() => sceneOf(inRealm).switchMap(inRealm, to));
  },

  async 'a death'(victim) {
    const { inRealm, player } = victim;
    // It takes the place of the revival, which comes with leaving its dungeon; but here is none to leave.
    const isLost = await player.find('PersonalFailMediator');
    strikeDown(inRealm);
    if (!isLost) return;
    await victim.does('quiet');
    revive(inRealm);
  },

  midnight({ inRealm: { game } }) {
    game.clock.advance(midnightOf(game.now(), 1) - game.now());
  },
};

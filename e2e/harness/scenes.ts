/*
 * Puts a hero into the situation that a window reports, by acting on the realm's side. `scenes`
 * maps a window to steps that must run in their order: he joins the boss's fight before he falls,
 * and the loot comes before a card of the newest box is turned. A window without an entry answers
 * undefined.
 */
import { BossFight } from '../../realm/server/bosses/BossFight';
import { fieldRows } from '../../realm/server/bosses/bossStates';
import { fighterOf } from '../../realm/server/combat/PlayerFighter';
import { takeFreeRevival } from '../../realm/server/combat/revival';
import { strike } from '../../realm/server/combat/strike';
import { givePacket } from '../../realm/server/game/family/packets';
import { helpSetting, oweThanks, writeTo } from '../../realm/server/game/familyHelp/postStation';
import { castleOf } from '../../realm/server/game/shobak/castle';
import type { Player } from '../../realm/server/Player';
import { did } from '../../realm/server/rules/deeds';
import { fortuneOf } from '../../realm/server/rules/windfalls';
import { FAMILY_HONGBAO_DETAIL } from '../../src/modules/family/terms';
import { FamilyHelpSend, FamilyHelpThanksReceive } from '../../src/modules/familyHelp/terms';
import { HefuSports } from '../../src/modules/hefuActivity/terms';
import { LUCKYBOOMDROP } from '../../src/modules/luckyBoom/terms';
import { SiegeReward } from '../../src/modules/shobak/terms';
import { UIEnum } from '../../src/ui/UIEnum';

/**
 * The first field boss serves every scene that needs one, so the table must not be empty.
 */
const [boss] = fieldRows();

function loots(hero: Player) {
  const fortune = fortuneOf(hero);
  fortune.factor = 1000;
  did(hero, { kind: 'loot', monsterId: boss.id, itemIds: [] });
  // The factor stays at 1000 while the loot is handled, then drops to 0, the value that playAs
  // sets for a role without notices.
  hero.game.turn.later(() => (fortune.factor = 0));
}

function falls(hero: Player) {
  // Free revivals are used up first, until none is granted, so that the blow he then deals himself
  // isn't undone by one.
  while (takeFreeRevival(hero));
  strike(fighterOf(hero), [fighterOf(hero)], { skillId: '', amount: Number.MAX_SAFE_INTEGER });
}

function besieges(hero: Player) {
  // A castle without claims yields a throwaway object here, so the delete below needs no check.
  const { rewards, claimed = {} } = castleOf(hero.game);
  rewards[hero.id] = SiegeReward.FIGHTERS;
  delete claimed[hero.id];
}

/** What has happened to him before a window tells of it, step by step. */
export const scenes: Record<string, readonly ((hero: Player) => void)[] | undefined> = {
  [LUCKYBOOMDROP]: [loots],
  LuckBox: [
    loots,
    (hero) => {
      // The first card is free.
      hero.keep('luckBoxes', () => ({ boxes: [{ cards: [0] }] })).boxes.at(-1)!.cards[0] = 1;
    },
  ],
  [FamilyHelpSend]: [(hero) => oweThanks(hero, boss.id, [hero])],
  [FamilyHelpThanksReceive]: [(hero) => writeTo(hero, hero, Number.parseInt(helpSetting('helperwords')))],
  [FAMILY_HONGBAO_DETAIL]: [
    (hero) => {
      const today = hero.daily('guildPackets', () => ({ taken: 0, extra: 0 }));
      // Assigned rather than given as starting values, so that both counts hold even if today's
      // record exists already.
      Object.assign(today, { taken: 18, extra: 18 });
      // He hears how he stands.
      givePacket(hero, 1);
    },
  ],
  [UIEnum.SHOBAK_SHOW]: [besieges],
  [HefuSports]: [besieges],
  [UIEnum.RELIVE]: [falls],
  [UIEnum.FIELD_BOSS_REVIVE]: [(hero) => BossFight.join(hero, boss), falls],
};

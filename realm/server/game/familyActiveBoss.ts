// The guild boss: one for all guilds in each section of its activity. It keeps its wounds when all have left.
import { SC180_CopyInsideInfoSchema } from '#proto/copymap';
import * as family from '#proto/family';
import { ActivityIds } from '../../../src/core/ActivityIds';
import { GameEnum } from '../../../src/core/GameEnum';
import { readEntries } from '../../../src/core/helpers/goods';
import { familyActiveTables } from '../../../src/modules/familyActive/tables';
import {
  FAMILY_BOSS,
  FamilyActiveTip as Tip,
  inspiredAttribute,
  inspireKey,
  InspireKind,
} from '../../../src/modules/familyActive/terms';
import { tell } from '../amounts';
import { callBoss, callVolunteers } from '../bosses/callBoss';
import { DamageLedger } from '../combat/DamageLedger';
import type { Fighter } from '../combat/Fighter';
import type { Hit } from '../combat/hooks';
import { packOf } from '../copies/waves';
import { type Feature, on } from '../feature';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { type Deed, did } from '../rules/deeds';
import { addFunds, demandGuild, guildById, guildOf } from '../rules/guilds';
import { award } from '../rules/post';
import { isResident, residentsOf } from '../rules/residents';
import { demandSection, runningSection, showButton } from '../rules/schedules';
import { items, trade } from '../rules/trade';
import type { Instance } from '../scene/Instance';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';
import { leaveCopy } from './copy';

declare module '../rules/deeds' {
  interface Deeds {
    /** The player has helped to fell the guild boss. */
    guildBoss: { rank: number };
  }
}

const RANKED = 20;
/** Map pixels: it leaves the entrance, where players inspire and the dead stand up, in peace. */
const SIGHT = 260;
/** Milliseconds to look at the rankings, and to pick up what the boss has dropped. */
const AFTERMATH = 30_000;
/** How many of each reward the first places get; all others get one. */
const SHARES = [5, 3, 2];
/** It has so many times the life of another boss: about ten minutes of work for one player, with those who come to help. */
const HEALTH = 16;
/** For a guild, with each share. */
const FUNDS = 200;

const bossRow = () => rowsOf(familyActiveTables.familyBosss)[FAMILY_BOSS];
const inspireRow = (kind: number, count: number) =>
  rowsOf(familyActiveTables.familyGuwus)[inspireKey(kind, count)];
const shareOf = (rank: number) => SHARES[rank - 1] ?? 1;

/** The boss of an instance. */
const bosses = new WeakMap<Fighter, Instance>();

const newFight = (start: number) => ({
  start,
  /** When the boss gets away; 0 before somebody has come, and once it has. */
  end: 0,
  isWon: false,
  /** That of whoever came first: the damage is counted as a boss of this level has it. */
  level: 0,
  /** By the players' ids. */
  damage: {} as Record<string, number>,
  inspires: {} as Record<string, number[] | undefined>,
});

/** Of the last section in which somebody came. */
const fightOf = (game: GameServer) => game.keep('guildBoss', () => newFight(0));

/** Forgets the last fight once another section runs; until then its rankings can be looked at. */
function currentFight(game: GameServer) {
  const fight = fightOf(game);
  const start = runningSection(game, ActivityIds.GUILD_BOSS)?.start ?? fight.start;
  return start === fight.start ? fight : Object.assign(fight, newFight(start));
}

function ledgerOf(game: GameServer): DamageLedger {
  const ledger = new DamageLedger();
  for (const [id, damage] of Object.entries(fightOf(game).damage)) {
    const player = game.character(id);
    if (player) ledger.add(player, damage);
  }
  return ledger;
}

function showRankings(game: GameServer, to: readonly Player[]) {
  const { isWon } = currentFight(game);
  const ledger = ledgerOf(game);
  const players = ledger
    .ranking()
    .map(({ player, rank, damage }) => ({ id: player.id, name: player.common.name, rank, damage }));
  const guilds = ledger
    .byGuild()
    .map(({ familyId: id, rank, damage }) => ({ id, name: guildById(game, id)?.name, rank, damage }));
  for (const player of to)
    player.send(family.SC889_FamilyBossInfoSchema, {
      isBossDeath: isWon,
      myPlayerRank: players.find(({ id }) => id === player.id) ?? {},
      myFamilyRank: guilds.find(({ id }) => id === player.common.familyId) ?? {},
      allPlayerRank: players.slice(0, RANKED),
      allFamilyRank: guilds.slice(0, RANKED),
    });
}

// ---------------------------------------------------------------- inspires

/** Counts by kind. */
const inspiresOf = ({ game, id }: Player) =>
  fightOf(game).inspires[id] ?? Object.values(InspireKind).map(() => 0);

const boughtRows = (player: Player) =>
  inspiresOf(player).flatMap((count, kind) =>
    Array.from({ length: count }, (_, i) => inspireRow(kind, i + 1)),
  );

const bonusOf = (player: Player) => boughtRows(player).reduce((sum, row) => sum + Number(row.rewardParam), 0);

function showInspires(player: Player) {
  const first = boughtRows(player).at(0);
  player.send(family.SC890_FamilyBossInspireCountSchema, {
    myBuffCount: inspiresOf(player).map((value, key) => ({ key, value })),
    buffCount: first ? [{ key: inspiredAttribute(first), value: bonusOf(player) }] : [],
  });
}

function inspire(player: Player, kind: number) {
  const fight = fightOf(player.game);
  const counts = inspiresOf(player);
  const next = inspireRow(kind, counts[kind] + 1);
  const most = Number(rowsOf(familyActiveTables.bossConstRows).inspire.value);
  if (fight.isWon) tell(player, Tip.BOSS_DEAD);
  else if (!next || boughtRows(player).length >= most) tell(player, Tip.FULLY_INSPIRED);
  else if (trade(player, readEntries(next.costMagic, next.costParam)))
    fight.inspires[player.id] = counts.with(kind, next.count);
  showInspires(player);
}

// ---------------------------------------------------------------- the fight

const isThere = (player: Player) => sceneOf(player).instanceOf(player)?.facts.id === bossRow().mapId;

/** For whoever comes first to the fight of a section, or first after all have left. */
function summon(map: Instance, player: Player, end: number) {
  const { game } = map;
  const fight = fightOf(game);
  if (!fight.level) {
    Object.assign(fight, { level: player.common.lv, end });
    awaitEnd(game);
  }
  const { templateId, tile } = packOf(bossRow().monsterId);
  const usual = map.spawn(templateId, tile, 0, { sight: SIGHT });
  const boss = callBoss(usual, fight.level, HEALTH);
  const wounds = Object.values(fight.damage).reduce((sum, damage) => sum + damage, 0);
  boss.hp = Math.max(boss.maxHp - wounds, 1);
  bosses.set(boss, map);
  const members = residentsOf(game).filter(guildOf);
  callVolunteers(boss, player, members, ({ id }, lost) => count(game, id, lost));
}

function awaitEnd(game: GameServer) {
  const { start, end } = fightOf(game);
  if (end) game.clock.at(end, () => getAway(game, start));
}

/** Also for a fight that the realm's own end has cut short. */
export const start = awaitEnd;

/** It has outlasted the section: whoever has hurt it gets one share for himself. */
function getAway(game: GameServer, start: number) {
  const fight = fightOf(game);
  if (fight.isWon || fight.start !== start || !fight.end) return;
  fight.end = 0;
  const reward = bossRow().personReward.map((id) => items(id, 1));
  for (const { player } of ledgerOf(game).ranking()) {
    if (isResident(player)) continue;
    award(player, reward, { title: '宗门首领', content: '宗门首领负伤遁走，这是你出手的酬劳。' });
    tell(player, Tip.BOSS_ESCAPED);
  }
}

function count(game: GameServer, id: string, lost: number) {
  const { damage } = fightOf(game);
  if (lost > 0) damage[id] = (damage[id] ?? 0) + lost;
}

export const copyEntrances: Feature['copyEntrances'] = {
  [GameEnum.MAP_COPY_TYPE_FAMILY_BOSS](player, { mapId }) {
    const { game } = player;
    const section = demandGuild(player) && demandSection(player, ActivityIds.GUILD_BOSS);
    if (!section) return;
    if (currentFight(game).isWon) return tell(player, Tip.BOSS_DEAD);
    const scene = sceneOf(player);
    const map = scene.open(mapId, {
      key: String(section.start),
      lasts: section.end - game.now(),
      opened: (opened) => summon(opened, player, section.end),
      arrived(comer) {
        comer.send(SC180_CopyInsideInfoSchema, { monsterCount: 1, endTime: section.end });
        showInspires(comer);
      },
    });
    scene.send(player, map);
  },
};

export const messages = [
  on(family.CS889_FamilyBossInfoSchema, (player) => showRankings(player.game, [player])),
  on(family.CS891_FamilyBossInspireSchema, (player, { type }) => {
    if (isThere(player)) inspire(player, type);
    // The window may have outlasted the fight.
    else demandSection(player, ActivityIds.GUILD_BOSS);
  }),
];

export function softens(hit: Hit) {
  const { player } = hit.caster;
  if (player && bosses.has(hit.target)) hit.amount = Math.round(hit.amount * (1 + bonusOf(player)));
}

export function struck({ caster: { player }, target, lost }: Hit) {
  if (player && bosses.has(target)) count(player.game, player.id, lost);
}

export function died(victim: Fighter) {
  const map = bosses.get(victim);
  if (!map) return;
  const { game } = map;
  const { familyReward, personReward } = bossRow();
  const ledger = ledgerOf(game);
  const guilds = ledger.byGuild();
  fightOf(game).isWon = true;
  for (const { familyId, rank } of guilds) {
    const guild = guildById(game, familyId);
    if (guild) addFunds(game, guild, FUNDS * shareOf(rank));
  }
  for (const { player, rank } of ledger.ranking()) {
    if (isResident(player)) continue;
    const own = guilds.find(({ familyId }) => familyId === player.common.familyId);
    const reward = [
      ...personReward.map((id) => items(id, shareOf(rank))),
      ...(own ? familyReward.map((id) => items(id, shareOf(own.rank))) : []),
    ];
    award(player, reward, { title: '宗门首领', content: `宗门首领已被击败，你的伤害排在第${rank}名。` });
    tell(player, Tip.BOSS_WON, rank);
    did(player, { kind: 'guildBoss', rank });
  }
  // Also for who looks at the page: it would go on inviting him.
  showRankings(game, [...game.players.values()].filter(guildOf));
  map.closeAfter(AFTERMATH);
  for (const player of map.players)
    player.send(SC180_CopyInsideInfoSchema, {
      monsterCount: 1,
      killCount: 1,
      endTime: game.now() + AFTERMATH,
    });
  for (const player of game.players.values()) ready(player);
}

export const ready = (player: Player) =>
  showButton(player, ActivityIds.GUILD_BOSS, currentFight(player.game).isWon);

export function happened(player: Player, deed: Deed) {
  if (deed.kind === 'leaveGuild' && isThere(player)) leaveCopy(player);
}

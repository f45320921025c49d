/*
 * Runs the players' side of the field bosses: the page with bosses and counts, the way into a
 * fight, and what a blow or a death means for it. The fights themselves and the challenge counts
 * are kept elsewhere; the functions here look them up afresh by player and type. Whatever changes
 * a count ends in one shared step that sends the page, the follow tips and the daily tasks, and
 * sets the recovery alarms anew.
 */
import * as copymap from '#proto/copymap';
import type { TbFieldBoss } from '../../../src/modules/battleBoss/TbFieldBoss';
import {
  abyssKind,
  allowanceOf,
  fieldKinds,
  rareKind,
  TIP_COOLING,
  ID_RARE_BOSS,
  ID_FIELD_BOSS,
} from '../../../src/modules/battleBoss/terms';
import { HuoYueDuTaskMainEnum as Daily } from '../../../src/modules/daily/tables';
import { fastBuyId } from '../../../src/modules/shop/terms';
import { UIEnum } from '../../../src/ui/UIEnum';
import { tell } from '../amounts';
import { BossFight, fightOf, fightsOf, helpedBy } from '../bosses/BossFight';
import { fieldEntry, fieldRows, hasChallenge, mapOf, revivalsOf } from '../bosses/bossStates';
import { Challenges, fieldSetting } from '../bosses/Challenges';
import type { Fighter } from '../combat/Fighter';
import type { Hit } from '../combat/hooks';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import type { Deed } from '../rules/deeds';
import { mayEnter } from '../rules/entering';
import { boughtToday, buyableToday } from '../rules/purchases';
import { demandOpen, isOpen } from '../rules/systems';
import { TIP_NOT_BACK, TIP_TOO_FEW_LEFT } from '../rules/tips';
import { showFollows } from './battleBossFollows';
import { leaveCopy } from './copy';
import { showDaily } from './daily';

/** Milliseconds before its revival in which one may come and wait: a client's clock may be ahead. */
const EARLY = 10_000;

/**
 * Ties a boss type to its system, its page for the red dot and its daily task. enterFight looks a
 * row's type up here without a fallback, so each type that can be entered needs an entry.
 */
const kinds = [
  { type: rareKind.type, system: ID_RARE_BOSS, page: 2, daily: Daily.WORLDBOSS },
  { type: abyssKind.type, system: ID_FIELD_BOSS, page: 3, daily: Daily.ABYSSBOSS },
];

/**
 * Asking for a boss first spares ordinary targets the search through the fights. A fight is
 * matched by the very fighter, not by an id.
 */
const fightAgainst = (target: Fighter) =>
  target.isBoss ? [...fightsOf(target.map.game)].find(({ boss }) => boss === target) : undefined;
const reminders = (player: Player) => player.keep('boss reminders', () => ({ ids: [] as string[] }));
const shopIdOf = (player: Player, type: number) => fastBuyId(new Challenges(player, type).itemId);

function show(player: Player, type: number) {
  const fights = [...fightsOf(player.game)];
  // The player count stays undefined for a boss that has no fight running.
  const list = fieldRows(type).map((row) => ({
    ...fieldEntry(player, row),
    playerCount: fights.find((fight) => fight.row === row)?.map.travellers.size,
  }));
  // The type comes from the client. If no boss has it, the list is empty and no counts are looked
  // up for it.
  const counts = list.length ? new Challenges(player, type).state : {};
  player.send(copymap.SC1048_YeWaiBossInfoSchema, {
    type,
    list,
    remindList: reminders(player).ids,
    ...counts,
  });
}

/** His counts have changed: for the page, the tips of followed bosses, and the day's tasks. */
function showCounts(player: Player, type: number) {
  show(player, type);
  showFollows(player);
  showDaily(player);
  // A changed count can move the next recovery. The alarm itself ends up here again, so one
  // recovery sets the wait for the next.
  awaitRecoveries(player);
}

function awaitRecoveries(player: Player) {
  for (const { type } of fieldKinds) {
    const { resetCd } = new Challenges(player, type).state;
    // A recovery time of 0 means that nothing is recovering, and Infinity keeps the alarm from
    // going off at once.
    player.setAlarm(`boss recovery ${type}`, resetCd || Infinity, () => showCounts(player, type));
  }
}

function enterFight(player: Player, row: TbFieldBoss) {
  const { system } = kinds.find(({ type }) => type === row.type)!;
  if (!demandOpen(player, system)) return;
  // The first obstacle found is the only one he is told of. A boss due in 8 seconds lets him in,
  // one due in 12 does not, and one without a revival time counts as present. Last comes the
  // challenge itself, which may be lacking if he is helped by another.
  if ((revivalsOf(player.game)[row.id] ?? 0) > player.game.now() + EARLY) tell(player, TIP_NOT_BACK);
  else if (new Challenges(player, row.type).state.enterCd > player.game.now())
    tell(player, TIP_COOLING, fieldSetting('CoolingTime'));
  else if (!hasChallenge(player, row) && !helpedBy(player, row.id)) tell(player, TIP_TOO_FEW_LEFT);
  else BossFight.join(player, row);
}

/**
 * True means that the map belongs to a field boss, even if the entry was refused. The refusal has
 * then been told, and the transfer is not to be tried another way.
 */
export function takesTransfer(player: Player, mapId: string): boolean {
  const row = fieldRows().find((one) => mapOf(one) === mapId);
  if (row) enterFight(player, row);
  return !!row;
}

export const messages = [
  on(copymap.CS1048_YeWaiBossInfoSchema, (player, { type }) => show(player, type)),
  on(copymap.CS1049_YeWaiBossClickRemindSchema, (player, { id, isClick }) => {
    const kept = reminders(player);
    // Removing the id first serves both wishes: it is the whole of unticking, and it prevents a
    // duplicate when the boss is ticked again. Ids that no boss has are not added.
    kept.ids = kept.ids.filter((one) => one !== id);
    if (isClick && fieldRows().some((row) => row.id === id)) kept.ids.push(id);
    player.send(copymap.SC1049_YeWaiBossClickRemindSchema, { remindList: kept.ids });
  }),
  on(copymap.CS1051_OutYeWaiBossMapSchema, (player) => fightOf(player) && leaveCopy(player)),
  on(copymap.CS1055_YeWaiBossShowInfoSchema, (player) => fightOf(player)?.showRanking(player)),
];

export const ready = awaitRecoveries;
/**
 * The counts may differ on a new day, so both the page and the alarms are renewed for each field
 * kind.
 */
export const newDay = (player: Player) => fieldKinds.forEach(({ type }) => showCounts(player, type));

// ---------------------------------------------------------------- the fight

export const mayAttack = (_attacker: Fighter, target: Fighter) =>
  fightAgainst(target)?.isShielded ? false : undefined;
export const struck = ({ target }: Hit) => fightAgainst(target)?.findOwner();
export function died(victim: Fighter) {
  const fight = fightAgainst(victim);
  if (!fight) return;
  // Settled before the pages go out, so that they are built from the state after the fight. They
  // go to all players in the game, not just to those on the boss's map.
  fight.settle();
  // Nobody is to set out for it now.
  for (const player of victim.map.game.players.values()) show(player, fight.row.type);
}

export const revival: Feature['revival'] = (player) =>
  fightOf(player) && { cost: [{ of: 'gold', count: Number(fieldSetting('FastConsume')) }] };

// ---------------------------------------------------------------- counts

export const uses: Feature['uses'] = {
  M_BossCount(player, type, count) {
    new Challenges(player, Number(type)).add(count);
    // Put off until later in the turn, so that the page is not sent in the middle of using the
    // item.
    player.game.turn.later(() => showCounts(player, Number(type)));
    return 0;
  },
};

export function happened(player: Player, deed: Deed) {
  if (deed.kind === 'fieldBoss') showCounts(player, deed.type);
}

/** After the day's last purchase the page has no button left to use it. */
export function credits(player: Player, itemId: string, count: number): boolean {
  // Finds the kind whose challenge item this is. False leaves the item to the caller; true says
  // that it has become challenges instead, so that two items add two to the count.
  const kind = fieldKinds.find(({ type }) => new Challenges(player, type).itemId === itemId);
  if (!kind) return false;
  new Challenges(player, kind.type).add(count);
  player.game.turn.later(() => showCounts(player, kind.type));
  return true;
}

export function redDots(player: Player) {
  // Stricter than the entry: the ten seconds of early coming do not count here, so the dot waits
  // until the boss is really back. He must also have a challenge left and be allowed on the map.
  const isWaiting = (row: TbFieldBoss) =>
    (revivalsOf(player.game)[row.id] ?? 0) <= player.game.now() &&
    hasChallenge(player, row) &&
    mayEnter(player, mapOf(row));
  return Object.fromEntries(
    kinds.map(({ type, system, page }) => [
      `${UIEnum.BATTLE_BOSS}_${page}`,
      isOpen(player, system) && fieldRows(type).some(isWaiting),
    ]),
  );
}

/**
 * Gives each daily task a test of its own, so a fight against one type does not count for the task
 * of the other.
 */
export const dailyDeeds: Feature['dailyDeeds'] = Object.fromEntries(
  kinds.map(({ type, daily }) => [daily, (deed: Deed) => deed.kind === 'fieldBoss' && deed.type === type]),
);

/**
 * Worked out on each call, as the challenges left and today's purchases change. A shop id missing
 * from the purchases means that none were made.
 */
export const dailyEntries: Feature['dailyEntries'] = Object.fromEntries(
  kinds.map(({ type, daily }) => [
    daily,
    (player: Player) => ({
      left: new Challenges(player, type).left,
      buyable: buyableToday(player, allowanceOf(type), boughtToday(player)[shopIdOf(player, type)] ?? 0),
    }),
  ]),
);

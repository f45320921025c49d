/*
 * Runs the fights against personal and welfare bosses, from the request to enter up to the spoils.
 * An entrance checks the count left and the time of return, then starts a copy; the price is taken
 * only when that copy ends in victory. A win then writes the count and the time of return into the
 * player's career, from which the list, the red dots and the daily page are worked out anew. Apart
 * from this, the recycling message trades items by the boss diamond table.
 */
import {
  CS1041_PersonBossRecycleSchema,
  CS1044_PersonBossInfoSchema,
  SC1040_GetPersonBossRewardSchema,
  SC1044_PersonBossInfoSchema,
} from '#proto/copymap';
import { GameEnum } from '../../../src/core/GameEnum';
import { tableIdOf, readEntries } from '../../../src/core/helpers/goods';
import { paramOf } from '../../../src/core/tables/derived';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { MINUTE } from '../../../src/core/timeUnits';
import {
  bossTables,
  type PersonalBossBaseVo,
  battleBossTabBase,
} from '../../../src/modules/battleBoss/tables';
import { EntryPrice, PersonalBossType } from '../../../src/modules/battleBoss/terms';
import { HuoYueDuTaskMainEnum as Daily } from '../../../src/modules/daily/tables';
import { UIEnum } from '../../../src/ui/UIEnum';
import { tell } from '../amounts';
import {
  careerOf,
  isFirst,
  personalEntry,
  personalRows,
  tellOfPersonal,
  useFirstChallenge,
  winsToday,
} from '../bosses/bossStates';
import { giveSpoils } from '../bosses/spoils';
import { type CopyRun, startCopy } from '../copies/CopyRun';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { countOf, meets } from '../rules/conditions';
import type { Deed } from '../rules/deeds';
import { mayEnter } from '../rules/entering';
import { itemPairs } from '../rules/itemPairs';
import { TIP_NOT_BACK, TIP_TOO_FEW_LEFT } from '../rules/tips';
import { canPay, type Terms, trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { showDaily } from './daily';

// Milliseconds: of a fight, and until a beaten boss is back.
const LASTS = 3 * MINUTE;
/**
 * Counted from the victory, not from the entrance.
 */
const RETURN = 10 * MINUTE;
const TIP_NOT_CHARGED = 21_102;

/**
 * Ties each type of boss to its page in the boss window, for the red dots, and to its entry on the
 * daily page.
 */
const pages = [
  { type: PersonalBossType.PERSONAL, page: 1, daily: Daily.PERSIONBOSS },
  { type: PersonalBossType.WELFARE, page: 4, daily: Daily.WELFAREBOSS },
];

/**
 * Undefined for a map that is no personal boss's. A row's id is also its map's id, so the two
 * serve for each other below.
 */
const rowOf = (mapId: string): PersonalBossBaseVo | undefined => rowsOf(bossTables.personalBossDic)[mapId];
const show = (player: Player) =>
  player.send(SC1044_PersonBossInfoSchema, { data: personalRows().map((row) => personalEntry(player, row)) });

/**
 * Answers the tip that says why he may not fight now, or undefined if he may. A used-up count is
 * told before a boss that is not back.
 */
function refusalOf(player: Player, row: PersonalBossBaseVo): number | undefined {
  const { leftCount, time } = personalEntry(player, row);
  if (leftCount <= 0) return TIP_TOO_FEW_LEFT;
  return time > player.game.now() ? TIP_NOT_BACK : undefined;
}

/** What the map's conditions ask for is the price of a victory; a first challenge keeps its ticket. */
function priceOf(player: Player, mapId: string): Terms {
  // The conditions are read by kind: gold and ticket may both be asked, or either, or neither.
  // Without any the price is an empty list.
  const { enterCheckFuncs: kinds, enterCheckParams: params } = rowsOf(sharedTables.tbMapPublicData)[mapId];
  const gold = paramOf(kinds, params, EntryPrice.GOLD);
  const ticket = isFirst(player, mapId) ? undefined : paramOf(kinds, params, EntryPrice.ITEM);
  return [...itemPairs(ticket ?? ''), ...(gold ? [{ of: 'gold', count: Number(gold) } as const] : [])];
}

/** The red dots hear of each boss that comes back. */
function awaitReturns(player: Player) {
  // An entry without a time counts as 0 and is passed over like one whose time is past. Each boss
  // has an alarm name of its own, so one does not replace another.
  for (const [id, time = 0] of Object.entries(careerOf(player).backAt))
    if (time > player.game.now()) player.setAlarm(`personal boss ${id}`, time);
}

/** Only a victory takes a count, as it takes the price. */
function win(player: Player, row: PersonalBossBaseVo, { isOfToday }: CopyRun) {
  // Called after the price is paid. That order matters, since the price depends on whether this is
  // still his first challenge, and the next step uses that up.
  const { id, type, monsterId, rewardStr } = row;
  // The call stands before the type check so that it runs for welfare bosses too, though only a
  // personal boss is free of the count.
  const isFree = useFirstChallenge(player, id) && type === PersonalBossType.PERSONAL;
  // A run that began on another day leaves today's count alone.
  if (!isFree && isOfToday) winsToday(player)[id] = (winsToday(player)[id] ?? 0) + 1;
  careerOf(player).backAt[id] = player.game.now() + RETURN;
  awaitReturns(player);
  const spoils = giveSpoils(player, monsterId, itemPairs(rewardStr));
  player.send(SC1040_GetPersonBossRewardSchema, {
    success: true,
    items: spoils.map((goods) => ({ key: tableIdOf(goods), value: goods.count })),
  });
  // Sent after the count and the time of return are written, as both go into the list.
  show(player);
  showDaily(player);
  tellOfPersonal(player, row);
}

export const copyEntrances: Feature['copyEntrances'] = {
  [GameEnum.MAP_COPY_TYPE_PERSONAL_BOSS](player, { mapId }) {
    const row = rowOf(mapId);
    if (!row) return;
    // Checked at the entrance only; what he can pay is looked at when the fight ends.
    const refusal = refusalOf(player, row);
    if (refusal) return tell(player, refusal);
    startCopy(player, mapId, {
      lasts: LASTS,
      losesOnDeath: true,
      ended(run, outcome) {
        // Worked out at the end, while a first challenge still counts as one. The trade is tried
        // only after a victory, so a lost fight costs nothing.
        const price = priceOf(player, mapId);
        // Who has spent it since he came in is told so, and may come again.
        if (outcome === 'won' && trade(player, price)) return win(player, row, run);
        run.send(SC1040_GetPersonBossRewardSchema, { success: false });
        // Only where there was a price to spare him. A victor who could not pay gets the failure
        // without this tip.
        if (outcome !== 'won' && price.length) tell(player, TIP_NOT_CHARGED);
        return false;
      },
    });
  },
};

export const messages = [
  on(CS1044_PersonBossInfoSchema, show),
  /** As many trades as he can make; with too few for one, he is told so. */
  on(CS1041_PersonBossRecycleSchema, (player, { id }) => {
    const row = rowsOf(battleBossTabBase.tbBossDiamondData)[id];
    if (!row) return;
    const [itemId, needed] = row.counsumePars;
    // Holding 25 with 10 needed makes 2 trades. Holding 5 gives 0, raised to 1, so that the trade
    // is still tried and fails.
    const times = Math.max(Math.floor(countOf(player, itemId) / Number(needed)), 1);
    trade(player, readEntries(row.cost, row.costPar), readEntries(row.award, row.awardPar), { times });
  }),
];

/**
 * The alarms are set again from the times kept in his career.
 */
export const ready = awaitReturns;
export const newDay = show;

const ofType = (type: number) => personalRows().filter((row) => row.type === type);

/**
 * A page lights up if at least one of its bosses can be entered, is back, has a count left, and
 * could be paid for now. The last goes further than the entrance, which does not ask for the
 * price.
 */
export const redDots = (player: Player) =>
  Object.fromEntries(
    pages.map(({ type, page }) => [
      `${UIEnum.BATTLE_BOSS}_${page}`,
      ofType(type).some(
        (row) =>
          mayEnter(player, row.id) && !refusalOf(player, row) && canPay(player, priceOf(player, row.id)),
      ),
    ]),
  );

/**
 * Built once, when the module loads. A finished dungeon counts for the entry whose type its map's
 * row has; other maps have no row and count for none.
 */
export const dailyDeeds: Feature['dailyDeeds'] = Object.fromEntries(
  pages.map(({ type, daily }) => [
    daily,
    (deed: Deed) => deed.kind === 'dungeon' && rowOf(deed.mapId)?.type === type,
  ]),
);

export const dailyEntries: Feature['dailyEntries'] = Object.fromEntries(
  pages.map(({ type, daily }) => [
    daily,
    (player: Player) => {
      // Only bosses whose map level and conditions he meets are summed: counts of 2 and 1 left
      // make 3. No further entries can be bought.
      const { lv } = player.common;
      const listed = ofType(type).filter(
        ({ id, checkFun, checkParam }) =>
          rowsOf(sharedTables.tbMapPublicData)[id].limitLevel <= lv && meets(player, checkFun, checkParam),
      );
      return { left: listed.reduce((sum, row) => sum + personalEntry(player, row).leftCount, 0), buyable: 0 };
    },
  ]),
);

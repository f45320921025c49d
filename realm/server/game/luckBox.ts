/*
 * Gives a player lucky boxes now and then when he loots, and lets him turn their cards for prizes
 * until they run out. A box is stored with its end time and, for each prize, the card that showed
 * it; whether it still waits, how many cards are turned and what the next one costs follow from
 * that. Reads go through boxesOf, which leaves out boxes that have ended, and each change of the
 * waiting list is told to the client with the ids that remain.
 */
import {
  CS2881_LuckBoxInfoSchema,
  CS2882_LuckBoxLotterySchema,
  CS2883_LuckBoxCloseSchema,
  SC2880_LuckBoxIconSchema,
  SC2881_LuckBoxInfoSchema,
} from '#proto/luckbox';
import { readEntries } from '../../../src/core/helpers/goods';
import { MINUTE } from '../../../src/core/timeUnits';
import { DRAGON_SOUL } from '../../../src/modules/dragonEquip/tables';
import { CARDS, luckBoxTables, REPLY_TO_FLIP } from '../../../src/modules/luckBox/tables';
import { messageId } from '../../../src/net/messageId';
import {
  BRONZE_BOX,
  GOLD_BOX,
  GREAT_POTION,
  IRON,
  LUCK_STONE,
  MAGIC_KEY,
  SKILL_BOOK,
  SKILL_PAGE,
  STAR_STONE,
  STONE,
} from '../../content/items';
import { TREASURE_KEY } from '../../content/tables/treasurePools';
import { tell } from '../amounts';
import { type Feature, on } from '../feature';
import { inventoryOf } from '../items/Inventory';
import type { Player } from '../Player';
import type { Deed } from '../rules/deeds';
import { drawByWeight } from '../rules/draws';
import { TIP_INVALID } from '../rules/tips';
import { items, trade } from '../rules/trade';
import { fortuneOf, isLucky } from '../rules/windfalls';
import { rowsOf } from '../tables';

const ODDS = 0.15;
const LASTS = 30 * MINUTE;
/**
 * No further box is granted while this many wait.
 */
const MOST_WAITING = 5;

/** Item, count and weight. */
const prizes = (
  [
    [SKILL_BOOK, 1, 1],
    [GOLD_BOX, 1, 2],
    [TREASURE_KEY, 3, 2],
    [DRAGON_SOUL, 5, 3],
    [STAR_STONE, 2, 4],
    [MAGIC_KEY, 1, 5],
    [LUCK_STONE, 3, 8],
    [SKILL_PAGE, 3, 10],
    [BRONZE_BOX, 2, 12],
    [STONE, 8, 14],
    [IRON, 15, 16],
    [GREAT_POTION, 15, 16],
  ] as const
).map(([id, count, weight], index) => ({ id, count, weight, index }));

interface Box {
  id: number;
  endTime: number;
  /** For each prize the card that has revealed it, or 0. */
  cards: number[];
}

/**
 * The last id is kept beside the boxes and just goes up, so a new box never gets the id, or the
 * alarm's name, of an earlier one.
 */
const keptOf = (player: Player) => player.keep('luckBoxes', () => ({ lastId: 0, boxes: [] as Box[] }));
/**
 * Ended boxes are hidden at once but stay stored until grant or a close writes the filtered list
 * back.
 */
const boxesOf = (player: Player) => keptOf(player).boxes.filter(({ endTime }) => endTime > player.game.now());
const boxOf = (player: Player, id: number) => boxesOf(player).find((box) => box.id === id);
/**
 * Cards count from 1, so a 0 means that the prize is still hidden.
 */
const flipsOf = (box: Box) => box.cards.filter(Boolean).length;
const waiting = (player: Player) => ({ ids: boxesOf(player).map(({ id }) => id) });

/**
 * Without a box the answer is success: false and the rest undefined, so a request for one that has
 * ended still gets a reply.
 */
const describe = (box: Box | undefined) => ({
  success: !!box,
  endTime: box?.endTime,
  num: box && flipsOf(box),
  luckBoxItem: box && prizes.map(({ id, count, index }) => ({ id, count, position: box.cards[index] })),
});

/** Tells him when it has run out. */
function watch(player: Player, { id, endTime }: Box) {
  // At the end time itself the box no longer passes boxesOf, so the list sent by the alarm is
  // already without it.
  player.setAlarm(`luckBox ${id}`, endTime, () => player.send(SC2880_LuckBoxIconSchema, waiting(player)));
}

function grant(player: Player) {
  const kept = keptOf(player);
  const box = { id: ++kept.lastId, endTime: player.game.now() + LASTS, cards: prizes.map(() => 0) };
  kept.boxes = [...boxesOf(player), box];
  watch(player, box);
  player.send(SC2880_LuckBoxIconSchema, { ...waiting(player), id: box.id });
}

function flip(player: Player, id: number, position: number) {
  const box = boxOf(player, id);
  if (box) {
    // The price depends on how many cards are turned: after two, row 3 applies. Where the table
    // has no further row, no more cards can be turned.
    const cost = rowsOf(luckBoxTables.luckBoxDic)[flipsOf(box) + 1];
    // The card must be between 1 and CARDS and not yet turned in this box.
    if (!cost || position < 1 || position > CARDS || box.cards.includes(position))
      return tell(player, TIP_INVALID);
    const isFlipped = inventoryOf(player).transaction(() => {
      // Shown prizes are left out, so their weight is gone from the draw. The weights add up to
      // 93, so the skill book comes first with 1 in 93; once IRON with its 16 is out, it has 1 in
      // 77. The ! needs at least one hidden prize.
      const prize = drawByWeight(
        player.game,
        prizes.filter(({ index }) => !box.cards[index]),
      )!;
      const price = readEntries(cost.consumItem, cost.consumPar);
      // Price and prize change hands in one trade. If it fails, the card isn't marked and the box
      // stays as it was.
      if (!trade(player, price, [items(prize.id, prize.count)])) return false;
      box.cards[prize.index] = position;
      return true;
    });
    if (!isFlipped) return;
  }
  // Reached after a successful flip and also when there is no such box, which the client then
  // learns from success: false. The reply goes out under the id of the lottery request.
  player.send(
    SC2881_LuckBoxInfoSchema,
    { ...describe(box), tyep: REPLY_TO_FLIP },
    messageId(CS2882_LuckBoxLotterySchema),
  );
}

export const messages = [
  on(CS2881_LuckBoxInfoSchema, (player, { id }) =>
    player.send(SC2881_LuckBoxInfoSchema, describe(boxOf(player, id))),
  ),
  on(CS2882_LuckBoxLotterySchema, (player, { id, position }) => flip(player, id, position)),
  on(CS2883_LuckBoxCloseSchema, (player, { id }) => {
    // Closing gives up the box with the cards that are still hidden, and clears out ended ones on
    // the way.
    keptOf(player).boxes = boxesOf(player).filter((box) => box.id !== id);
    player.send(SC2880_LuckBoxIconSchema, waiting(player), messageId(CS2883_LuckBoxCloseSchema));
  }),
];

export function ready(player: Player) {
  for (const box of boxesOf(player)) watch(player, box);
  // Also that there are none: after a lost line his page may still have the button of one that has ended.
  player.send(SC2880_LuckBoxIconSchema, waiting(player));
}

export function happened(player: Player, { kind }: Deed) {
  // The luck is drawn last, so other deeds and a full list use up no draw.
  if (kind === 'loot' && boxesOf(player).length < MOST_WAITING && isLucky(player, ODDS)) grant(player);
}

export const commands: Feature['commands'] = {
  /** "@fortune 1000" makes lucky boxes and lucky booms so many times as likely; 0 ends them. */
  fortune(player, factor) {
    // Text that is no number becomes NaN and fails this test, as does a negative factor; the
    // command then answers false.
    const isSound = Number(factor) >= 0;
    if (isSound) fortuneOf(player).factor = Number(factor);
    return isSound;
  },
};

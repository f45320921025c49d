/*
 * Sets up the gold god event: the window for entering its map, the link to that window, what the
 * waves and the god drop, and the texts shown during it.
 */
import { ActivityIds } from '../../../../src/core/ActivityIds';
import { standIns } from '../../../../src/core/helpers/goods';
import { mapEnterTables } from '../../../../src/modules/mapEnter/tables';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { GOLD_GOD, GOLD_GOD_MAP, WAVE_HOARD } from '../../maps/places/goldGod';
import { drops, type Throw } from '../drops';
import { rows, texts, tips } from '../rows';
import { links } from '../systems';

/**
 * Exported so that others can point to the event by the same id.
 */
export const GOLD_GOD_LINK = 20203;
/**
 * The id of the entry row, which the link passes on in `extras`. It equals the link's id but
 * belongs to another table.
 */
const ENTRY = 20203;

/** So many heaps of gold, and as many of coins. */
const hoard = (heaps: number) =>
  Array.from({ length: heaps }).flatMap((): Throw[] => [
    [standIns.gold, 1, [1, 3]],
    [standIns.bindMoney, 1, [500, 1500]],
  ]);

/**
 * A cleared wave drops `hoard(2)`, four throws with gold and coins in turn; the god drops
 * `hoard(5)`, which makes ten.
 */
export default [
  rows(mapEnterTables.mapEnterLgfVos, [
    { id: ENTRY, mapId: GOLD_GOD_MAP, titlePar: 'caishen', countDown: 5 },
  ]),
  links({
    [GOLD_GOD_LINK]: {
      name: '散宝财神',
      icon: 'goldGod',
      activity: ActivityIds.GOLD_GOD,
      opens: [UIEnum.MAP_ENTER_LGF],
      extras: [ENTRY],
    },
  }),
  drops(WAVE_HOARD, hoard(2)),
  drops(GOLD_GOD, hoard(5)),
  texts({
    3847: '清空这一波护宝妖，即可拾取散落的元宝。',
    3848: '降服财神，拾取他散落的元宝与铜钱。',
    3849: '活动倒计时 ',
  }),
  tips({
    339: [
      '1. 三波护宝妖过后，财神降临。',
      '2. 每清空一波、降服财神，都会散落元宝与铜钱，请及时拾取。',
      '3. 每场只能降服财神一次。中途离开，本场内可以回来接着打那一波。',
    ].join('\\n'),
    20203: '本场财神已被降服，请等待下一场',
  }),
];

import { list, names, optionalList, str, u32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A layer of the tower. */
export class RuneTowerVo extends record({
  /** From 1. */
  skyCloseId: u32,
  skyname: str,
  /** For the server: the spawn of its boss, and all that its first clearing pays ("item,count;…"). */
  bossid: names('monster', str),
  reward: str,
  /** "checkLevel" or "checkZhuanShengLevel", and the level. */
  checklvmagic: str,
  lv: str,
  /** The template of its boss. */
  monsterId: names('monster', str),
  /** "item,count" */
  showicon: optionalList(';'),
  /** What is offered after a failure. */
  failgiftkey: list(';'),
  failgifticon: list(';'),
  failygiftlink: names('link', list(';')),
  /** Empty, or "number;item,count". */
  specialitem: str,
}) {}

/** "mapId"; "payGod", the gold for a sweep; "outTime", the milliseconds that a result shows. */
export class RuneContentVo extends record({ id: str, content: str }) {}

/** The `check` of an unlock that is shown by a picture. */
export const UNLOCK_PICTURE = 'checkUnlock';

/** What clearing the layer `id` brings. `itemid` is a picture of "GameMain", or "item,count". */
export class RuneUnlockVo extends record({ id: u32, check: str, itemid: str }) {}

/** A pool of the wheel: "item,count" for each sector. */
export class RuneRewardVo extends record({ id: u32, rewardValue: list(';') }) {}

export const WHEEL_SECTORS = 10;
/** So many layers cleared earn one draw of the wheel. */
export const LAYERS_PER_DRAW = 3;
export const TIP_NO_DRAW_LEFT = 442;

/** Refusals that the client and the realm both tell. */
export const RuneTowerTip = {
  /** Takes the level that the layer asks for. */
  LEVEL: 465,
  ALL_CLEARED: 467,
  NOTHING_CLEARED: 700,
  NO_SWEEP_LEFT: 701,
} as const;

export const runeTowerTables = {
  runeinfo: byKey('map_tongtianta_1', RuneTowerVo, 'skyCloseId'),
  runecontent: byKey('map_tongtianta_2', RuneContentVo),
  runeunlock: byKey('map_tongtianta_4', RuneUnlockVo),
  runereward: byKey('map_tongtianta_5', RuneRewardVo),
};

/** `type` of message 1301. */
export const SweepType = { FREE: 0, PAID: 1 } as const;
export type SweepType = (typeof SweepType)[keyof typeof SweepType];

/** The `chllangeType` of a climb layer by layer. */
export const LAYER_BY_LAYER = 1;

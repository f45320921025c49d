import { flag, i16, i32, i8, list, lists, numeric, optionalList, str } from './fieldTypes';
import { record } from './record';

// Records of a few columns and no rules of their own, read through `TabBaseModel`.

// Named settings.

export class TbContent extends record({ id: str, content: str }) {}
export class TbValue extends record({ id: str, value: str }) {}
export class TbParam extends record({ id: str, param: str }) {}

// Maps.

/** Texts of a condition of `ConfigModel.checkCondition`, or of a group of them. */
export class TbMapEnterCondition extends record({
  id: str,
  /** What is needed. */
  viewStr: str,
  /** Why not. */
  tipStr: str,
}) {}

/** What a map recommends to those who enter it. */
export class TbMapEnterTip extends record({
  id: i32,
  mapSkin: str,
  /** Gift packs, and the names of their buttons. */
  condition: optionalList(';'),
  skillName: optionalList(';'),
}) {}

/** A window that enters a map after so many seconds. */
export class TbMapEnterLgf extends record({ id: i32, mapId: str, titlePar: str, countDown: i32 }) {}

/** A stage of a floor of the VIP trial. */
export class TbVipCopyGuanqiaVo extends record({
  /** The floor. */
  ceng: i32,
  /** Counts from 1 on each floor. */
  id: i32,
  mapId: str,
  rewardMagic: str,
  rewardParam: str,
  /** Spawn of its boss. */
  monsterRefreshId: str,
}) {}

/** A layer of the tower of the empyreal event. */
export class TbEmpyrealMap extends record({
  /** The map. */
  id: str,
  layer: i32,
  /** Kills that lead to the next layer; 0 on the last one. */
  killNum: i32,
  /** What death costs there. */
  punishModel: i32,
  rewardArr: lists(';', ','),
}) {}

// Sounds and the main screen.

export class TbSound extends record({
  id: str,
  /** File name without folder and ending. */
  res: str,
  /** 1: silent while a window is open. */
  par: i8,
  /** Sounds of one type above 0 share their pause. */
  type: i8,
  /** The pause in milliseconds. */
  cd: i32,
}) {}

export class TbActivityIcon extends record({ id: str, sysID: i32, iconSkin: str }) {}

export class TbMainNotice extends record({ id: i32, name: str, linkID: i32, sort: i32 }) {
  /** Its red dot is on. */
  isShowHongDian = false;
}

/** How much larger a window is on phones. */
export class TbMobileZoom extends record({ id: str, zoom: numeric }) {}

/** What an edition of a publishing platform takes part in; an empty platform means any. */
export class TbPlatformInfo extends record({ id: i32, pid: str, subpid: str, actIds: list(',') }) {}

// Skills and buffs.

export class TbBuffDisplayType extends record({
  /** One of `PLAYER_BUFF` in `BuffType`. */
  id: str,
  index: i32,
  buffVisible: flag,
  buffTitle: str,
  buffIcon: str,
  exType: str,
}) {}

export class TbRoleSkillDescribe extends record({ skillID: str, type: i8, describe: str }) {}

/** A place for a book of a secret skill, or for a rune: what opens it. */
export class TbPlace extends record({ id: i32, needGod: str, addExp: str }) {}

// Items.

export class TbRuneItem extends record({ id: str, type: i32 }) {}

/** A box that lets the player choose. */
export class TbSelectItem extends record({ id: str }) {}

export class TbMagicBox extends record(
  {
    id: str,
    costType: str,
    costValue: str,
    /** Comes with any prize. */
    bindMoney: i32,
    /** Item, count and weight of each; at most eleven, and no item twice. */
    prizes: lists(';', ','),
  },
  { costValues: (row) => row.costValue.split(',') },
) {}

/** A kind of gold equipment. */
export class TbGoldEquipmentType extends record({
  id: i32,
  name: str,
  /** Its first `TbGoldEquipmentUpLevel`. */
  startID: i32,
  sysID: i32,
}) {}

/** The positions that make up a suit of legend equipment. */
export class TbLegendEquipRelation extends record(
  { type: i32, places: str },
  { place: (row) => row.places.split(',').map(Number) },
) {}

/** Where equipment for a position is obtained. */
export class TbForigingNoEquipLinkVo extends record({
  /** Rebirth level. */
  zsLv: i32,
  /** First and last position: "1-4". */
  equipPos: str,
  linkId: i32,
}) {}

// Arena, trials and draws.

export class TbArenaChallenge extends record({
  id: i32,
  /** Fights of the day that give it. */
  conts: i32,
  awardParam: str,
}) {}

export class TbArenaRank extends record({
  /** The rank. */
  id: i32,
  /** The mail that brings the reward. */
  email: i32,
  title: str,
}) {}

export class TbLilianAward extends record({ id: i32, lilianValue: i32, award: str, awardPar: str }) {}

export class TbLotteryCost extends record({
  /** Draws of one press, and the keys they cost. */
  id: i32,
  Itemid: str,
  /** Where the shop sells the key. */
  shopid: str,
}) {}

export class TbLotteryCount extends record({ key: i32, award: str, awardPar: str }) {
  isReceive = false;
}

export class TbTurnplate extends record({
  /** The spin. */
  id: i32,
  /** Points that all spins up to this one cost. */
  consumeIntegral: i32,
}) {}

// Offers and the battle pass.

export class TbDailyPreBuy extends record({
  id: i32,
  /** The good of the top-up table. */
  rechargeId: i32,
  awardPar: str,
}) {}

/** A level of the battle pass: free and paid rewards. */
export class TbZhanlingDefaultReward extends record({ id: i32, normal: str, pay: str, isFixed: i8 }) {}

/** What a season gives instead. */
export class TbZhanlingReward extends record({ season: i32, id: i32, normal: str, pay: str }) {}

export class TbZhanlingCycle extends record({ season: i16, cycle: i16, taskInfo: str }) {}

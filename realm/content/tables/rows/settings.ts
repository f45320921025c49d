import { standIns } from '../../../../src/core/helpers/goods';
import { propsTables } from '../../../../src/modules/bag/tables';
import { userTables } from '../../../../src/modules/user/tables';
import { rows, settingRows } from '../rows';
import { GOLD_PER_VOUCHER } from '../worth';
import { HIGHEST_LEVEL } from './levels';

/** The game's named settings. Times are in seconds unless told otherwise. */
const settings: Record<string, string> = {
  /** Size of the characters on the map. */
  roleScale: '1',
  /** Seconds without a click until the scene rests, and until the screen locks. */
  RestTime: '300',
  LockScreen: '900',
  /** Seconds for which the notice of a new level stands. */
  DisappearLevel: '2.5',
  /** Body, weapon and wings of the figure on an empty place of a ranking. */
  Listdefaultdisplay: '1;11;0',
  /** What worshipping the first of a ranking gives: kind, item and count. */
  MoBai: `e_AddItem,${standIns.bindMoney},5000`,
  /** Up to this level, which is the highest, an idle player goes on with the main line, after so many milliseconds. */
  autoTaskLevel: String(HIGHEST_LEVEL),
  autoTaskTime: '8000',
  /** The fourth: tiles within which automatic fight seeks monsters. */
  EnmityInfo: '50,50,50,28',
  mainMap: '1001',
  /** Gold for reviving on the spot, and the wait until one revives at the revive point. */
  reBirthGold: '10',
  autoFreeRebirthTime: '15',
  /** Milliseconds between two rounds of speech on the map, and between two return scrolls of a player in danger. */
  EfferVesce: '8000',
  huichengshi: '10000',
  // Bag and warehouse
  bagNumMax: '300',
  BagRecovery: '10',
  /** The red dot of recycling: with fewer free cells than this, or with more pieces to recycle. */
  BackpackCapacity: '6',
  BackpackEquipment: '39',
  /** The last page of the warehouse opens with a VIP level. */
  storeNumMax: '90',
  storeColNum: '6',
  storeRowNum: '5',
  AutoUseItem: '5',
  AutoUseEquip: '5',
  AutomaticUse: '3000',
  LongPress: '500;100',
  /** The share of its way that an icon covers in the first frame of its flight to the bag. */
  itemSpeed: '0.03',
  // Money
  chargeRatio: String(GOLD_PER_VOUCHER),
  InsufficientMoney: '1000',
  // Chat and mail
  WorldChatLv: '10;1',
  WorldChatCd: '10',
  SecretChatLv: '5;1',
  SecretChatCd: '3',
  FamilyChatLv: '1',
  TeamChatLv: '1',
  TeamChatCd: '3',
  teamlv: '10',
  teamPM: '6',
  teamRecruitCD: '30000',
  MailDeleteTime: '30',
  HudNoticeSpeed: '3.5',
  // The road of a player
  SysOpenDelay: '4000',
  /** Milliseconds until the begin-game screen starts by itself. */
  outotask: '15000',
  strategyLv: '20',
  AutoMountCD: '3000',
  ExhaustedHp: '60000',
  /** Healing costs the third number from the level of the first. */
  NpcAddHp: '30;0;500',
};

/** Cells beyond the first 60 are bought with gold, dearer from row to row. */
const bagCells = Array.from({ length: Number(settings.bagNumMax) - 60 }, (_, i) => ({
  id: 61 + i,
  costValue: 2 + Math.floor(i / 20),
}));

export default [rows(propsTables.bagExtends, bagCells), rows(userTables.gameSet, settingRows(settings))];

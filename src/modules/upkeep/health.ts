// What happens when the hero's life runs low: the flags by which `AutoUseItem` drinks or flees, and the warning.
import { PropertyType } from '#proto/property';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { SetType } from '../../core/SetType';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { Turns } from '../../ui/Turns';
import { showRelief } from '../../world/combat/results/hitNumbers';
import { AutoUseItem } from './AutoUseItem';

const { keys, state } = SetType;

/** The warning shows at this share of life, or less, after so many milliseconds without a further change. */
const LOW = 0.25;
/** Below this share he drinks the strongest that he has. */
const NEED = 0.4;
const WARNING_DELAY = 50;
/** Places in a map's `autoUseItemList`. */
const MapAllows = { MEDICINE: 0, BACK_ITEM: 2 };

/** Milliseconds within which a potion that was asked for has worked. */
const SIP = SECOND;
let usedAt = -Infinity;
let life = 0;

/** Who drinks by himself would not know that he has. */
function showPotion() {
  const before = life;
  life = Global.model.user.data.base[PropertyType.nowHp] ?? 0;
  if (life <= before || timer.currTimer > usedAt + SIP) return;
  usedAt = -Infinity;
  const hero = Global.model.entityMgr.getMainChar();
  if (hero) showRelief(hero, life - before);
}

export function watchHealth() {
  MessageManager.on(EventEnum.ITEM_USED, null, () => (usedAt = timer.currTimer));
  MessageManager.on(EventEnum.UPDATE_HP, null, () => {
    showPotion();
    upDateAutoUseItem();
    warnSoon();
  });
  MessageManager.on(EventEnum.SWITCH_MAP, null, () => {
    upDateAutoUseItem();
    HpTips();
  });
}

export function upDateAutoUseItem() {
  const use = AutoUseItem.instance;
  use.isUseMedicine = isDue(keys.USE_MEDICINE, MapAllows.MEDICINE);
  use.isInNeed = shareOfLife() < NEED;
  use.isUseBackItem = isDue(keys.USE_BACK_ITEM, MapAllows.BACK_ITEM);
}

function isDue(key: number, place: number): boolean {
  const { scene, settings } = Global.model;
  const [threshold, switched] = settings.getData(key)?.split(';') ?? [];
  const isAllowed = scene.curMapPublic?.autoUseItemList[place] === state.on;
  return isAllowed && switched === state.on && isAlive() && shareOfLife() < Number(threshold);
}

function shareOfLife(): number {
  const { base } = Global.model.user.data;
  return (base[PropertyType.nowHp] ?? 0) / base[PropertyType.maxHp];
}

/** The dead drink nothing, and have the revive window in place of a warning. */
const isAlive = () => shareOfLife() > 0;

const warnSoon = () => timer.once(WARNING_DELAY, HpTips, HpTips);

function HpTips() {
  const { scene, tips } = Global.model;
  if (!scene.currentMap) return warnSoon();
  // In a fight it would cover the fight. The first rest after it asks again.
  const isLow = shareOfLife() <= LOW && scene.curMapPublic?.bloodReturn === 1 && !Turns.isFighting();
  if (!isLow || !isAlive()) tips.hidehptips();
  // Whoever has just ticked that he wants no more of them still reads this one.
  else if (tips.isshowHptips) tips.showhptips();
}

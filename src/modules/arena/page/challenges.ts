// What is checked before the arena's page asks the server. Each tells the player why not.
import { TIP_REVIVE_FIRST } from '../../../core/commonWords';
import { contributions } from '../../../core/contributions';
import { Global } from '../../../core/Global';
import { refuse } from '../../../core/helpers/checks';
import { checkIsEnough } from '../../../core/helpers/requirements';
import { SceneProxy } from '../../../world/scene/SceneProxy';
import { ArenaTip, quickCosts, TOWN } from '../terms';

const TIP_GO_TO_TOWN = 484;
const TIP_BUY_ONE = 492;
const TIP_NO_PURCHASE_LEFT = 502;
const TIP_NOT_WITH_A_CART = 533;
/** The buy-count window's mode for the arena. */
const ARENA_ENTRIES = 1;

/** Asks for an opponent; answers whether it has. */
export function askForMatch(): boolean {
  const { arena, arenaProxy, autoPlay, scene } = Global.model;
  // Without the standing there is no count to check, so nothing is asked and no tip is shown.
  const info = arena.arenaInitInfo;
  if (!info) return false;
  if (arena.isClosed) return refuse(ArenaTip.CLOSED);
  // The answer is false even if he then buys one, since the purchase is settled later. He has to
  // ask again.
  if (info.leftCount <= 0) {
    offerOne(info.buyCount);
    return false;
  }
  if (scene.isInYaBiao) return refuse(TIP_NOT_WITH_A_CART);
  if (!mayLeaveMap()) return false;
  // Comes after all checks, so that a refusal leaves his automatic movement as it was.
  autoPlay.stopMove();
  arenaProxy.arenaMatch();
  return true;
}

/**
 * The map is checked before death, so whoever fails both is told of the map alone. Nothing is sent
 * if no `copies` contribution is there.
 */
export function enterArena() {
  const { arena, tips, user } = Global.model;
  if (!mayLeaveMap()) return;
  if (user.death) return tips.showTip(TIP_REVIVE_FIRST);
  tips.hidehptips();
  contributions.copies?.sendInCopyMap(arena.setting('mapId'));
}

/**
 * Outside the limited maps only PK combat holds him back. On one of them he is offered the
 * transfer to town, and the answer is false even if he agrees, because the tip is answered later.
 */
function mayLeaveMap(): boolean {
  const { arena, scene, tips, user } = Global.model;
  if (!arena.inLimitMap(scene.currentMapID)) return !user.data.pkCombat || refuse(ArenaTip.IN_PK);
  // The arena's page stays open for him.
  tips.showTip(TIP_GO_TO_TOWN, (yes) => yes && SceneProxy.instance.realSendSwitchMap(TOWN));
  return false;
}

/** In a day, at his nobility or another. */
const mostPurchases = (nobility?: number) => Global.model.noble.getAllowance('arenaBuy', nobility);

function offerOne(bought: number) {
  const { arena, arenaProxy, tips, user } = Global.model;
  // The larger of the two limits counts: a setting of 5 and an allowance of 3 permit 5.
  const most = Math.max(Number(arena.setting('buyNumber')), mostPurchases());
  if (bought >= most) return tips.showTip(TIP_NO_PURCHASE_LEFT);
  // Prices count from 1: after 3 purchases the fourth is priced, and the tip shows 3 of `most`.
  const price = arena.getPriceByNum(bought + 1);
  const buy = () =>
    checkIsEnough(['consumGold'], [price]) ? arenaProxy.arenaByCount(1) : user.diamondNotEnoughTip();
  tips.showTip(TIP_BUY_ONE, (yes) => yes && buy(), price, `${bought}/${most}`);
}

/**
 * The limit of the highest nobility is checked before his own. With 10 at the highest and 4 at
 * his, 4 purchases give `BOUGHT_ALL` and 10 give the tip that none is left. A standing that has
 * not come counts as no purchase.
 */
export function offerChallenges() {
  const { arena, noble, tips } = Global.model;
  const bought = arena.arenaInitInfo?.buyCount ?? 0;
  if (arena.isClosed) tips.showTip(ArenaTip.CLOSED_FOR_BUYING);
  else if (bought >= mostPurchases(noble.MaxLv)) tips.showTip(TIP_NO_PURCHASE_LEFT);
  else if (bought >= mostPurchases()) tips.showTip(ArenaTip.BOUGHT_ALL);
  else tips.showBuyCount('', ARENA_ENTRIES);
}

export function mayChallengeQuickly(): boolean {
  const { arena, noble } = Global.model;
  if (!noble.NobleConfigObj[noble.NobleLv]?.arenaCanQuick) return refuse(ArenaTip.NOT_NOBLE);
  if (!arena.arenaInitInfo?.leftCount) return refuse(ArenaTip.NONE_LEFT);
  // Enough of any one cost will do, measured for a single fight.
  const costs = quickCosts(arena.setting('fastChallenge'));
  return costs.some(([code, value]) => checkIsEnough([code], [value])) || refuse(ArenaTip.SHORT);
}

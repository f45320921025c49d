import { ActivityRewardStatusEnum } from '#proto/activity';
import { contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import type { TbMainActivity } from '../../core/tables/TbMainActivity';
import type { Claim } from '../widgets/ClaimButton';
import { takeTogether } from '../widgets/claimTogether';
import type { ActivityPanelVo, OpenActivitySubInfo } from './ActivityPanelVo';
import { hasPrice } from './terms';

const TEXT_TOP_UP = 3360;

/** Who knows the timed events. Their pages open only with him. */
export interface TimedEvents {
  /** The events of a window's tab that run. */
  getMainDataByTabAndView(tabType: number, panelType: number): TbMainActivity[];
  getActivityPanelInfoByMainId(mainId: string): ActivityPanelVo;
  /** Asks the server how an event stands. */
  activityRqst(mainId: string): void;
  /** Claims or buys, if the bag has so many free cells. */
  rewardActivity(mainId: string, subId: string, cells: number): void;
}

declare module '../../core/contributions' {
  interface Contributions {
    timedEvents: TimedEvents;
  }
}

export const timedEvents = () => contributions.timedEvents!;

export type PanelState = ActivityPanelVo;
export type SubState = OpenActivitySubInfo;

export const isClaimable = (sub: SubState | undefined) => sub?.status === ActivityRewardStatusEnum.NORECEIVE;
export const isClaimed = (sub: SubState | undefined) => sub?.status === ActivityRewardStatusEnum.RECEIVE;

/** For sale, but he can't use it. */
export const isNeedless = (sub: SubState | undefined) => sub?.status === ActivityRewardStatusEnum.NEEDLESS;

/** Claims or buys what the server offers, if the bag has room for its awards. */
export function claimSub(sub: SubState | undefined) {
  if (!sub || !isClaimable(sub)) return;
  const { mainId, awardItems, consumeItems } = sub.subData;
  timedEvents().rewardActivity(mainId, sub.subid, Global.model.props.cellsFor(awardItems, consumeItems));
}

/** What a `claimButton` is shown with. A press takes all that has been earned in the same event. */
export const claimOf = (sub: SubState | undefined, more?: Partial<Claim>): Claim => ({
  status: sub?.status ?? ActivityRewardStatusEnum.UNDERWAY,
  claim: () => claimEarned(sub),
  ...more,
});

function claimEarned(sub: SubState | undefined) {
  if (!sub) return;
  const { subActivityInfo } = timedEvents().getActivityPanelInfoByMainId(sub.subData.mainId);
  const isFree = (one: SubState) => !hasPrice(one.subData.completeCondition);
  const others = isFree(sub) ? subActivityInfo.filter((one) => isClaimable(one) && isFree(one)) : [];
  const dueOf = (one: SubState) => ({
    key: `${one.subData.mainId} ${one.subid}`,
    gains: one.subData.awardItems,
    claim: () => claimSub(one),
  });
  takeTogether(dueOf(sub), others.filter((one) => one !== sub).map(dueOf));
}

export const goTopUp = () => void Global.model.assist.toLink(GameEnum.LINK_ID_TOP_UP);

/** For what a top-up earns: gold, as all that leads there. */
export const toTopUp = () => ({
  go: goTopUp,
  goLabel: Lang.get(TEXT_TOP_UP),
  goSkin: 'Common/btn_yellow.png',
});

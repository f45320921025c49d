import { ActivityRewardStatusEnum } from '#proto/activity';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { ModelFacade } from '../../core/ModelFacade';
import type { Claim } from '../widgets/ClaimButton';

/** `ActivityPanelVo`, and the `OpenActivitySubInfo` of one of its rewards. */
export type PanelState = ReturnType<ModelFacade['openActivity']['getActivityPanelInfoByMainId']>;
export type SubState = PanelState['subActivityInfo'][number];

export const isClaimable = (sub: SubState | undefined) => sub?.status === ActivityRewardStatusEnum.NORECEIVE;
export const isClaimed = (sub: SubState | undefined) => sub?.status === ActivityRewardStatusEnum.RECEIVE;

/** Claims or buys what the server offers, if the bag has a cell for each of its awards. */
export function claimSub(sub: SubState | undefined) {
  if (!sub || !isClaimable(sub)) return;
  const { mainId, awards } = sub.subData;
  Global.model.openActivityProxy.rewardActivity(mainId, sub.subid, awards.length);
}

/** What a `claimButton` is shown with. */
export const claimOf = (sub: SubState | undefined, more?: Partial<Claim>): Claim => ({
  status: sub?.status ?? ActivityRewardStatusEnum.UNDERWAY,
  claim: () => claimSub(sub),
  ...more,
});

export const goTopUp = () => void Global.model.assist.toLink(GameEnum.LINK_ID_TOP_UP);

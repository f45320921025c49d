import { Global } from '../../core/Global';
import { checkIsEnough } from '../../core/helpers/requirements';
import { single } from '../../core/single';
import { readLater } from '../../core/tables/readLater';
import { FIRST_SHENQI, type ShenqiBaseVo, shenqiTables, type TbShenQiOnline } from './tables';
import { LINK_ID_SHEN_QI, TIP_WITHIN_REACH } from './terms';

/** The artefacts that the player owns, and the first one's reward for being online. */
export class ShenqiModel extends readLater(shenqiTables) {
  static get instance(): ShenqiModel {
    return single(ShenqiModel);
  }

  haveShenqiIDs: readonly number[] = [];
  /** Online rewards that were claimed. */
  lwdRewardCount = 0;
  /** Milliseconds until the next one, as last told: it is not counted down. */
  lwdRewardTime = 0;
  /** The server time at which it can be taken. */
  rewardEnd = 0;

  setRewardTime(left: number) {
    this.lwdRewardTime = left;
    this.rewardEnd = Global.serverTime + left;
  }

  getShenqiByID(id: number): ShenqiBaseVo | undefined {
    return this.shenqiDic[id];
  }

  shenqiArray(): number[] {
    return Object.keys(this.shenqiDic).map(Number);
  }

  get shenqiOnlineData(): TbShenQiOnline | undefined {
    return Global.model.tabBase.tbShenQiOnlineList[0];
  }

  isActivate(id: number): boolean {
    return this.haveShenqiIDs.includes(id);
  }

  meetsTerms({ activate, activate_param }: ShenqiBaseVo): boolean {
    return !activate || checkIsEnough(activate.split(';'), activate_param.split(';'));
  }

  get rewardsLeft(): number {
    return (this.shenqiOnlineData?.count ?? 0) - this.lwdRewardCount;
  }

  /** Whether that artefact still pays today for being online. */
  isPaying(id: number): boolean {
    return id === FIRST_SHENQI && this.isActivate(id) && this.rewardsLeft > 0;
  }

  /** Whether that artefact has an online reward waiting. */
  isClaimable(id: number): boolean {
    return this.isPaying(id) && this.lwdRewardTime <= 0;
  }

  /** The first with something to do, else the first that is not owned, else the last. */
  farstID(): number {
    const all = Object.values(this.shenqiDic);
    const { vipLv } = Global.model.user.data;
    const waiting = all.find(({ id, activate_param }) =>
      this.isActivate(id) ? this.isClaimable(id) : vipLv >= Number(activate_param),
    );
    return (waiting ?? all.find(({ id }) => !this.isActivate(id)))?.id ?? all.length;
  }

  /** The first that opens at exactly that VIP level, else -1. */
  canActiveShenqi(vipLv: number): number {
    const opened = Object.values(this.shenqiDic).find(
      ({ activate, activate_param }) => activate === 'checkVipLevel' && Number(activate_param) === vipLv,
    );
    return opened?.id ?? -1;
  }

  /** Asks whether to look at the artefact that a new VIP level opens, if there is one. */
  offerAt(vipLv: number) {
    const id = this.canActiveShenqi(vipLv);
    const { tips, assist, user } = Global.model;
    if (id < 0 || this.isActivate(id) || !user.linkVos[LINK_ID_SHEN_QI]?.checkOpen(false)) return;
    tips.showTip(TIP_WITHIN_REACH, (yes) => yes && assist.toLink(LINK_ID_SHEN_QI, true, [id]));
  }
}

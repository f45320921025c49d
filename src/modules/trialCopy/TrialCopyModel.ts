import type { ShiLianBoss } from '#proto/copymap';
import type { SC2382_XiangYaoBossLv } from '#proto/player';
import type { SC489_VipShiLianBossChange } from '#proto/vip';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import type { Place } from '../../core/helpers/tiles';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { SECOND } from '../../core/timeUnits';
import { hasToppedUp } from '../../ui/copy/failLinks';
import { inOrderOfLevel, type TbTrialCopy } from './TbTrialCopy';
import { TRIAL_STATUS_NOT_START, TRIAL_STATUS_SUCCESS } from './terms';

/** Asks whether to go where soul is won; takes how much is needed. */
const TIP_SOULS_SHORT = 748;
/** In the open land: until the bosses' page opens, souls are won from him, where the tables have him. */
const LINK_FIRST_LORD = 50_006;
const SHOWN_TRIALS = 3;
const FAIL_KEYS = 4;

const trials = (): TbTrialCopy[] => inOrderOfLevel(Global.model.tabBase.tbTrialCopyData);
const trialOf = (id: number): TbTrialCopy | undefined => Global.model.tabBase.tbTrialCopyData[id];
export const isToday = (time: number) => DateUtils.curDayStartTime(time) === DateUtils.curDayStartTime();

/** The trial bosses, and the soul that they are fought for. */
export class TrialCopyModel {
  /** Where the VIP badge stands on the stage, as the main screen has last answered. */
  VIPBtnXY?: Place;

  /** Asks the main screen. Nothing while the badge is not seen. */
  getVIPBtnXY(): Place | undefined {
    this.VIPBtnXY = undefined;
    MessageManager.event(EventEnum.GET_VIP_XY, (badge) => (this.VIPBtnXY = badge));
    return this.VIPBtnXY;
  }

  trialCopyInfoObj: Record<number, ShiLianBoss | undefined> = {};
  /** Nothing until the server has told. */
  trialCopySoul: number | undefined;
  /** Gains of soul that wait to be shown, and with how many particles each. */
  changeSoulValue: number[] = [];
  changeSoulLen: number[] = [];
  trialCopyBoss: SC489_VipShiLianBossChange | undefined;
  trialCopyResult: SC2382_XiangYaoBossLv | undefined;
  curTrialCopyId = 0;
  /** The server time at which a trial's result windows close. */
  trialCopyOverTime = 0;

  get secondsLeft(): number {
    return Math.max(Math.round((this.trialCopyOverTime - Global.serverTime) / SECOND), 0);
  }

  enter(id: number) {
    const { copyProxy, tabBase } = Global.model;
    this.curTrialCopyId = id;
    copyProxy.sendInCopyMap(tabBase.tbTrialConfigData.mapId?.param ?? '', String(id));
  }

  /** Of the fight. Whose page was loaded anew in it has not entered: he is in the first that isn't passed. */
  getCurTrial(): TbTrialCopy | undefined {
    return trialOf(this.curTrialCopyId || this.getTrialCopyFirstId());
  }

  getTrialStatus(id: number, condition: number): number {
    const entry = this.trialCopyInfoObj[id]?.lvStatus.find(({ key }) => key === condition);
    return entry?.value ?? TRIAL_STATUS_NOT_START;
  }

  hasPassedTrial(id: number, condition: number): boolean {
    return this.getTrialStatus(id, condition) === TRIAL_STATUS_SUCCESS;
  }

  /** The first few that lack the grade they are passed with. */
  getTrialCopyData(): TbTrialCopy[] {
    return trials()
      .filter(({ id, passCondition }) => !this.hasPassedTrial(id, passCondition))
      .slice(0, SHOWN_TRIALS);
  }

  /** 0 when all are passed. */
  getTrialCopyFirstId(): number {
    return this.getTrialCopyData()[0]?.id ?? 0;
  }

  getNeedSoulNum(id: number): number {
    return trialOf(id)?.soulNum ?? 0;
  }

  /** What today's trials before this one leave of the soul. */
  getCurSoulNum(id: number): number {
    let left = this.trialCopySoul ?? 0;
    for (const trial of this.getTodayChargeBoss()) {
      if (trial.id === id) break;
      left -= trial.soulNum;
    }
    return Math.max(left, 0);
  }

  /** Whether the player has the soul for a trial; if not, offers the way to more. */
  checkSoulEnough(id: number, showTip?: boolean, callBack?: () => void): boolean {
    const { tips, assist, user } = Global.model;
    const needed = this.getNeedSoulNum(id);
    if (this.getCurSoulNum(id) >= needed) return true;
    const tip = tips.tipVos[TIP_SOULS_SHORT];
    if (showTip && tip) {
      const answer = (yes: boolean) => {
        const tellsWhyNot = !user.linkVos[LINK_FIRST_LORD];
        const isLed =
          yes && (assist.toLink(GameEnum.LINK_ID_YEWAI_BOSS, tellsWhyNot) || assist.toLink(LINK_FIRST_LORD));
        if (isLed) callBack?.();
      };
      tips.showAlert(Lang.formatContent(tip.content, [needed]), answer, tip);
    }
    return false;
  }

  /** Those that are open, or were passed today. */
  getTodayChargeBoss(): TbTrialCopy[] {
    return trials().filter(
      ({ id, passCondition }) =>
        !this.hasPassedTrial(id, passCondition) || isToday(this.trialCopyInfoObj[id]?.rewardTime ?? 0),
    );
  }

  /** What is offered after a failure: one gift bag that the player lacks, and the other ways. */
  getTrialCopyFailKey(id: number): string[] {
    const { giftKey = [], otherKey = [] } = trialOf(id) ?? {};
    const gifts = giftKey.filter((key) => !Global.model.user.skillGiftBagKeys.includes(key));
    const others = otherKey.filter((key) =>
      key === GameEnum.TRIAL_KEY_FIRST_TOP_UP ? !hasToppedUp() : key !== GameEnum.TRIAL_KEY_WEEK_CARD,
    );
    return [...gifts.slice(0, 1), ...others].slice(0, FAIL_KEYS);
  }
}

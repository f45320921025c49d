/*
 * Runs the page of the guild boss: his figure, the rewards, two rankings and a line that tells
 * whether the fight is on. Opening draws what the tables know and starts a check that runs once a
 * second. That check asks the server again whenever the activity opens or closes, and the reply's
 * event redraws both the tab and the status. `hide` must stop the timer that `opened` starts.
 */
import { ActivityIds } from '../../../core/ActivityIds';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { DateUtils } from '../../../core/helpers/DateUtils';
import { Lang } from '../../../core/Lang';
import { SECOND } from '../../../core/timeUnits';
import { timer } from '../../../kit/time/Timer';
import { HostedView } from '../../../ui/HostedView';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import { MapProxy } from '../../../world/scene/MapProxy';
import { FAMILY_BOSS } from '../terms';
import { fillRanking, type RankingKind } from './damageRanking';
import { FamilyBossUI } from './FamilyBossUI';

const TEXT_RUNNING = 3264;
const TEXT_OPENS_IN = 3842;
/** By tab. */
const rankings: readonly (RankingKind | undefined)[] = [undefined, 'family', 'player'];

/**
 * Looked up at each use, so the table is read when the page opens or the button is clicked, not
 * when this module loads.
 */
const boss = () => Global.model.familyActive.familyBosss[FAMILY_BOSS];

/** The guild boss, its rewards and rankings. Whether it can be fought is for the server to say. */
export class FamilyBossMediator extends HostedView<InstanceType<typeof FamilyBossUI>> {
  /** When the server was asked last. */
  private _isOpen: boolean | undefined;

  override get mdrName() {
    return 'FamilyBossMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new FamilyBossUI());
    const { copyProxy, tips, familyActive } = Global.model;
    ui.tab_type.selectHandler = () => this.showTab();
    ui.btn_help.on('click', this, () => tips.showModuleFuncTip(Number(familyActive.familyBossConst.helpTip)));
    ui.btn_go.on('click', this, () => copyProxy.sendInCopyMap(boss().mapId));
  }

  protected override registerN() {
    this.subscribe(EventEnum.FAMILY_BOSS_INFO, this.showTab);
    // A second handler for the same event: the reply changes the rankings as well as whether the
    // boss has fallen.
    this.subscribe(EventEnum.FAMILY_BOSS_INFO, this.showStatus);
    // The window would cover the fight.
    this.subscribe(EventEnum.SWITCH_MAP, () => {
      if (MapProxy.instance.isNewMap) UIManager.hide(UIEnum.FAMILY);
    });
  }

  protected override opened() {
    const ui = this._view;
    const { scene } = Global.model;
    const { monsterId, familyReward, personReward } = boss();
    ui.img_name.skin = `${Global.uiModulesPath}Family/Boss/bossName_${monsterId}.png`;
    ui.box_boss.showMonster(scene.mosterresPawn[monsterId]?.monstermodelid ?? '');
    ui.list_familyReward.showItems(familyReward.map((id) => [id]));
    ui.list_personReward.showItems(personReward.map((id) => [id]));
    ui.tab_type.selectedIndex = 0;
    // Undefined equals neither true nor false, so the `showStatus` that follows is certain to send
    // a request each time the page opens.
    this._isOpen = undefined;
    // Called directly so that the line does not wait for the first tick of the loop.
    this.showStatus();
    timer.loop(SECOND, this, this.showStatus);
  }

  override hide() {
    // The timer finds the loop by this same pair of owner and method, so both must match the call
    // in `opened`.
    timer.clear(this, this.showStatus);
    super.hide();
  }

  private showTab() {
    const ui = this._view;
    // The first tab has no kind and shows the rewards. The other two share the second page of the
    // stack, so its list is filled anew at each change of tab.
    const kind = rankings[ui.tab_type.selectedIndex];
    ui.vs_type.selectedIndex = kind ? 1 : 0;
    if (kind) fillRanking(ui, kind);
  }

  private showStatus() {
    const { lb_status, lb_time } = this._view;
    const { daily, familyActive, familyActiveProxy } = Global.model;
    const activity = daily.huodongVos[ActivityIds.GUILD_BOSS];
    // Whether he has fallen, and the rankings, belong to one fight.
    if (this._isOpen !== !!activity?.isOpen) {
      // Stored before the request, so that the next tick finds no difference. When the activity
      // opens, the value goes from false to true and exactly one request follows.
      this._isOpen = !!activity?.isOpen;
      familyActiveProxy.send889_FamilyBossInfo();
    }
    // Blank until the server has told of the boss. After that a fallen boss counts like a closed
    // activity: even while it is still open, the line counts down to the next opening.
    if (!familyActive.bossInfo) lb_status.text = lb_time.text = '';
    else if (familyActive.bossInfo.isBossDeath || !activity?.isOpen) {
      // Rounded down to whole seconds: 12.5 seconds left give 12.
      const seconds = Math.floor(((activity?.nextOpenTimeStamp ?? 0) - Global.serverTime) / SECOND);
      lb_status.text = Lang.get(TEXT_OPENS_IN);
      lb_time.text = DateUtils.countDownFormat1(seconds);
    } else {
      lb_status.text = Lang.get(TEXT_RUNNING);
      lb_time.text = '';
    }
  }
}

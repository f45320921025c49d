/*
 * Keeps the tracker beside the fight up to date while the player is in the tower. `opened` draws
 * everything once; after that a finished map redraws the layer, a change of standing the score and
 * kills, and a new ranking the chest's holder. All values are read from the empyreal model at the
 * time of drawing. The countdown to the next ascent is a window of its own, opened and hidden
 * along with this one.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { AppModule } from '../../../ui/AppModule';
import { layers } from '../../../ui/layers';
import { LayoutManager } from '../../../ui/LayoutManager';
import { UIBase } from '../../../ui/UIBase';
import { UiModel } from '../../../ui/UiModel';
import { showTowerRules } from '../showTowerRules';
import { RankMode } from '../terms';
import { EmpyrealTrackTopMediator } from './EmpyrealTrackTopMediator';
import { BELOW_PART, EmpyrealTrackUI, PART_TOP, partHeights } from './EmpyrealTrackUI';
import { placeText } from './placeText';

export class EmpyrealTrackModule extends UIBase<InstanceType<typeof EmpyrealTrackUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}ActivityTrack.atlas`];

  constructor() {
    super(layers.layHudContainer);
  }

  override hide() {
    AppModule.getInstance().hideView(EmpyrealTrackTopMediator);
    super.hide();
  }

  protected override initMdr() {
    const ui = (this._view = new EmpyrealTrackUI());
    ui.btn_help.on('click', this, showTowerRules);
    // Without a current copy the tap does nothing.
    ui.btn_back.on('click', this, () => Global.model.scene.curCopy?.onCloseHandler());
    ui.btn_jump.on('click', this, () => Global.model.empyrealProxy.sendJump());
    ui.btn_attack.on('click', this, this.attackHolder);
  }

  protected override registerN() {
    this.subscribe(EventEnum.MAP_COMPLETED, this.showLayer);
    this.subscribe(EventEnum.EMPYREAL_UPDATE_MY_RANK_INFO, this.showStanding);
    this.subscribe(EventEnum.EMPYREAL_UPDATE_RANK, this.showHolder);
  }

  protected override opened() {
    const activity = Global.model.empyreal.curActivity;
    AppModule.getInstance().showView(EmpyrealTrackTopMediator);
    // An activity that isn't open gives 0 in place of its closing time.
    this._view.lb_time.until(activity.isOpen ? activity.closeTime : 0);
    this.showLayer();
    this.showStanding();
  }

  /**
   * `killNum` decides the form: above 0 the kills and the next layer's reward are shown, at 0 the
   * chest and its holder.
   */
  private showLayer() {
    const ui = this._view;
    const { curMapData, nextMapData, curReliveInfo } = Global.model.empyreal;
    const { layer = 1, killNum = 0 } = curMapData ?? {};
    ui.lb_title.text = `至尊塔第${layer}层`;
    ui.lb_text.text = curReliveInfo;
    ui.box_climbing.visible = killNum > 0;
    ui.box_top.visible = killNum <= 0;
    // The effect belongs to the chest, so it is removed on layers that have none.
    if (ui.box_top.visible) this.playEffect(ui.box_effect, 'chest', 0, 0, { path: 'assets/FirstTopUp/' });
    else this.cleanAllEffect();
    this.showHolder();
    this.showKills();
    ui.lb_num.text = `首次升至第${layer + 1}层奖励：`;
    ui.list_award.showItems(nextMapData?.rewardArr ?? []);
    // The standing moves up under the shorter part. While climbing it starts at 80 + 124 = 204 and
    // the height is 204 + 116 = 320; at the top these are 184 and 300.
    ui.boxRank.y = PART_TOP + (killNum > 0 ? partHeights.climbing : partHeights.top);
    ui.height = ui.boxRank.y + BELOW_PART;
    LayoutManager.add(ui, 0, 1);
  }

  private showStanding() {
    const { empyreal, empyrealProxy } = Global.model;
    const { personRank, personScore, ascends, curMapData } = empyreal;
    this._view.btn_jump.visible = ascends;
    this.showKills();
    // On the last layer a change of standing also asks for the players' ranking, and
    // EMPYREAL_UPDATE_RANK then redraws the holder.
    if (curMapData && curMapData.killNum <= 0) empyrealProxy.sendRank(RankMode.PLAYERS);
    this._view.lb_ranknum.text = placeText(personRank);
    this._view.lb_score.text = String(personScore);
  }

  private showKills() {
    const { kills, curMapData } = Global.model.empyreal;
    const needed = curMapData?.killNum ?? 0;
    // Until the kills are known only the goal is shown, such as "20". After that 7 kills give
    // "7/20", and 25 are capped to "20/20".
    this._view.txtBar.text = kills === undefined ? String(needed) : `${Math.min(kills, needed)}/${needed}`;
  }

  private showHolder() {
    const { empyreal, user } = Global.model;
    const name = empyreal.chestHolder?.name;
    this._view.lb_holder.text = name ?? '暂无';
    // Hidden when nobody holds the chest, and when the holder is the player himself.
    this._view.btn_attack.visible = !!name && name !== user.data.commonData.name;
  }

  /**
   * The holder is known by name, while the fight needs an id, so the id is looked up among the
   * entities at hand. Entities without `dataInfo` are passed over, and a holder who isn't found
   * gives a tip.
   */
  private attackHolder() {
    const { empyreal, entityMgr, scene, tips } = Global.model;
    const holder = entityMgr.list.find(
      ({ dataInfo }) => dataInfo && dataInfo.name === empyreal.chestHolder?.name,
    )?.dataInfo;
    if (holder) scene.selectPlayToFight(holder.id);
    else tips.showCommonTip('宝箱持有者不在附近');
  }
}

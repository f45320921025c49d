/*
 * Keeps the tracker panel in step with the tower's current storey: the boss's state, the reward,
 * the tokens held against those needed, and the time left. Opening it sends a request for that
 * state; DEMON_TOWER_INFO then redraws the whole panel, while a change in the bag redraws just the
 * token line. Both read Global.model.demonTower and keep no copy here, so the model has to be
 * filled before the event is raised.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { CopyTracker } from '../../ui/copy/CopyTracker';
import { HelpNotesHandle } from '../../ui/HelpNotesHandle';
import { color } from '../../ui/theme';
import { UIHelper } from '../../ui/UIHelper';
import { DemonTowerTrackUI } from './DemonTowerTrackUI';
import { TIP_BOSS_LIVES } from './terms';

const TIP_LEAVE = 38;
const TIP_RULES = 390;
const TEXT_DONE = 1094;
const TEXT_NOT_DONE = 3282;
/**
 * Space between the keeper's name and the state written behind it.
 */
const AFTER_NAME = 5;

export class DemonTowerTrackMediator extends CopyTracker<InstanceType<typeof DemonTowerTrackUI>> {
  override get mdrName() {
    return 'DemonTowerTrackMediator';
  }

  protected makeView() {
    const ui = new DemonTowerTrackUI();
    ui.lb_time.format = 'minutes';
    // The name is a direct link and doesn't look at bossStatus; the button below does, through
    // goForReward.
    ui.lb_kill.on('click', this, () => Global.model.demonTower.goToKeeper());
    ui.btn_go.on('click', this, this.goForReward);
    new HelpNotesHandle(ui.btn_help, TIP_RULES);
    return ui;
  }

  protected override registerN() {
    super.registerN();
    this.subscribe(EventEnum.DEMON_TOWER_INFO, this.showStorey);
    this.subscribe(EventEnum.BAG_CHANGE, this.showTokens);
  }

  protected override opened() {
    // Nothing is drawn yet: the texts are filled by showStorey when the event comes.
    Global.model.demonTowerProxy.sendDemonTowerInfo();
  }

  /** Its time is the activity's, which comes with the storey. */
  protected override refresh() {}

  protected override onBack() {
    const { demonTowerProxy, scene, tips } = Global.model;
    const { curCopy } = scene;
    // The dungeon is taken before the question is asked, but isCurrent is read when the answer
    // comes. A yes given after that dungeon has ceased to be the current one sends nothing.
    tips.showTip(TIP_LEAVE, (yes) => yes && curCopy?.isCurrent && demonTowerProxy.sendReturn());
  }

  private showStorey() {
    const ui = this._view;
    const { demonTower, scene } = Global.model;
    const { row, bossStatus } = demonTower;
    this.showTokens();
    ui.lb_kill.text = scene.npcVos[row?.npcId ?? '']?.name ?? '';
    ui.lb_kill2.text = Lang.get(bossStatus ? TEXT_DONE : TEXT_NOT_DONE);
    ui.lb_kill2.color = bossStatus ? color.enough : color.short;
    // Both labels are laid out at the same x, so the second can be moved behind the first only
    // once the name is set.
    UIHelper.resetNodePosX(ui.lb_kill, ui.lb_kill2, AFTER_NAME);
    ui.list_award.showItems(row?.rewardMagicAtt ?? []);
    ui.lb_time.until(demonTower.endTime);
  }

  private showTokens() {
    const ui = this._view;
    const { dataInit, row, tokens } = Global.model.demonTower;
    // The bag may change before any storey is known; the token line then stays as it is, hidden at
    // first by the layout.
    if (!dataInit || !row) return;
    ui.lb_title.text = row.mapName;
    ui.box_pass.visible = !!row.npcId;
    ui.lb_token.text = `${tokens.name}：`;
    ui.lb_pass.text = `${tokens.held}/${tokens.needed}`;
    UIHelper.resetNodePosX(ui.lb_token, ui.lb_pass);
    // Equal is enough: 5/5 takes the colour of enough, 4/5 that of short. The keeper's claim for
    // the single reward draws the line at the same place.
    ui.lb_pass.color = tokens.held >= tokens.needed ? color.enough : color.short;
  }

  /** Before that he has nothing to give, and the way to him would only end the fight. */
  private goForReward() {
    const { demonTower, tips } = Global.model;
    if (demonTower.bossStatus) demonTower.goToKeeper();
    else tips.showTip(TIP_BOSS_LIVES);
  }
}

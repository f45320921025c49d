import { POTION, RANDOM_SCROLL } from '../../core/commonItems';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { getRideStatus } from '../../core/helpers/shortcuts';
import { ViewTools } from '../../core/helpers/ViewTools';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { timer } from '../../kit/time/Timer';
import { Tween } from '../../kit/time/Tween';
import { layers } from '../../ui/layers';
import type { IconButton } from '../../ui/main/IconButton';
import { systemIconUrl } from '../../ui/main/MainBtnBase';
import { Turns } from '../../ui/Turns';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { BarState, ButtonRows } from './ButtonRows';
import { MainBottomUI, type MainBottomView } from './MainBottomUI';
import { offersAll } from './rowEntries';
import { SkillRow } from './SkillRow';

const SLIDE_TIME = 200;
const slidOut = { x: 402, alpha: 0.1 };
const TEXT_NO_RIDING_IN_PK = 3933;

/** The lower right corner: skills and automatic play, or, behind its switch, the hero's own systems. */
export class MainBottomPhoneMediator extends UIBase<MainBottomView> {
  private _rows!: ButtonRows;
  private _state: BarState = BarState.SKILLS;

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'MainBottomPhoneMediator';
  }

  /** The button that shows a keyword or a system now, or else the switch behind which it waits. */
  buttonOf(entry: string | number): IconButton {
    return this._rows.buttonOf(entry) ?? this._view.btn_qiehuan;
  }

  protected override initMdr() {
    const { quickBar } = Global.model;
    const ui = (this._view = new MainBottomUI());
    const rows = (this._rows = new ButtonRows(ui));
    new SkillRow(ui);
    ui.btn_qiehuan.on('click', this, this.slide);
    ui.btn_extend.on('click', this, () => this.openExtension(!ui.box_extendBtn.visible));
    ui.btn_suiji.on('click', this, () => quickBar.useItem(RANDOM_SCROLL));
    ui.btn_yaoshui.on('click', this, () => quickBar.useItem(POTION));
    ui.btn_ride.on('click', this, ride);
    ViewTools.setBtnSkin(ui.btn_suiji.image, systemIconUrl('btn_suiji'));
    ViewTools.setBtnSkin(ui.btn_yaoshui.image, systemIconUrl('btn_yaoshui'));
    ViewTools.setBtnSkin(ui.btn_ride.image, systemIconUrl('btn_chengqi'));

    MessageManager.on(EventEnum.NOTICE_OPERATE, rows, rows.updateHongdian);
    MessageManager.on(EventEnum.SYS_OPEN_NO_PLAY, rows, rows.refreshSysBtn);
    MessageManager.on(EventEnum.UPDATE_LV, this, () => this.switchStatus(this._state));
    MessageManager.on(EventEnum.MAP_COMPLETED, this, () => {
      rows.forgetPlaces();
      this.switchStatus(BarState.SKILLS);
    });
    for (const blow of [EventEnum.MAIN_CHAR_FIGHTS, EventEnum.MAIN_CHAR_ATTACKED] as const)
      MessageManager.on(blow, this, this.takeUpArms);
    for (const event of [EventEnum.BAG_CHANGE, EventEnum.BAG_INIT, EventEnum.BAG_EXTENDS_GIRD]) {
      MessageManager.on(event, rows, rows.updateBadge);
    }
    MessageManager.on(EventEnum.ITEM_RESTS, this, (key, ms) => this.dimPotion(key, ms));
    // Some tell before they change the mode, so the button looks at the end of the frame.
    const { START_AUTO_FIGHT, STOP_AUTO_FIGHT, START_AUTO_MOVE } = EventEnum;
    for (const event of [START_AUTO_FIGHT, STOP_AUTO_FIGHT, START_AUTO_MOVE]) {
      MessageManager.on(event, this, () => timer.callLater(rows, rows.refreshSysBtn));
    }
    MessageManager.on(START_AUTO_FIGHT, this, renewFight);
  }

  /** Who fights has his skills at hand, but not in place of what he is about to press: who walks has his hand on the ground. */
  private takeUpArms() {
    const isInMenu = Global.model.autoPlay.isInHand && !Turns.isSteering();
    const isBusy = isInMenu || UIManager.mainParts.isCovered;
    if (this._state === BarState.MENU && !isBusy) this.switchStatus(BarState.SKILLS);
  }

  /** While the last one still works. */
  private dimPotion(key: string, ms: number) {
    const { props } = Global.model;
    const { image } = this._view.btn_yaoshui;
    if (props.restAfter(props.itemVos[POTION]).key !== key) return;
    image.gray = true;
    timer.once(ms, image, () => (image.gray = false));
  }

  protected override opened() {
    this.switchStatus(BarState.SKILLS);
    this.openExtension(false);
  }

  private switchStatus(state: BarState) {
    const ui = this._view;
    const hasSkills = state === BarState.SKILLS;
    this._state = state;
    ui.box_skill.visible = hasSkills;
    ui.box_extends.visible = hasSkills && offersAll();
    ui.btn_qiehuan.skin = hasSkills ? 'NewGameMain/btn_toMenu.png' : 'NewGameMain/btn_toSkills.png';
    this._rows.show(state);
  }

  /** Out, and back in the other state, even if a blow has him take up arms on the way. A second click only starts that way anew. */
  private slide() {
    const { box_content } = this._view;
    const other = this._state === BarState.SKILLS ? BarState.MENU : BarState.SKILLS;
    const onComplete = () => {
      this.switchStatus(other);
      Tween.to(box_content, { x: 0, alpha: 1 }, SLIDE_TIME, { replace: true });
    };
    Tween.to(box_content, slidOut, SLIDE_TIME, { replace: true, onComplete });
  }

  private openExtension(isOpen: boolean) {
    this._view.box_extendBtn.visible = isOpen;
    this._view.btn_extend.skin = isOpen ? 'NewGameMain/btn_fold.png' : 'NewGameMain/btn_extend.png';
  }
}

/** Whoever has only announced the fight gets it begun; nobody is told a second time. */
function renewFight() {
  const { autoPlay } = Global.model;
  if (autoPlay.myState === GameEnum.AUTO_FIGHT) autoPlay.startAutoFight('mainBottom');
}

function ride() {
  const { horseManager, systemPrem, tips, user } = Global.model;
  if (!getRideStatus().can) {
    tips.showCommonTip('请先激活坐骑');
    if (systemPrem.checkSysOpen(GameEnum.ID_Horse, true)) UIManager.show(UIEnum.HORSE_MODULE);
  } else if (user.data.pkCombat) tips.showCommonTip(Lang.get(TEXT_NO_RIDING_IN_PK));
  else horseManager.toggle();
}

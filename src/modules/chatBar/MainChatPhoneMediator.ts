/*
 * Builds the foot of the screen once and then keeps it up to date from events, a resize of the
 * stage and a timer. `initMdr` creates the view and subscribes; `opened` then fills in what
 * depends on size or current data. Each show method reads the models afresh and sets its part of
 * the view outright, so it can be called at any time after `initMdr` and in any order. Both the
 * bar and its marks are measured by `barLength`.
 */
import { PropertyType } from '#proto/property';
import { AttributeModel } from '../../core/attributes/AttributeModel';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { build, image } from '../../kit/display/layout';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';
import { AppModule } from '../../ui/AppModule';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { layers } from '../../ui/layers';
import { isToStand } from '../../ui/main/isToStand';
import { leastWidth, mainPlaces } from '../../ui/main/mainPlaces';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { barMargin, MainChatUI } from './MainChatUI';
import { MainNoticeButtonMediator } from './notices/MainNoticeButtonMediator';
import { TEXT_SURPLUS } from './terms';

const SEGMENTS = 10;
/** Stage pixels by which the brief chat may grow. */
const MOST_WIDER = 160;
const BONUS = 'expRate_zl_a';
const HELP_DOT = 'Family_Help_Boss';
const LEVEL_GUIDE = 100035;
const CLOCK_TICK = 1000;

/** The foot of the screen: the brief chat with the notice buttons above it, experience, the clock, the guild's buttons. */
export class MainChatPhoneMediator extends UIBase<InstanceType<typeof MainChatUI>> {
  /**
   * NaN equals nothing, so the first call of `showClock` always writes the time.
   */
  private _minute = NaN;

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'MainChatPhoneMediator';
  }

  protected override initMdr() {
    // Assigned before anything else, since the handlers below and `showNotices` read `_view`.
    const ui = (this._view = new MainChatUI());
    // Ten segments need nine marks. They get their places in `onResize`; the anchor in the middle
    // centres each on its border.
    for (let i = 1; i < SEGMENTS; i++) {
      ui.box_marks.addChild(
        build(image({ skin: 'Common/fenduan.png', height: ui.img_pro.height, anchorX: 0.5 })),
      );
    }
    ui.btn_zhanmeng.on('click', this, openFamily);
    ui.btn_xiezhu.on('click', this, () => UIManager.show(UIEnum.FamilyHelp));
    stage.on('resize', this, this.onResize);
    MessageManager.on(EventEnum.SYS_OPEN_NO_PLAY, this, this.showFamilyButtons);
    MessageManager.on(EventEnum.FAMILY_Change, this, this.showFamilyButtons);
    MessageManager.on(EventEnum.NOTICE_OPERATE, this, this.showFamilyButtons);
    MessageManager.on(EventEnum.UPDATE_NEED_EXP, this, this.showExp);
    MessageManager.on(EventEnum.UPDATE_EXP, this, this.showExp);
    // The property itself may arrive after the news of a buff or a privilege.
    for (const event of [
      EventEnum.UPDATE_EXPAddRate,
      EventEnum.PRIVILEGE_INFO,
      EventEnum.UPDATE_ROLE_ATTRI,
    ]) {
      MessageManager.on(event, this, this.showBonus);
    }
    MessageManager.on(EventEnum.UPDATE_LV, this, () => Global.model.guideManager.followLevel(LEVEL_GUIDE));
    MessageManager.on(EventEnum.MAP_COMPLETED, this, this.showNotices);

    Global.model.chat.showBrief(ui.box_chat);
    MessageManager.event(EventEnum.GET_CHAT_MSG);
    AppModule.getInstance().showView(MainNoticeButtonMediator, ui.mcNoticeButton);
    this.showNotices();
  }

  /**
   * The resize comes first, as it also draws the experience, whose bar needs the current length.
   */
  protected override opened() {
    this.onResize();
    this.showBonus();
    this.showFamilyButtons();
    HongdianManager.instance.addHongdianBind(HELP_DOT, this._view.btn_xiezhu, true);
    this.showClock();
    timer.loop(CLOCK_TICK, this, this.showClock);
  }

  private onResize() {
    const { box_chat, box_marks, box_pro } = this._view;
    // A phone has room up to the skills, and most messages then fit one line.
    const wider = Math.min(MOST_WIDER, Math.round((box_pro.width - leastWidth) / 2));
    // Moving the centre by half the growth keeps the left edge in place: with 100 more pixels the
    // centre goes 50 to the right, and only the right edge moves.
    Object.assign(box_chat, { width: mainPlaces.chat.width + wider, centerX: wider / 2 });
    // With a bar of 1000 pixels the marks stand at 100, 200 and so on to 900.
    box_marks.children.forEach((mark, i) => (mark.x = ((i + 1) * this.barLength) / SEGMENTS));
    // The filled part has a width in pixels, so it must be drawn again for the new length.
    this.showExp();
  }

  private get barLength() {
    return this._view.box_pro.width - 2 * barMargin;
  }

  /** At the last level nothing more is needed; at the highest of his life it goes on piling up. */
  private showExp() {
    const { img_pro, label_exp } = this._view;
    const { currentExp, userData } = Global.model.user;
    // With 150 of 600 the ratio is 0.25 and the label "25.00%". A need of 0 would divide by zero,
    // so it counts as a full bar.
    const ratio = userData!.needExp > 0 ? currentExp / userData!.needExp : 1;
    // Above 1 the label takes the surplus text; if that is empty, the percentage stands, such as
    // "150.00%".
    label_exp.text = (ratio > 1 && Lang.get(TEXT_SURPLUS)) || `${(ratio * 100).toFixed(2)}%`;
    // Capped at the length of the bar, however much has piled up.
    img_pro.width = Math.round(this.barLength * Math.min(ratio, 1));
    img_pro.visible = img_pro.width > 0;
  }

  private showBonus() {
    const attributes = AttributeModel.instance;
    const value = attributes.getValueStr(PropertyType.expRate);
    this._view.label_add.text = `加成${attributes.getAttValue(attributes.attInfo[BONUS], value)}`;
  }

  private showClock() {
    // The timer ticks every second, but the label is only written when the whole minute of the
    // server's time changes.
    const minute = Math.floor(Global.serverTime / DateUtils.ONE_MINUTE_MILLISECONDS);
    if (minute === this._minute) return;
    this._minute = minute;
    this._view.label_time.text = DateUtils.dateFormat('h:m', Global.serverTime);
  }

  /**
   * Without a guild the guild button shows as soon as the system is open, and the help button
   * stays hidden. With one, `isToStand` decides on both.
   */
  private showFamilyButtons() {
    const { btn_xiezhu, btn_zhanmeng } = this._view;
    const isOpen = Global.model.systemPrem.checkSysOpen(GameEnum.ID_ZHONGMEN);
    // Whoever has none would not learn that there are guilds.
    btn_zhanmeng.visible = isOpen && (!hasFamily() || isToStand(UIEnum.FAMILY));
    btn_xiezhu.visible = hasFamily() && isToStand(HELP_DOT);
  }

  private showNotices() {
    // While there is no current map the type is undefined, which differs from the trial, so the
    // notices show.
    const copyType = Global.model.scene.currentMap?.copyType;
    this._view.mcNoticeButton.visible = copyType !== GameEnum.MAP_COPY_TYPE_TRIAL;
  }
}

/**
 * Looked up at each call, so joining or leaving a guild counts from the next call on.
 */
const hasFamily = () => !!Global.model.user.data.commonData.familyId;

/**
 * Checks the system again at the click, then opens the guild's own window for a member and the
 * other one for a player without a guild.
 */
function openFamily() {
  if (!Global.model.systemPrem.checkSysOpen(GameEnum.ID_ZHONGMEN, true)) return;
  UIManager.show(hasFamily() ? UIEnum.FAMILY : UIEnum.FAMILYNOIN);
}

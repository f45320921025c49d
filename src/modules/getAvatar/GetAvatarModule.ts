/*
 * Turns the GET_NEW_AVATAR event into a window that closes itself after a delay. The constructor
 * listens, show hands the opening to Turns, and opened fills the view and goes on to showPet or
 * showMount by the kind. hide takes back what opened did to the scene mask, the UI container and
 * the timer. The view is reused, so both branches also reset what the other may have left visible.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { gameSetNumber } from '../../core/helpers/gameSetNumber';
import { MessageManager } from '../../core/MessageManager';
import { timer } from '../../kit/time/Timer';
import { SkillIconView } from '../../ui/cells/SkillIconView';
import { CloseHandle } from '../../ui/CloseHandle';
import { layers } from '../../ui/layers';
import type { MountSkill, NewAvatar, NewMount, NewPet } from '../../ui/NewAvatar';
import { Turns } from '../../ui/Turns';
import { UIBase } from '../../ui/UIBase';
import { GetAvatarUI } from './GetAvatarUI';

/**
 * Sent with the SCENE_MASK event when the window opens.
 */
const MASK_ALPHA = 0.9;
/** Degrees: a pet looks at the player, a mount shows its flank. */
const TURN = { pet: -16, horse: -70 };

/** The places of a mount's skills: the middle, then outwards and upwards. An even number leaves the middle free. */
const skillPlaces = [
  [204, 47],
  [102, 32],
  [306, 32],
  [9, 0],
  [398, 0],
] as const;

/** Presents a pet or a mount that the player has just gained, with all other windows out of sight. */
export class GetAvatarModule extends UIBase<InstanceType<typeof GetAvatarUI>, NewAvatar> {
  /**
   * True from opened until hide. It keeps the mask events in pairs: a second opened without a hide
   * between sends no second "on", and a hide of a closed window sends no "off".
   */
  private _showing = false;
  /**
   * Grows to the largest number of skills shown so far. Spare icons are hidden, not destroyed.
   */
  private readonly _icons: SkillIconView[] = [];

  constructor() {
    super();
    // The event's separate arguments, kind and record, are gathered into the one tuple that show
    // takes.
    MessageManager.on(EventEnum.GET_NEW_AVATAR, this, (...gained: NewAvatar) => this.show(gained));
  }

  override get mdrName() {
    return 'GetAvatarModule';
  }

  override show(gained: NewAvatar) {
    // The record's act is announced at once, before the window's turn comes. opened later gives
    // the same act to showRole.
    Global.model.figures.expect(gained[1].baseData.act);
    Turns.answer(this, () => super.show(gained));
  }

  protected override initMdr() {
    this._view = new GetAvatarUI();
    new CloseHandle(this, this._view.sureBtn);
  }

  protected override opened([kind, record]: NewAvatar) {
    const ui = this._view;
    // A copy, so that the list has an array of its own and not the one in the table row.
    ui.nowList.array = [...record.baseData.mergePropertys];
    ui.fc_allcombatnum.value = record.curPower;
    ui.box_player.turn = TURN[kind];
    ui.box_player.showRole(record.baseData.act);
    if (kind === 'pet') this.showPet(record);
    else this.showMount(record);

    if (!this._showing) MessageManager.event(EventEnum.SCENE_MASK, true, MASK_ALPHA);
    this._showing = true;
    layers.layUiContainer.visible = false;
    // hide clears this timer, or closing by the button would leave it running to close the next
    // avatar too early.
    timer.once(gameSetNumber('SysOpenDelay'), this, this.hide);
  }

  /** Every way of closing comes through here. */
  override hide() {
    super.hide();
    timer.clear(this, this.hide);
    if (!this._showing) return;
    this._showing = false;
    MessageManager.event(EventEnum.SCENE_MASK, false);
    layers.layUiContainer.visible = true;
  }

  private showPet({ petId, petPassiveSkill }: NewPet) {
    const ui = this._view;
    const skill = petPassiveSkill.values.at(0);
    ui.img_name.skin = `${Global.petUIPath}${petId}.png`;
    // A pet without a passive skill hides the whole row; the two lines below then clear its icon
    // and text.
    ui.skillSp.visible = !!skill;
    ui.skillBg.dataSource = skill;
    ui.skillTxt.html = skill?.skillVO?.desc1 ?? '';
    // An empty list hides the icons that a mount shown before may have left.
    this.showMountSkills([]);
    ui.box_player.playOnce('dance');
  }

  private showMount({ baseData, horseSkill }: NewMount) {
    this._view.img_name.skin = `${Global.uiModulesPath}horse/${baseData.nameImg}.png`;
    this._view.skillSp.visible = false;
    // Cut to the number of places, since showMountSkills reads a place for each skill it gets.
    this.showMountSkills(horseSkill?.values.slice(0, skillPlaces.length) ?? []);
  }

  private showMountSkills(skills: readonly MountSkill[]) {
    const { _icons: icons } = this;
    const { skillListSp } = this._view;
    // Three skills take places 0 to 2, at x 204, 102 and 306. Two skip the middle and take places
    // 1 and 2, at x 102 and 306.
    const places = skillPlaces.slice(skills.length % 2 ? 0 : 1);
    skillListSp.visible = skills.length > 0;
    while (icons.length < skills.length) icons.push(skillListSp.addChild(new SkillIconView()));
    // Covers the whole pool, so icons beyond the current skills disappear when a mount has fewer
    // than the last one.
    icons.forEach((icon, i) => (icon.visible = i < skills.length));
    skills.forEach(({ skillVO, isActivite }, i) => {
      icons[i].pos(places[i][0], places[i][1]);
      icons[i].dataSource = skillVO;
      icons[i].gray = !isActivite;
    });
  }
}

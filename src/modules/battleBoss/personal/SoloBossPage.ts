import type { PersonBossData } from '#proto/copymap';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { DateUtils } from '../../../core/helpers/DateUtils';
import type { TbMapPublic } from '../../../core/tables/TbMapPublic';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import { isKeptFromDungeons } from '../../../world/scene/isKeptFromDungeons';
import { challengesText, figure, namePicture, showAdvice, stateColor } from '../pageParts';
import { FirstChallenge, BOSS_DIAMOND } from '../terms';
import { NewPersonalBossUI } from './NewPersonalBossUI';
import { personalBossOf } from './personalBossOf';

/** Bosses of one type that a player fights alone: what the personal and the welfare page have in common. */
export abstract class SoloBossPage extends UIBase<InstanceType<typeof NewPersonalBossUI>> {
  /** One of `PersonalBossType`. */
  protected abstract readonly type: number;
  protected _entries: readonly PersonBossData[] = [];
  /** By its id. */
  private readonly _boss = this.choice(
    () => this.propose()?.id,
    (id) => this._entries.some((entry) => entry.id === id),
  );

  /** The server has told of them: the boss to open with, or nothing for the first of the list. */
  protected abstract propose(): PersonBossData | undefined;
  protected abstract isExhausted(entry: PersonBossData): boolean;
  protected abstract waitText(time: string): string;
  /** Last of the details: the conditions, and what else only this page has. */
  protected abstract showTerms(entry: PersonBossData, map: TbMapPublic): void;

  override get mdrName() {
    return 'PersonalBossMediator';
  }

  protected get selected(): PersonBossData | undefined {
    return this._entries[this._view.boss_list.selectedIndex];
  }

  protected override initMdr() {
    const ui = (this._view = new NewPersonalBossUI());
    ui.boss_list.renderHandler = (cell, index) =>
      (cell.Button_Name.selected = index === ui.boss_list.selectedIndex);
    ui.boss_list.selectHandler = () => {
      if (this.selected) this._boss.pick(this.selected.id);
      this.showDetails();
    };
    ui.lb_time.format = (seconds) => this.waitText(DateUtils.countDownFormat(seconds));
    ui.challenge_btn.on('click', this, this.challenge);
    ui.btn_recovery.on('click', this, () => UIManager.show(BOSS_DIAMOND));
  }

  protected override registerN() {
    this.subscribe(EventEnum.PERSONAL_BOSS_INFO, this.informed);
    // A boss may ask for a level, a VIP level, an item or gold.
    for (const event of [
      EventEnum.BAG_CHANGE,
      EventEnum.CHANGE_GOLD,
      EventEnum.UPDATE_LV,
      EventEnum.VIP_LEVEL_UPDATE,
    ] as const)
      this.subscribe(event, () => this.refresh());
  }

  protected override opened(_params: unknown) {
    this._view.boss_list.array = [];
    this.fill();
    Global.model.battleBossProxy.getPersonalBossInfo();
  }

  protected challenge() {
    const { tabBase } = Global.model;
    const map = this.selected && tabBase.tbMapPublicData[this.selected.id];
    if (!map) return;
    if (!map.checkCanEnter(true)) this.refused(map);
    else if (!isKeptFromDungeons()) this.enter(map);
  }

  protected enter({ id }: TbMapPublic) {
    Global.model.copyProxy.sendInCopyMap(id);
    UIManager.hide(UIEnum.BATTLE_BOSS);
  }

  /** He has been told what he lacks; a missing item is already offered to him. */
  protected refused(_map: TbMapPublic) {}

  private fill() {
    this._view.boss_list.array = this._entries = Global.model.battleBoss.getPersonalBossByType(this.type);
  }

  /** Also the one that is selected is drawn anew. */
  private informed() {
    this.fill();
    if (!this._entries.length) return;
    const { boss_list } = this._view;
    const place = Math.max(
      this._entries.findIndex(({ id }) => id === this._boss.value),
      0,
    );
    if (place === boss_list.selectedIndex) return this.showDetails();
    boss_list.selectedIndex = place;
    boss_list.scrollTo(Math.max(place - 1, 0));
  }

  private refresh() {
    // Until the server has told of them, the page has proposed none.
    if (this.selected) this.informed();
    else this.fill();
  }

  private showDetails() {
    const { _view: ui, selected: entry } = this;
    if (!entry) return;
    const { row, name } = personalBossOf(entry.id);
    if (!row) return;
    ui.lb_name.text = name;
    ui.Sprite_name.skin = namePicture(`${row.iconBoss}name`);
    ui.lb_leftTime.text = challengesText(entry.leftCount, row.bossNum);
    ui.lb_leftTime.color = stateColor(entry.leftCount > 0);
    ui.img_sctz.visible = entry.firstChallenge === FirstChallenge.OPEN;
    ui.reward_list.array = row.rewardStr.split(';');

    ui.img_not.visible = this.isExhausted(entry);
    const waits = !ui.img_not.visible && entry.time > Global.serverTime;
    ui.challenge_btn.visible = !ui.img_not.visible && !waits;
    if (waits) ui.lb_time.until(entry.time, () => this.refresh());
    else ui.lb_time.stop();

    const [x, , scale] = row.model_param.map(Number);
    ui.box_boss.x = figure.x + x;
    ui.box_boss.zoom = scale || 1;
    ui.box_boss.showMonster(row.monsterId);
    showAdvice(ui.lb_advice, row.monsterId);
    this.showTerms(entry, Global.model.tabBase.tbMapPublicData[entry.id]);
  }
}

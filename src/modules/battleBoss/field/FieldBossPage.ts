/*
 * Shows the shared bosses of one kind, as a list with the details of the selected one. Opening
 * empties the lists and asks the server; its answer reaches the model first and then, as an event,
 * calls rebuild, which fills the list and restores the choice. A selection, by a click or by
 * rebuild, leads to showDetails, which also starts the countdowns. Bosses are remembered by id,
 * since their places in the list shift with the player's level.
 */
import { TEXT_PEOPLE } from '../../../core/commonWords';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { isFilledAnew } from '../../../ui/frame/fillAnew';
import { UIBase } from '../../../ui/UIBase';
import { zoomOf } from '../../../ui/widgets/modelScale';
import { challengesText, firstOf, namePicture, showAdvice, showConditions, stateColor } from '../pageParts';
import type { TbFieldBoss } from '../TbFieldBoss';
import { type FieldKind, FirstChallenge, TEXT_FIRST_IS_FREE } from '../terms';
import { RareBossNewUI } from './RareBossNewUI';

const TEXT_COOLING = 3456;

/** The shared bosses of one kind. It may be opened with a boss's id, in a list. */
export abstract class FieldBossPage extends UIBase<InstanceType<typeof RareBossNewUI>> {
  /**
   * Gives the type to ask the server for and the follow type for the reminder.
   */
  protected abstract readonly kind: FieldKind;
  private _rows: readonly TbFieldBoss[] = [];
  /** By its id: the strongest that is free, else that can be fought now, or at least be visited. */
  private readonly _boss = this.choice(
    () => {
      const { battleBoss } = Global.model;
      const canFight = ({ type, id }: TbFieldBoss) => {
        const entry = battleBoss.serverFieldBossDatas[type]?.[id];
        return !!entry && battleBoss.checkFieldBossCaneEnter(entry);
      };
      // Searching from the end finds the strongest, so the rows have to run from weak to strong.
      const best =
        this._rows.findLast((row) => battleBoss.isFree(row)) ??
        this._rows.findLast(canFight) ??
        this._rows.findLast((row) => row.checkCanEnter());
      // If none can even be visited, the first row is taken; with no rows there is no choice.
      return (best ?? this._rows.at(0))?.id;
    },
    (id) => this._rows.some((row) => row.id === id),
  );
  /** Since it was opened, the server has told of the kind of bosses that it shows. */
  private _isInformed = false;

  override get mdrName() {
    return 'RareBossMediator';
  }

  /**
   * Undefined while the list is empty or nothing is selected.
   */
  private get selected(): TbFieldBoss | undefined {
    return this._rows[this._view.boss_list.selectedIndex];
  }

  protected override initMdr() {
    const ui = (this._view = new RareBossNewUI());
    ui.boss_list.renderHandler = (cell, index) => (cell.chosen = index === ui.boss_list.selectedIndex);
    ui.boss_list.selectHandler = () => {
      // Remembers the choice, so that the next rebuild comes back to this boss.
      if (this.selected) this._boss.pick(this.selected.id);
      this.showDetails();
    };
    ui.list_bossitem.clickHandler = () => this.rebuild();
    ui.lb_changeCd.format = (seconds) => Lang.get(TEXT_COOLING, seconds);
    ui.btn_challenge.on('click', this, () =>
      Global.model.battleBoss.challengeWorldBossHandler(this.selected),
    );
    ui.btn_add.on('click', this, () => Global.model.battleBoss.offerEntry(this.kind.type));
    ui.check_remind.on('click', this, () => {
      if (this.selected) Global.model.battleBossProxy.toggleFollow(this.kind.follow, this.selected.id);
    });
  }

  protected override registerN() {
    this.subscribe(EventEnum.FIELD_BOSS_INFO, this.onRareBossInfo);
    // Wrapped, unlike the line above, so that no argument of this event is mistaken for a boss
    // type.
    this.subscribe(EventEnum.LIMIT_SHOP_COUNT, () => this.onRareBossInfo());
    this.subscribe(EventEnum.UPDATE_LV, () => this.onRareBossInfo());
    this.subscribe(EventEnum.RareBossPushPanel, this.rebuild);
    // Just the check mark is set again, which spares the model and the countdowns a restart.
    this.subscribe(EventEnum.OptBossFollowList, this.updateCheck);
  }

  protected override opened(params: unknown) {
    const ui = this._view;
    const wanted = firstOf(params);
    if (wanted && !isFilledAnew()) this._boss.pick(wanted);
    // The model may still hold an older answer; until the new one comes, other events must not
    // draw from it.
    this._isInformed = ui.box_countdown.visible = false;
    ui.list_bossitem.array = ui.boss_list.array = this._rows = [];
    Global.model.battleBossProxy.getFieldBossInfo(this.kind.type);
  }

  private onRareBossInfo(type?: number) {
    // Stays true once the right type has been told. An event without a type can't set it, but from
    // then on it causes a rebuild.
    this._isInformed ||= type === this.kind.type;
    if (this._isInformed) this.rebuild();
  }

  private rebuild() {
    const { battleBoss, user } = Global.model;
    const { _view: ui } = this;
    const { type } = this.kind;
    const info = battleBoss.serverFieldBossInfos[type];
    if (!info) return;
    // The player, or the clock, may have moved on since the server has told of them.
    battleBoss.updateRareBossTypeInfos(type);
    ui.list_bossitem.array = [battleBoss.getRareBossTypeByType(type)];
    ui.lb_leftTime.text = challengesText(info.leftCount, battleBoss.getLimit(type));
    ui.lb_leftTime.color = stateColor(info.leftCount > 0);
    ui.btn_add.visible = battleBoss.canAddEntry(type);
    if (battleBoss.resetCountDownVisible(type)) ui.lb_countdown.until(info.resetCd);
    else ui.lb_countdown.stop();

    // Bosses above the player's level are left out; a level gained brings them in through
    // UPDATE_LV.
    ui.boss_list.array = this._rows = battleBoss
      .getFieldBosssByType(type)
      .filter(({ level }) => level <= user.lv);
    // A boss that is no longer listed gives -1, which becomes the first row.
    const choice = Math.max(
      this._rows.findIndex(({ id }) => id === this._boss.value),
      0,
    );
    // Assigning the same index would not count as a new selection, so the details are drawn
    // directly. Otherwise the assignment below reaches them through selectHandler.
    if (ui.boss_list.selectedIndex === choice) return this.showDetails();
    // Leaves the boss before it in sight: for choice 4 the list scrolls to 3, for 0 it stays at 0.
    ui.boss_list.scrollTo(Math.max(choice - 1, 0));
    ui.boss_list.selectedIndex = choice;
  }

  private showDetails() {
    const { battleBoss, user } = Global.model;
    const { _view: ui, selected: row } = this;
    if (!row) return;
    // May be missing if the server has not told of this boss; it then counts as alive, with nobody
    // fighting and no free challenge.
    const entry = battleBoss.serverFieldBossDatas[row.type]?.[row.id];
    ui.lb_name.skin = namePicture(row.bossNameImg);
    // Without a picture the skin becomes the empty string instead of a path to nowhere.
    ui.img_category.skin = row.levelPicture && `BattleBoss/${row.levelPicture}`;
    ui.lb_level.text = user.getRoleLvStrByLv(row.level);
    ui.lb_level.visible = ui.img_lvbg.visible = row.level !== 0;
    ui.lb_people_num.text = `${entry?.playerCount ?? 0}${Lang.get(TEXT_PEOPLE)}正在挑战`;
    const isFree = entry?.firstChallenge === FirstChallenge.OPEN;
    ui.img_sctz.visible = isFree;
    // In its place stands when the next count comes back, which this one doesn't need.
    ui.lb_free.text = isFree ? Lang.get(TEXT_FIRST_IS_FREE) : '';
    ui.box_countdown.visible = !isFree && battleBoss.resetCountDownVisible(row.type);
    ui.list_0.array = row.affiliateAwardArr;
    ui.list_1.array = row.otherAwardArr;
    this.updateCheck();
    ui.img_head.zoom = zoomOf(row.scale);
    ui.img_head.showMonster(row.id);
    showAdvice(ui.lb_advice, row.id);

    showConditions([ui.lb_condition1, ui.lb_condition2], row.mapId);
    this.showChallenge(row, entry?.time ?? 0);
  }

  private updateCheck() {
    const { follows } = Global.model.battleBoss;
    if (this.selected)
      this._view.check_remind.selected = follows.isFollowed(this.kind.follow, this.selected.id);
  }

  /** The button, with the wait for the next entry on it; or the wait for the boss in its place. */
  private showChallenge(row: TbFieldBoss, revival: number) {
    const ui = this._view;
    // Runs when a countdown ends and judges everything anew. With a revival in 10 s and an entry
    // wait of 30 s, first the revival is counted down, then the button appears with 20 s left on
    // it, and at last with its label.
    const again = () => this.showChallenge(row, revival);
    const enterCd = Global.model.battleBoss.serverFieldBossInfos[row.type]?.enterCd ?? 0;
    const mayEnter = row.checkCanEnter();
    const isAlive = revival <= Global.serverTime;
    const isCooling = mayEnter && enterCd > Global.serverTime;
    ui.box_challenge.visible = isAlive;
    // If the boss is dead and the player may not enter, neither the button nor the wait is shown.
    ui.box_revive.visible = mayEnter && !isAlive;
    ui.btn_challenge.label = isCooling ? '' : '挑 战';
    if (ui.box_revive.visible) ui.lb_time.until(revival, again);
    else ui.lb_time.stop();
    if (isCooling) ui.lb_changeCd.until(enterCd, again);
    else ui.lb_changeCd.stop();
  }
}

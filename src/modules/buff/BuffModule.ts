import { BuffType } from '../../core/BuffType';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { dialogs } from '../../kit/display/DialogManager';
import type { Node } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { CloseHandle } from '../../ui/CloseHandle';
import { LayoutManager } from '../../ui/LayoutManager';
import { UIBase } from '../../ui/UIBase';
import { WorldLvBuff } from './BuffDisplayModel';
import { BuffMonsterItem } from './BuffMonsterItem';
import { BuffPanel } from './BuffPanel';
import { BuffPlayerItem } from './BuffPlayerItem';
import { BuffUI } from './BuffUI';
import { BuffWorldLvItem } from './BuffWorldLvItem';

const PLACE = { x: 80, y: 115 };
const SCALE = 1.25;
const LINE_GAP = 3;
/** Further lines are scrolled to. */
const LINES_SHOWN = 5;
/** What the ground is higher than the lines, and how high it is without any. */
const MARGIN = 15;
const EMPTY_HEIGHT = 404;

/** The player's lasting bonuses may have changed. */
const bonusNews = [
  EventEnum.VIP_LEVEL_UPDATE,
  EventEnum.NOBLE_INFO,
  EventEnum.PRIVILEGE_INFO,
  EventEnum.UPDATE_LV,
] as const;

/** Lists what strengthens or hinders the player, or the selected monster's traits: by a `MAIN_TYPE` of `BuffType`. */
export class BuffModule extends UIBase<InstanceType<typeof BuffUI>, number | undefined> {
  private readonly _panel = new BuffPanel();

  override get mdrName() {
    return 'BuffModule';
  }

  protected override initMdr() {
    const ui = (this._view = new BuffUI());
    ui.isShowEffect = ui.isPopupCenter = false;
    ui.scale = SCALE;
    new CloseHandle(this, ui.btn_close);
    this._panel.spaceY = LINE_GAP;
    ui.box_content.addChild(this._panel);
  }

  private get isOfMonster(): boolean {
    return this._params === BuffType.MAIN_TYPE.MONSTER;
  }

  /** The fight goes on behind a monster's traits: whatever he presses closes them, and does what it does without them. */
  protected override addToParent() {
    this._view.isModal = !this.isOfMonster;
    super.addToParent();
  }

  protected override registerN() {
    if (this.isOfMonster) {
      stage.on('down', this, this.hide);
      this.subscribe(EventEnum.TARGET_LEFT, this.hide);
    }
    LayoutManager.add(this._view, 0, 0, PLACE.x, PLACE.y);
    this.subscribe(EventEnum.BUFF_EVENT_UPDATE, ({ cm }) => (cm.isMain || cm.isMainPet) && this.updateView());
    for (const news of bonusNews) this.subscribe(news, this.updateView);
    this.subscribe(EventEnum.UPDATE_BUFF_COUNT, (isLasting) => isLasting && this.updateView());
    this.updateView();
  }

  /** The fight behind it stays in view. */
  protected override opened() {
    dialogs.maskAlpha = 0;
  }

  override hide() {
    stage.off('down', this, this.hide);
    super.hide();
    this._panel.removeCells();
  }

  updateView() {
    const { _view: ui, _panel: panel } = this;
    panel.cells = this.isOfMonster ? monsterLines() : playerLines();
    const last = panel.cells.slice(0, LINES_SHOWN).at(-1);
    ui.lb_nobuff.visible = !last;
    ui.box_content.visible = !!last;
    if (last) panel.size(ui.box_content.width, last.y + last.height);
    ui.height = ui.bg_con.height = last ? panel.height + MARGIN : EMPTY_HEIGHT;
    ui.box_content.height = ui.height - MARGIN;
  }
}

function playerLines(): Node[] {
  return Global.model.buffDisplay
    .getAllPlayerBuff()
    .map((entry) =>
      entry === WorldLvBuff ? new BuffWorldLvItem().show() : new BuffPlayerItem().show(entry),
    );
}

function monsterLines(): Node[] {
  const { buffDisplay, selection } = Global.model;
  const templateId = selection.selectEntity?.dataInfo?.templateId ?? '';
  return buffDisplay.getMonsterBuffData(templateId).map((trait) => new BuffMonsterItem().show(trait));
}

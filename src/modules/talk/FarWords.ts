import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { secondsToRead } from '../../core/helpers/secondsToRead';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { isBeneath } from '../../ui/isBeneath';
import { layers } from '../../ui/layers';
import { gap } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';
import { HEAD, PassingTalkUI } from './PassingTalkUI';

type Params = readonly [npcId: string, words: string];

/**
 * Somebody has a word for him, wherever he is. It stands in nobody's way, and goes when there was time to read it. What he couldn't
 * read is said again when the place is free.
 */
export class FarWords extends UIBase<InstanceType<typeof PassingTalkUI>, Params> {
  private _secondsLeft = 0;
  /** Who speaks, and who does so after him. */
  private readonly _said: Params[] = [];

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'FarWords';
  }

  protected override initMdr() {
    this._view = new PassingTalkUI();
    this._view.on('click', this, this.next);
  }

  protected override registerN() {
    timer.loop(SECOND, this, this.tick);
    this.subscribe(EventEnum.MAIN_CHAR_LISTENS, this.giveWay);
  }

  protected override opened(said: Params) {
    this._said.push(said);
    if (this.isInTheWay) this.giveWay();
    else if (this._said.length === 1) this.say(said);
  }

  /** With a boss he needs the ground below it, and his eyes; who stands before him has the same place. */
  private get isInTheWay(): boolean {
    return Global.model.fightClock.isWithBoss || UiModel.isStoryTold || !!UiModel.allMdr.TalkModule?.isShow;
  }

  private giveWay() {
    timer.clear(this, this.tick);
    super.hide();
    timer.loop(SECOND, this, this.goOn);
  }

  private goOn() {
    if (this.isInTheWay) return;
    timer.clear(this, this.goOn);
    for (const said of this._said.splice(0)) this.show(said);
  }

  private next() {
    this._said.shift();
    if (this._said.length) this.say(this._said[0]);
    else this.hide();
  }

  private say([npcId, words]: Params) {
    const { _view: ui } = this;
    const { scene, task } = Global.model;
    const npc = scene.npcVos[npcId];
    ui.lb_name.text = npc.name;
    ui.lb_hint.text = task.isNear(npc) ? '' : '托人捎话';
    ui.lb_words.text = words;
    // No more of the fight is covered than he needs.
    ui.height = HEAD + ui.lb_words.textHeight + gap.edge;
    this._secondsLeft = secondsToRead(words);
  }

  private tick() {
    if (this.isInTheWay) return this.giveWay();
    // Nobody reads behind a window.
    if (!UIManager.isOccupied && !isBeneath(this._view) && --this._secondsLeft <= 0) this.next();
  }

  override hide() {
    timer.clear(this, this.tick);
    timer.clear(this, this.goOn);
    this._said.length = 0;
    super.hide();
  }
}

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
import { HEAD, PassingTalkUI } from './PassingTalkUI';

type Params = readonly [npcId: string, words: string];

/** Somebody has a word for him, wherever he is. It stands in nobody's way, and goes when there was time to read it. */
export class FarWords extends UIBase<InstanceType<typeof PassingTalkUI>, Params> {
  private _secondsLeft = 0;
  /** Who speaks after him. */
  private readonly _others: Params[] = [];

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
    // Who stands before him has the same place.
    this.subscribe(EventEnum.MAIN_CHAR_LISTENS, this.hide);
  }

  protected override opened(said: Params) {
    if (this._secondsLeft > 0) this._others.push(said);
    else this.say(said);
  }

  private next() {
    const next = this._others.shift();
    if (next) this.say(next);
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
    // He needs the ground below it, and his eyes.
    if (Global.model.fightClock.isWithBoss) return this.hide();
    // Nobody reads behind a window.
    if (!UIManager.isOccupied && !isBeneath(this._view) && --this._secondsLeft <= 0) this.next();
  }

  override hide() {
    timer.clear(this, this.tick);
    this._secondsLeft = this._others.length = 0;
    super.hide();
  }
}

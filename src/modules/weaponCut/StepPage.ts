/*
 * Draws a step of a ladder and lets the player raise it, for pages that supply a `PageLadder` and
 * a view. Opening draws what the model already holds and asks the server, whose answer arrives as
 * an event and redraws. A raise goes from the cost button through `starlv` to the ladder, and its
 * event ends in `raised`, which lights the star and answers the repeating button. Position and
 * steps are read from the model at each drawing, so the model must be updated before the event is
 * sent.
 */
import type { Attribute } from '../../core/attributes/AttributeModel';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { type LadderPosition, nextPosition, stepKey } from '../../core/helpers/ladderKeys';
import { UIBase } from '../../ui/UIBase';
import type { RepeatingRaise } from '../../ui/widgets/RepeatingRaise';
import { STARS } from './tables';
import type { LadderName } from './WeaponCutModel';
import type { BoneUI } from './WeaponCutUI';

interface Step {
  readonly lv: number;
  readonly start: number;
  readonly costmagic: readonly string[];
  readonly costitem: readonly string[];
  readonly image: string;
}

export interface PageLadder<S> {
  readonly name: LadderName;
  /** Of the pictures of the levels' names. */
  readonly namePrefix: string;
  position(): LadderPosition | undefined;
  steps(): Record<string, S | undefined>;
  attributes(step: S): readonly Attribute[];
  power(step: S): number;
  ask(): void;
  raise(): void;
}

/** What weapon cutting and the bone have in common. A page follows only its own ladder. */
export abstract class StepPage<V extends InstanceType<typeof BoneUI>, S extends Step> extends UIBase<V> {
  protected abstract readonly ladder: PageLadder<S>;
  private _raise!: RepeatingRaise;
  /** The level that was drawn last. */
  private _level = 0;

  protected abstract makeView(): V;

  /** What only this page shows. */
  protected abstract drawOwn(step: S): void;

  protected override initMdr() {
    this._view = this.makeView();
    // The returned boolean tells the repeating button whether a raise was sent. At the end of the
    // ladder it is false.
    this._raise = this._view.cost.repeating(() => this.starlv());
  }

  protected override registerN() {
    this.subscribe(EventEnum.GET_SHENBING_INFO, this.informed);
    this.subscribe(EventEnum.ACTIVATE_SHENBING_INFO, this.raised);
  }

  protected override opened() {
    // Drawn before asking, so a position known from an earlier visit appears without waiting. On a
    // first visit there is no step yet, and the boxes stay hidden until the answer.
    this.showinfo();
    this.ladder.ask();
  }

  private get step(): S | undefined {
    const position = this.ladder.position();
    return position && this.ladder.steps()[stepKey(position)];
  }

  private get next(): S | undefined {
    const position = this.ladder.position();
    // The end of the ladder is not stored anywhere: it is reached when the table has no row for
    // the following position.
    return position && this.ladder.steps()[stepKey(nextPosition(position, STARS))];
  }

  private informed(name: LadderName) {
    // Both ladders send the same events, so the name decides whether this page is meant.
    if (name === this.ladder.name) this.showinfo();
  }

  private raised(name: LadderName) {
    if (name !== this.ladder.name) return;
    this.showinfo(true);
    // By now `next` is counted from the new position. True therefore means that the step just
    // reached is the last one.
    this._raise.answered(!this.next);
  }

  private starlv(): boolean {
    if (this.next) this.ladder.raise();
    return !!this.next;
  }

  private showinfo(isRaised = false) {
    const { _view: ui, ladder, step, next } = this;
    // There are three states: without a step all of this is hidden, with a following step the cost
    // and stars show, and on the last step the full label takes their place.
    ui.cost.visible = ui.box_stars.visible = !!step && !!next;
    ui.lb_full.visible = !!step && !next;
    ui.box_jie.visible = !!step;
    if (!step) return;
    ui.attributes.show(ladder.attributes(step), next && ladder.attributes(next));
    ui.power.value = ladder.power(step);
    ui.fc_jie.value = step.lv;
    ui.img_name.skin = `${Global.uiModulesPath}shenbing/${ladder.namePrefix}${step.lv}.png`;
    ui.figure.showRole(step.image);
    // One item is shown, made of the first two parts of `costitem`: from "a,b,c" only a and b are
    // used.
    ui.cost.show(step.costmagic, [step.costitem.slice(0, 2)]);
    // Must be compared before `_level` is overwritten, or it would never be true. Going from level
    // 3 to 4 is a new grade, another star within level 3 is not. The first drawing also compares
    // as new, but a plain `show` ignores it.
    const isNewGrade = step.lv > this._level;
    this._level = step.lv;
    if (isRaised) ui.stars.kindle(step.start, { from: ui.cost.button, isNewGrade });
    else ui.stars.show(step.start);
    this.drawOwn(step);
  }
}

/*
 * Shows the picture of a skill's branch on the HUD layer, pops it in, lets it rise and fade, and
 * then hides itself. opened places the node and sets the skin; strike runs the chain of tweens,
 * either at once or when the picture reports that it has loaded. Both stop the running tweens
 * first, so a second call starts the show anew.
 */
import { Global } from '../../core/Global';
import { Image } from '../../kit/display/Image';
import { Node } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { Tween } from '../../kit/time/Tween';
import { layers } from '../../ui/layers';
import { UIBase } from '../../ui/UIBase';

type Params = readonly [skillId: string, branch: number];

/** Milliseconds. */
const BEAT = 50;
const STAY = 1400;
const RISE = { time: 200, y: -100 };
/** Of the stage's height: above the head of the player's character. */
const HEIGHT = 0.24;

/** The name of a skill's branch, which strikes the screen when the branch takes effect. */
export class RoleSkillJueXueSceneMediator extends UIBase<Node, Params> {
  private readonly _picture = new Image();

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'RoleSkillJueXueSceneMediator';
  }

  protected override initMdr() {
    this._view = new Node();
    this._view.mouseEnabled = false;
    this._view.addChild(this._picture);
    this._picture.name = 'img_name';
    this._picture.anchorX = this._picture.anchorY = 0.5;
    // The first time it has to be fetched.
    this._picture.on('loaded', this, this.strike);
    // Cuts the chain off together with the view; its last step would otherwise call hide after the
    // view has gone.
    this._view.on('undisplay', this, () => Tween.stopAll(this._picture));
  }

  protected override opened([skillId, branch]: Params) {
    const { _picture: picture } = this;
    const row = Global.model.skill.getSkillDataByID(skillId).baseData;
    Tween.stopAll(picture);
    if (!row) return this.hide();
    this._view.pos(stage.width / 2, stage.height * HEIGHT);
    picture.skin = `${Global.uiModulesPath}RoleSkill/attachName/${row.icon}_${branch}.png`;
    if (picture.picture) this.strike();
  }

  private strike() {
    const { _picture: picture } = this;
    Tween.stopAll(picture);
    // The last run left the picture 100 higher and transparent, so each run has to set it back.
    Object.assign(picture, { y: 0, alpha: 1, scale: 1.2 });
    const leave = () =>
      Tween.to(picture, { y: RISE.y, alpha: 0 }, RISE.time, { delay: STAY, onComplete: () => this.hide() });
    // From 1.2 down to 0.8 and back to 1 takes 50 ms each; with the stay of 1400 and the rise of
    // 200 the whole lasts about 1700 ms.
    Tween.to(picture, { scale: 0.8 }, BEAT, {
      onComplete: () => Tween.to(picture, { scale: 1 }, BEAT, { onComplete: leave }),
    });
  }
}

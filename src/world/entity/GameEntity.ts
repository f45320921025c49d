import { Global } from '../../core/Global';
import type { Place } from '../../core/helpers/tiles';
import { Trace } from '../../core/Trace';
import { timer } from '../../kit/time/Timer';
import { Tween } from '../../kit/time/Tween';
import type { Component } from './Component';
import { ComponentConst } from './ComponentConst';
import { ComponentFactory } from './ComponentFactory';
import type { Components } from './Components';
import { BOSS_QUALITY } from './data/SceneMonsterData';
import type { EntityMgr } from './EntityMgr';
import { EntityType } from './EntityType';
import { isShown } from './isShown';

const HIDDEN_ALPHA = 0.6;
const VEIL_ALPHA = 0.5;
/** Milliseconds. */
const APPEAR_TIME = 600;
const VEIL_TIME = 250;
/** A kind of boss that takes no hurt. */
const IGNORES_HURT = 6;
/** Milliseconds between two steps of a turn, and degrees per millisecond. */
const TURN_STEP = 33;
const TURN_SPEED = 0.045;

const CASTING = [ComponentConst.SKILL, ComponentConst.CRITTER_SKILL, ComponentConst.BEAUTY_SKILL];

/** Somebody or something on the map: a key, a kind, and the components that make it what it is. */
export class GameEntity {
  entityType = -1;
  /** The camera follows it. */
  isCameraObj = false;
  /** This client moves it and tells the server: the player's character and his companions. */
  isNeedControl = false;
  /** It is shown under the player's settings. */
  shieldBoo = true;
  /** For those who take a list: a cast acts on its caster more than once. */
  readonly alone: readonly GameEntity[] = [this];

  private readonly _components: (Component | undefined)[] = Array.from({ length: 20 });
  private _key: string;
  private _transparent = false;
  private _isVeil = false;
  private _canCollect = true;
  private _turn: { start: number; from: number } | undefined;

  constructor(
    key: string,
    private readonly _mgr: EntityMgr,
  ) {
    this._key = key;
  }

  /** Empty once it is destroyed. */
  get key(): string {
    return this._key;
  }

  isDestroy(): boolean {
    return !this._key;
  }

  // Components

  getComponent<K extends keyof Components>(kind: K, allowCreate: true): Components[K];
  getComponent<K extends keyof Components>(kind: K, allowCreate?: boolean): Components[K] | undefined;
  getComponent<K extends keyof Components>(kind: K, allowCreate = false): Components[K] | undefined {
    const component = this._components[kind] as Components[K] | undefined;
    return component || !allowCreate ? component : this.addComponent(kind);
  }

  /** The one that is there, or a new one. */
  addComponent<K extends keyof Components>(kind: K): Components[K] {
    const component = (this._components[kind] ??= this.makeComponent(kind));
    return component as Components[K];
  }

  private makeComponent(kind: number): Component | undefined {
    const type = ComponentFactory.createComponent(kind);
    if (!this._key) Trace.error(`精灵已经释放了===>  ${kind}`);
    else if (!type) Trace.error(`找不到组件: ${kind}`);
    else return new type(this);
    return undefined;
  }

  hasComponent(kind: number): boolean {
    return !!this._components[kind];
  }

  removeComponent(kind: number) {
    const component = this._components[kind];
    if (!component) return;
    component.destroy();
    component.isDisposed = true;
    this._components[kind] = undefined;
  }

  /** One frame of a slot. */
  step(kind: number) {
    this._components[kind]?.step();
  }

  get infoComponent() {
    return this.getComponent(ComponentConst.INFO, true);
  }
  get moveComponent() {
    return this.getComponent(ComponentConst.MOVE, true);
  }
  get renderComponent() {
    return this.getComponent(ComponentConst.RENDER, true);
  }
  get positionComponent() {
    return this.getComponent(ComponentConst.POSITION, true);
  }
  get headComponent() {
    return this.getComponent(ComponentConst.HEAD, true);
  }

  /** What the server or a table tells of it. */
  get dataInfo() {
    return this.getComponent(ComponentConst.INFO)?.data;
  }

  // Who it is

  /** The player's own character. */
  get isMain(): boolean {
    return this._key === this._mgr.mainCharKey;
  }
  get isMainPet(): boolean {
    return this._key === this._mgr.mainPetKey;
  }
  get isMainElve(): boolean {
    return this._key === this._mgr.mainElvesKey;
  }
  get isBiaoChe(): boolean {
    return this._key === this._mgr.mainBiaoCheKey;
  }

  get isBoss(): boolean {
    return this.dataInfo?.quality === BOSS_QUALITY;
  }

  get isIgnoreHurtBoss(): boolean {
    return this.isBoss && this.dataInfo?.subType === IGNORES_HURT;
  }

  /** It is in the air, between two jump points. */
  get isJumping(): boolean {
    return !!this.getComponent(ComponentConst.STATE)?.isJumping;
  }

  /** It may still be gathered. */
  get isCanCollect(): boolean {
    return this._canCollect && this.entityType === EntityType.GATHER;
  }
  set isCanCollect(value: boolean) {
    this._canCollect = value;
  }

  getCurrent2DPoint(): Place {
    const { pixel_x: x, pixel_y: y } = this.positionComponent;
    return { x, y };
  }

  /** It stands behind something of the map that hides it: one sees both. */
  setTransParent(value: boolean) {
    if (value === this._transparent) return;
    this._transparent = value;
    this.renderComponent.char.alpha = this.alpha;
  }

  /** It stands before the player: he is seen through it. */
  get isVeil(): boolean {
    return this._isVeil;
  }
  set isVeil(value: boolean) {
    if (value === this._isVeil) return;
    this._isVeil = value;
    this.fade(VEIL_TIME);
  }

  private get alpha(): number {
    if (this._isVeil) return VEIL_ALPHA;
    return this._transparent ? HIDDEN_ALPHA : 1;
  }

  /** Comes out of the air. */
  appear() {
    this.renderComponent.char.alpha = 0;
    this.fade(APPEAR_TIME);
  }

  private fade(time: number) {
    const { char } = this.renderComponent;
    // It may have walked behind something in the meantime.
    const onComplete = () => (char.alpha = this.alpha);
    Tween.to(char, { alpha: this.alpha }, time, { replace: true, onComplete });
  }

  /** Ends any fading, in or out. */
  showAtOnce() {
    const { char } = this.renderComponent;
    Tween.stopAll(char);
    char.alpha = this.alpha;
  }

  // Turning

  /** Lets a monster spin where it stands, once around in 8 seconds. */
  startTurn() {
    if (this.entityType !== EntityType.MONSTER || this._turn) return;
    this._turn = { start: timer.currTimer, from: this.positionComponent.angle };
    timer.loop(TURN_STEP, this, this.turn);
  }

  private turn() {
    const { start, from } = this._turn!;
    this.positionComponent.angle = from + (timer.currTimer - start) * TURN_SPEED;
  }

  stopTurn() {
    this._turn = undefined;
    timer.clear(this, this.turn);
  }

  // Its action

  /** Ends what it is doing. */
  breakCurAction(): boolean {
    this.getComponent(ComponentConst.SKILL)?.breakCurAction();
    this.getComponent(ComponentConst.CRITTER_SKILL)?.breakSkill();
    return true;
  }

  /** Whether the running action lets go of the entity. That of anybody but the player is ended for it. */
  tryBreakCurAction(): boolean {
    if (!this.isMain) return this.breakCurAction();
    return this.getComponent(ComponentConst.SKILL)?.isCanBreck() ?? true;
  }

  // Seen or not

  /** Whether the player's settings show it. */
  get shieldValue(): boolean {
    return isShown(this);
  }

  setShowHide() {
    this.shieldBoo = this.shieldValue;
    if (this.shieldBoo) this.showEntity();
    else this.hideEntity();
  }

  hideEntity() {
    this.setVisible(false);
    this.headComponent.isShowBlood = false;
  }

  /** The health bar stays off. */
  showEntity() {
    this.setVisible(true);
  }

  private setVisible(visible: boolean) {
    const render = this.renderComponent;
    render.visible = render.mouseEnabled = visible;
    render.char.shieldWing();
    this.headComponent.isShowName = visible;
  }

  // Its end

  removedelay(delay = 0, fade = false, fadeTime = 500) {
    timer.clear(this, this.remove);
    if (delay) timer.once(delay, this, this.remove, [fade, fadeTime]);
    else this.remove(fade, fadeTime);
  }

  /** Takes it off the map, at once or fading away. */
  remove(fade = false, fadeTime = 500) {
    const figure = this.getComponent(ComponentConst.RENDER)?.char;
    if (fade && figure) Tween.to(figure, { alpha: 0 }, fadeTime, { onComplete: () => this.remove() });
    else Global.model.entityMgr.safeRemoveEntity(this._key);
  }

  destroy() {
    if (!this._key) return;
    // A cast tidies up with figure and place.
    for (const kind of CASTING) this.removeComponent(kind);
    timer.clearAll(this);
    const figure = this.getComponent(ComponentConst.RENDER)?.char;
    if (figure) Tween.stopAll(figure);
    for (let kind = 0; kind < this._components.length; kind++) this.removeComponent(kind);
    this._key = '';
  }
}

import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import type { Place } from '../../../core/helpers/tiles';
import { MessageManager } from '../../../core/MessageManager';
import { stage } from '../../../kit/stage/Stage';
import { timer } from '../../../kit/time/Timer';
import { layers } from '../../../ui/layers';
import { UIBase } from '../../../ui/UIBase';
import { isBound } from '../../../world/auto/hindrances';
import { isMoving } from '../../../world/auto/nodes/measures';
import { isGliding } from '../../../world/combat/display/bodyMoves';
import { ComponentConst } from '../../../world/entity/ComponentConst';
import { EntityState } from '../../../world/entity/EntityState';
import { MoveState } from '../../../world/entity/states/MoveState';
import { CellType } from '../../../world/map/MapConfigFile';
import { MapModel } from '../../../world/map/MapModel';
import { SceneModel } from '../../../world/scene/SceneModel';
import { MainRockerUI } from './MainRockerUI';
import { steer, stretch } from './steer';

/** Pixels from the press point up to which no arrow shows. */
const ARROW_FROM = 20;
/** Sand may be left only by this path area. */
const SAND_EXIT = 8;

/**
 * The joystick. It shows where the map is held, and the player walks in one of eight directions until the finger
 * lifts. The map's input tells it when a press becomes a hold.
 */
export class MainRockerPhoneMediator extends UIBase<InstanceType<typeof MainRockerUI>> {
  private _press: Place | undefined;
  private _direction: Place | undefined;
  /** The last direction on the map that he `heldFrom`. */
  private _course: Place | undefined;

  constructor() {
    super(layers.layHudContainer);
    // Also while the main screen is hidden: a finger that holds the ground still leads him, only the rocker is not seen.
    MessageManager.on(EventEnum.ROCK_MOUSE_DOWN, this, this.mouseDownHandler);
    MessageManager.on(EventEnum.ROCK_MOUSE_UP, this, this.mouseUpHandler);
    // A blow first ends his walk, and then hurls him away: only after that can he walk on.
    MessageManager.on(EventEnum.CLEAR_MOVE_PATH, this, () => timer.callLater(this, this.onToMove));
    // Another finger has begun something that leads him.
    for (const event of [EventEnum.START_AUTO_MOVE, EventEnum.START_AUTO_FIGHT, EventEnum.START_AUTO_YABIAO])
      MessageManager.on(event, this, this.letGo);
  }

  override get mdrName() {
    return 'MainRockerPhoneMediator';
  }

  override get canBack() {
    return false;
  }

  protected override initMdr() {
    this._view = new MainRockerUI();
  }

  private mouseDownHandler() {
    if (SceneModel.instace.isInJJC) return;
    this._press = { ...SceneModel.instace.mouseDownPos };
    const { content, img_dir: arrow } = this._view;
    content.pos(this._press.x, this._press.y);
    arrow.visible = false;
    content.visible = true;
    this.onLoop();
    timer.frameLoop(1, this, this.onLoop);
  }

  private onLoop() {
    const { _press: press, _view: ui } = this;
    if (!press) return;
    const radius = (ui.img_bg.width - ui.btn_control.width) / 2;
    const { x, y, distance, stepX, stepY } = steer(stage.mouseX - press.x, stage.mouseY - press.y, radius);
    ui.img_dir.visible = distance > ARROW_FROM;
    ui.img_dir.rotation = (Math.atan2(y, x) * 180) / Math.PI + 90;
    ui.btn_control.pos(Math.floor(x - ui.btn_control.width / 2), Math.floor(y - ui.btn_control.height / 2));
    const last = this._direction;
    if ((!stepX && !stepY) || (last?.x === stepX && last.y === stepY)) return this.goOn();
    this._direction = { x: stepX, y: stepY };
    this.noteCourse(this._direction);
    this.endWalk();
    this.onToMove();
  }

  /** Who turns round behind a gate wants to go back: it is as if he had taken hold of the stick there. */
  private noteCourse(direction: Place) {
    const { _course: course } = this;
    const scene = SceneModel.instace;
    const goesOn = course && course.x * direction.x + course.y * direction.y > 0;
    if (goesOn && scene.currentMapID !== scene.heldFrom) return;
    scene.heldFrom = scene.currentMapID;
    this._course = direction;
  }

  /** After a stun, a flight through the air or a teleport the finger is still down. */
  private goOn() {
    const { player } = this;
    if (this._direction && player && !isMoving(player) && !isBound()) this.onToMove();
  }

  /** Walks on, as far as the way is free. */
  private onToMove() {
    const { _direction: direction, player } = this;
    if (!direction || !player || player.dataInfo?.death) return;
    if (player.isJumping || isGliding(player)) return;
    const skill = player.getComponent(ComponentConst.SKILL);
    // A cast that begins has made him stand. A walk would break it now, but soon it waits for the cast's end.
    if (skill?.hasSkillContorl && skill.isCanBreck()) return timer.callLater(this, this.onToMove);
    const map = MapModel.instance;
    const { tile_x, tile_y } = player.positionComponent;
    if (map.isSandy(tile_x, tile_y) && map.getTileArea(tile_x, tile_y) !== SAND_EXIT) return;
    const target = stretch({ x: tile_x, y: tile_y }, direction, isFree);
    if (!target) return;
    SceneModel.instace.isRockerMoving = true;
    Global.model.systems.findPathSystem.currMapFindPath(null, target);
  }

  private mouseUpHandler() {
    const wasSteering = !!this._press;
    this.letGo();
    if (!wasSteering) return;
    this.endWalk();
    const states = this.player?.getComponent(ComponentConst.FSM);
    // Let go at a teleport or a jump point, he takes it.
    if (states?.fsm.currState instanceof MoveState) states.fsm.currState.checkCharCurrTile();
    states?.switchState(EntityState.IDLE);
    Global.model.drops.tryPick();
  }

  private letGo() {
    SceneModel.instace.isRockerMoving = false;
    if (!this._press) return;
    this._press = this._direction = this._course = undefined;
    timer.clear(this, this.onLoop);
    this._view.content.visible = false;
  }

  /** Also one that waits for the end of a cast. */
  private endWalk() {
    const move = this.player?.getComponent(ComponentConst.MOVE);
    if (move?.movePathArr.length) Global.model.autoPlay.stopAutoMove();
    move?.clearPath();
    const skill = this.player?.getComponent(ComponentConst.SKILL);
    if (skill) skill.skillEndFun = null;
  }

  private get player() {
    return Global.model.entityMgr.getMainChar();
  }
}

function isFree(x: number, y: number): boolean {
  return MapModel.instance.getCellType(x, y) >= CellType.NORMAL_CANGO;
}

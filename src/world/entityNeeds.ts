// What maps, routes and input ask of the entities. The classes of `entity/` take these places: type the lines of
// `ModelFacade` with them, and these interfaces go.

import type { Place } from '../core/helpers/tiles';
import type { NpcVo } from '../core/tables/NpcVo';
import type { TbTeleport } from '../core/tables/TbTeleport';
import type { Display3dMovie } from '../kv3d/display/Display3dMovie';
import type { ComponentConst } from './entity/ComponentConst';
import type { EntityState } from './entity/EntityState';
import type { StaticObject } from './map/TriggerFile';
import type { FindPathSystem } from './path/FindPathSystem';
import type { Waypoint } from './path/Waypoint';
import type { CheckViewSystem } from './scene/CheckViewSystem';
import type { SceneEffectVo } from './scene/tables';

export interface Components {
  [ComponentConst.STATE]: {
    isJumping: boolean;
    /** Run once when the jump ends. */
    readonly jumpEndFunc: (() => void)[];
    canMove(): boolean;
  };
  [ComponentConst.RENDER]: {
    /** The figure in the 3D scene. */
    readonly char: Display3dMovie & { alpha: number };
    mouseEnabled: boolean;
    initModelD(model: string): void;
  };
  [ComponentConst.POSITION]: {
    tile_x: number;
    tile_y: number;
    /** Map pixels. */
    pixel_x: number;
    pixel_y: number;
    /** Degrees: where it looks. */
    angle: number;
    /** The path area that it stands in. */
    readonly areaID: number;
    /** It goes when it leaves the view. */
    needCheckView: boolean;
    /** The view block that the server knows of. */
    lastBlockX: number;
    lastBlockY: number;
    getBlockX(): number;
    getBlockY(): number;
  };
  [ComponentConst.MOVE]: {
    /** The tiles still to walk. */
    movePathArr: Place[] | undefined;
    /** Where to go on after them. */
    autoMapPath: Waypoint[];
    readonly isArrive: boolean;
    clearPath(): void;
    /** Makes the cutter, so that the server is told of the walk piece by piece. */
    getPathCutter(): unknown;
    /** Starts the walk; the first tile is the one that the entity stands on. */
    setMovePath(path: Place[], delFirst?: boolean): void;
  };
  [ComponentConst.MOTION]: {
    readonly currMotion: string;
    playAnimation(motion: string): void;
    playIdleAnimation(): void;
  };
  [ComponentConst.FSM]: { canSwitch(state: EntityState): boolean; switchState(state: EntityState): void };
  [ComponentConst.HEAD]: {
    isShowBlood: boolean;
    isShowName: boolean;
    officeName: string;
    setName(name: string): void;
    updateHp(): void;
    updateTitle(id: number): void;
    removeOfficeName(): void;
    updateFamilyName(name: string): void;
    removeFamilyName(): void;
    /** The title of nobility. */
    updateJueWei(id: number): void;
    removeJueWei(): void;
  };
  [ComponentConst.SKILL]: {
    /** Runs when the current skill ends. */
    skillEndFun: (() => void) | null;
  };
}

export interface GameEntity {
  /** Empty once it is destroyed. */
  readonly key: string;
  entityType: number;
  /** The player's own character. */
  readonly isMain: boolean;
  /** The camera follows it. */
  isCameraObj: boolean;
  readonly dataInfo?: { readonly id: string; death: boolean; readonly templateId?: string };
  getComponent<K extends keyof Components>(kind: K, allowCreate: true): Components[K];
  getComponent<K extends keyof Components>(kind: K): Components[K] | undefined;
  removeComponent(kind: number): void;
  /** Whether the running action lets go of the entity. */
  tryBreakCurAction(): boolean;
}

/** Makes entities, each with its figure in the 3D scene. */
export interface EntityUtils {
  /** The player's own character, out of `UserModel`; one that is there already takes over what is new. */
  createMainChar(): GameEntity;
  createNPC(npc: NpcVo): void;
  createStaticObject(thing: StaticObject): void;
  createTeleport(teleport: TbTeleport): void;
  createSceneEffect(effect: SceneEffectVo): void;
  /** The glow in which somebody appears. */
  createEntityRefreshEffect(entity: GameEntity): void;
}

/** How characters are dressed, and whom the camera follows. */
export interface SceneCharUtil {
  clothesUpdate(key: string): void;
  updateWeapon(key: string): void;
  updateWing(key: string): void;
  updateMount(key: string): void;
  /** Unlocks the camera and moves it there at once. */
  cameraLookAt(entity: GameEntity): void;
}

export interface EntityMgr {
  createEntity(key: string, isMainChar?: boolean): GameEntity;
  getEntity(key: string): GameEntity | undefined;
  hasEntity(key: string): boolean;
  getMainChar(): GameEntity | undefined;
  getAllEntitys(): ReadonlyMap<string, GameEntity>;
  safeRemoveEntity(key: string): void;
}

/** The systems that run in every frame. */
export interface SystemMgr {
  /** Set once a map is there. */
  ready: boolean;
  readonly checkViewSystem: CheckViewSystem;
  readonly findPathSystem: FindPathSystem;
}

import type { TipManager } from '../modules/tips/TipManager';
import type { LoginModel } from '../net/login/LoginModel';
import type { AutoFight } from '../world/auto/AutoFight';
import type { AutoPlay } from '../world/auto/AutoPlay';
import type { BuffCfgMgr } from '../world/combat/buff/BuffCfgMgr';
import type { BuffSystem } from '../world/combat/buff/BuffSystem';
import type { EnmityManager } from '../world/combat/enmity/EnmityManager';
import type { FightClock } from '../world/combat/FightClock';
import type { SkillTemplates } from '../world/combat/skills/SkillManager';
import type { PkRelations } from '../world/combat/targets/PKRelationManager';
import type { SelectSpriteMouseManager } from '../world/combat/targets/SelectSpriteMouseManager';
import type { DropManager } from '../world/drops/DropManager';
import type { EntityMgr } from '../world/entity/EntityMgr';
import type { EntityUtils } from '../world/entity/EntityUtils';
import type { Figures } from '../world/entity/figure/Figures';
import type { SceneCharUtil } from '../world/entity/SceneCharUtil';
import type { JumpModel } from '../world/path/JumpModel';
import type { JumpProxy } from '../world/path/JumpProxy';
import type { SceneModel } from '../world/scene/SceneModel';
import type { SystemMgr } from '../world/SystemMgr';
import type { GameView3d } from '../world/view/GameView3d';
import { single } from './single';
import type { TabBaseModel } from './tables/TabBaseModel';

/**
 * What features and helpers may use of each other, reached as `Global.model.props`. Here stand those of the
 * layers below the features; a feature adds its own in its `feature.ts`, with `Instances`.
 * Before the game has begun, only `login` and `tips` are there.
 */
export interface ModelFacade {
  /** The shared data tables. */
  readonly tabBase: TabBaseModel;

  readonly login: LoginModel;
  readonly scene: SceneModel;
  /** The camera. */
  readonly world: GameView3d;
  /** Everybody and everything on the map. */
  readonly entityMgr: EntityMgr;
  readonly entityUtils: EntityUtils;
  readonly sceneCharUtil: SceneCharUtil;
  /** Characters for windows. */
  readonly figures: Figures;
  readonly systems: SystemMgr;
  /** The jump points of the current map. */
  readonly jumps: JumpModel;
  readonly jumpProxy: JumpProxy;
  /** Automatic walking, fighting and escorting. */
  readonly autoPlay: AutoPlay;
  /** Whether the player is in a fight. */
  readonly fightClock: FightClock;
  readonly autoFight: AutoFight;
  readonly enmity: EnmityManager;
  readonly drops: DropManager;
  readonly skillConfig: SkillTemplates;
  /** The entity that the player has selected. */
  readonly selection: SelectSpriteMouseManager;
  readonly pkRelation: PkRelations;
  readonly buffSystem: BuffSystem;
  readonly buffConfig: BuffCfgMgr;
  readonly tips: TipManager;
}

/** What `Global.model` holds for a feature's `models`. */
export type Instances<M extends Record<string, new () => unknown>> = {
  readonly [K in keyof M]: InstanceType<M[K]>;
};

export type ModelClasses = { [K in keyof ModelFacade]?: new () => ModelFacade[K] };

export const modelFacade = {} as ModelFacade;

/** Puts classes behind the names of the facade; each has one instance, made on first use. */
export function provideModels(classes: ModelClasses) {
  for (const [name, type] of Object.entries<new () => unknown>(classes)) {
    Object.defineProperty(modelFacade, name, {
      get: () => single(type),
      configurable: true,
      enumerable: true,
    });
  }
}

/*
 * Sets up a small map for tests and drives it by hand. `testField` silences the console, ties the
 * local and the server clock to `timer.currTimer`, catches what the socket would send, fills
 * `Global.model` with real managers and stubs side by side, and puts the player on the grid. A
 * test then brings in monsters and loot through `tell`, moves time on with `run`, and looks at
 * `sent` or `placeOf` for the outcome. `testField` has to come first, since `arrive` looks for the
 * newcomer in the entity manager that it installs.
 */
import { create, type DescMessage, type MessageInitShape, type MessageShape } from '@bufbuild/protobuf';
import { vi } from 'vitest';
import { SpriteTypeEnum } from '#proto/base';
import {
  PlayerDataSchema,
  SC4_BroadcastSpriteSchema,
  SC301_BroadcastDropItemSchema,
  type SpriteDataSchema,
} from '#proto/common';
import { PropertyType } from '#proto/property';
import { BuffType } from '../../core/BuffType';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { giveModels } from '../../core/testModels';
import { timer } from '../../kit/time/Timer';
import { serveFiles } from '../../kv3d/testing/memoryFiles';
import { ClientSocket } from '../../net/ClientSocket';
import { fakeServer } from '../../net/testMessages';
import { EnmityManager } from '../combat/enmity/EnmityManager';
import { FightClock } from '../combat/FightClock';
import { PkRelations } from '../combat/targets/PKRelationManager';
import { SelectSpriteMouseManager } from '../combat/targets/SelectSpriteMouseManager';
import { DropManager } from '../drops/DropManager';
import { EntityMgr } from '../entity/EntityMgr';
import { EntityUtils } from '../entity/EntityUtils';
import type { GameEntity } from '../entity/GameEntity';
import { SpriteProxy } from '../entity/SpriteProxy';
import { MapEditorConfig } from '../map/MapEditorConfig';
import { MapModel } from '../map/MapModel';
import { testGrid } from '../map/testGrid';
import { PointUtils } from '../nav/PointUtils';
import { FindPathManger } from '../path/FindPathManger';
import { MonsterTempVo } from '../scene/MonsterTempVo';
import { SceneModel } from '../scene/SceneModel';
import { SystemMgr } from '../SystemMgr';
import { bystanders } from '../testBystanders';
import { GameView3d } from '../view/GameView3d';
import { AutoPlay } from './AutoPlay';
import { startAuto } from './startAuto';

/** Hands on what the server tells. */
export const tell = fakeServer();

/**
 * Milliseconds that one step of `run` adds to the clock.
 */
const FRAME = 20;
const settings: Record<string, object | undefined> = {
  EnmityInfo: { value: '0,0,0,20' },
  RestTime: { value: '300' },
};
const SPEED = 250;
/**
 * A real `MonsterTempVo` with some fields overwritten, so the others keep what the class gives
 * them.
 */
const monster = (id: string, buffVisible: string[] = []) =>
  Object.assign(new MonsterTempVo(), { id, monstertag: [''], title: '', hp: '0', buffVisible });
/**
 * Of the two `npcVos` one is on the player's map "m", the other on "n". The boar's listed place is
 * two tiles to the right of the player's start.
 */
const tables = {
  mapCfgClient: { m: {} },
  monsterTemps: { wolf: monster('wolf'), boar: monster('boar'), lord: monster('lord', [BuffType.LORD]) },
  npcVos: { here: { map: 'm', pos: ['40', '10'] }, away: { map: 'n', pos: ['5', '5'] } },
  teleportMap: {},
  monsterMap: { m: [{ monstermodelid: 'boar', pos: ['12', '10'] }] },
};

/**
 * For tests, on a stage: the player at tile (10, 10) of map "m", which is open up to column 59, with an island beyond.
 * `models` replace those that it gives.
 */
export function testField(models: Parameters<typeof giveModels>[0] = {}) {
  serveFiles({});
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  // Time stands still between calls of `run`, and `timer.now` and `serverTime` agree to the
  // millisecond.
  vi.spyOn(timer, 'now').mockImplementation(() => timer.currTimer);
  vi.spyOn(Global, 'serverTime', 'get').mockImplementation(() => timer.currTimer);
  const sends = vi.spyOn(ClientSocket, 'send').mockReturnValue();
  const scene = SceneModel.instace;
  // Each call hands out fresh outer objects, so a row that a test adds to a table is gone in the
  // next field; the rows themselves are shared, and a change inside one stays. `configurable` lets
  // the next call define the property again.
  for (const [name, value] of Object.entries(tables))
    Object.defineProperty(scene, name, { value: { ...value }, configurable: true });

  // Has to come before `giveModels`, after which `Global.model` leads to the new manager and the
  // old entities are out of reach. The first field may find no manager at all.
  const before = Global.model.entityMgr as EntityMgr | undefined;
  for (const { key } of before?.list ?? []) before?.safeRemoveEntity(key);
  startAuto();
  void FindPathManger.ins;
  void SpriteProxy.instance;
  const data = create(PlayerDataSchema, { pickItem: 2, commonData: { id: 'me' } });
  const base: Record<number, number> = { [PropertyType.moveSpeed]: SPEED };
  const systems = new SystemMgr();
  const entityMgr = new EntityMgr();
  const props = {
    emptyCellNum: 9,
    // Reads `emptyCellNum` at the time of the question, so a test can fill the bag through the
    // returned `props`: with 9 free cells, 9 gains fit and 10 do not.
    hasRoom: (gains: readonly unknown[]) => props.emptyCellNum >= gains.length,
    getItemVoById() {},
    getEquipVoById() {},
    getPropVoByID: (name: string) => ({ name, dropicon: '', color: '#fff' }),
  };
  giveModels({
    ...bystanders,
    scene,
    systems,
    entityMgr,
    props,
    world: Global.model.world ?? new GameView3d(),
    autoPlay: new AutoPlay(),
    entityUtils: new EntityUtils(),
    selection: SelectSpriteMouseManager.instance,
    fightClock: FightClock.instance,
    pkRelation: new PkRelations(),
    buffSystem: { checkBuffMove: () => true },
    skill: { getAutoPlayNextSkillId: () => '' },
    jumpProxy: { checkCharJumpPoint() {} },
    sceneCharUtil: { clothesUpdate() {}, updateWeapon() {}, updateWing() {}, updateMount() {} },
    settings: { isOn: () => false, getData: () => '1' },
    user: {
      isCanMove: true,
      id: 'me',
      data: Object.assign(data, { base }),
      skillGiftBagKeys: [],
      // Any key that `settings` lacks yields undefined.
      getGameSetVo: (key: string) => settings[key],
    },
    tabBase: {
      tbMapPublicData: { m: { isElvesCanDrop: true, avatarDisplayStateArr: [], checkCanEnter: () => true } },
      tbElvesConfigData: { MobileDistance: { content: '100' }, pickItem: { content: '1;3;Icoin' } },
      tbElvesBaseData: { 1: { act: 'bat', scaling: 100 } },
      tbSoundVoData: {},
    },
    ...models,
  });
  const wolf = { baseData: { act: 'wolf', scale: 1 }, petMainSkill: { skillID: '300000' } };
  contributions.entityFacts = { pet: () => wolf as never };
  scene.currentMapID = MapModel.instance.mapID = 'm';
  DropManager.instace.removeAll();
  EnmityManager.getInstance().removeObj();
  // 30 rows of 70 columns each: 0 to 59 are the mainland, 60 and 61 the gap, 62 to 69 the island.
  const grid = testGrid(...Array.from({ length: 30 }, () => `${'1'.repeat(60)}##${'2'.repeat(8)}`));
  MapModel.instance.build({ config: new MapEditorConfig(grid), miniMap: '', trigger: null });
  PointUtils.ground = MapModel.instance;
  systems.ready = Global.isSocketConnect = true;
  // Needs the models given above: the character is made by `Global.model.entityUtils`.
  const player = put(Global.model.entityUtils.createMainChar(), 10, 10);
  // Forgets whatever the setup itself sent, so `sent` tells only of what the test brought about.
  sends.mockClear();

  return {
    player,
    props,
    base,
    // Goes in whole frames and so rounds up: `run(50)` makes three steps and moves the clock by 60
    // ms, while `run(0)` does nothing. The timer is updated first, so the systems run with the
    // time of the new frame.
    run(ms: number) {
      for (let passed = 0; passed < ms; passed += FRAME) {
        timer.update(timer.currTimer + FRAME);
        systems.run(timer.currTimer);
      }
    },
    // In the order of sending. The fields are those that the caller passed, merely cast: one that
    // he left out is missing here, not filled with its default.
    sent: <T extends DescMessage>(schema: T) =>
      sends.mock.calls.filter(([type]) => type === schema).map(([, fields]) => fields as MessageShape<T>),
  };
}

/**
 * Sets the tile at once, without a walk, and returns the same entity so that it can wrap the call
 * that makes one.
 */
export function put(entity: GameEntity, x: number, y: number): GameEntity {
  Object.assign(entity.positionComponent, { tile_x: x, tile_y: y });
  return entity;
}

export const placeOf = ({ positionComponent: { tile_x, tile_y } }: GameEntity) => [tile_x, tile_y];
/**
 * The common data of a sprite on map "m", where the player is. `more` comes last and so may also
 * replace the id, map or point.
 */
export const at = (id: string, x: number, y: number, more = {}) => ({
  id,
  mapId: 'm',
  point: { x, y },
  ...more,
});

/** Somebody comes, as the server tells it. */
export function arrive(sprite: MessageInitShape<typeof SpriteDataSchema>): GameEntity {
  tell(SC4_BroadcastSpriteSchema, { list: [sprite] });
  // Relies on the message being handled before `tell` returns, and on the newcomer being last in
  // the list.
  return Global.model.entityMgr.list.at(-1)!;
}

export const beast = (templateId: string, commonData: ReturnType<typeof at>) =>
  arrive({ type: SpriteTypeEnum.MONSTER, monsterData: { templateId, commonData } });

/** Loot falls; its id is also its item, but for a number at the end. */
export function fall(id: string, x: number, y: number, pickup = true) {
  // "coin12" is an item "coin"; the number lets several of one item lie about under different ids.
  // An id without digits at its end is its own item.
  const item = [{ id, itemId: id.replace(/\d+$/, ''), endPoint: { x, y } }];
  tell(SC301_BroadcastDropItemSchema, { mapId: 'm', item, pickup });
}

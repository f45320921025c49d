/*
 * Sets up a small world in which a test can ask which effects play, and where. The particle
 * manager only notes what is added, and `playing`, `effects` and `placesOf` read that list. The
 * models and the map have to be in place before `createMainChar` runs at the end. Entities are new
 * at each call, but `MapModel`, `SkillEffect` and the global models are shared, so a test should
 * use the world made last.
 */
import { create } from '@bufbuild/protobuf';
import { MonsterDataSchema, PlayerDataSchema } from '#proto/common';
import { GameEnum } from '../../../core/GameEnum';
import { giveModels } from '../../../core/testModels';
import { Scene_data } from '../../../kv3d/base/Scene_data';
import { byteUrl } from '../../../kv3d/base/Util';
import { CombineParticle } from '../../../kv3d/effect/CombineParticle';
import { SceneMonsterData } from '../../entity/data/SceneMonsterData';
import { EntityMgr } from '../../entity/EntityMgr';
import { EntityType } from '../../entity/EntityType';
import { EntityUtils } from '../../entity/EntityUtils';
import { SkillDataConst } from '../../entity/SkillDataConst';
import { MapEditorConfig } from '../../map/MapEditorConfig';
import { MapModel } from '../../map/MapModel';
import { testGrid } from '../../map/testGrid';
import { SkillEffect } from '../display/SkillEffect';
import { startCombat } from '../startCombat';

startCombat();

/** For tests: an open map of 2000 × 1000 pixels with the player on it. Effects are listed, not loaded or drawn. */
export function bareWorld() {
  // Effects are kept by the class, so those of an earlier call would otherwise live on.
  SkillEffect.removeAll();
  const started: CombineParticle[] = [];
  const particleManager = {
    // The url is set at once, without loading, because `nameOf` reads the effect's name from it.
    getParticleByte: (url: string) => Object.assign(new CombineParticle(), { url: byteUrl(url) }),
    addParticle: (effect: CombineParticle) => started.push(effect),
  };
  const entityMgr = new EntityMgr();
  const entityUtils = new EntityUtils();
  const data = Object.assign(create(PlayerDataSchema, { commonData: { id: 'me' } }), { base: {} });
  giveModels({
    entityMgr,
    entityUtils,
    autoPlay: { myState: GameEnum.HAND_CONTROL },
    world: { myScene: { particleManager }, addMovieDisplay() {} },
    scene: { monsterTemps: {}, delSelObj() {} },
    user: { id: 'me', data, isCanMove: true, getGameSetVo() {} },
  });
  const lines = Array.from({ length: 40 }, () => '.'.repeat(80));
  MapModel.instance.build({ config: new MapEditorConfig(testGrid(...lines)), miniMap: '', trigger: null });

  // `started` never shrinks; an effect that has ended is known by its flag alone.
  const playing = () => started.filter(({ hasDestory }) => !hasDestory);
  const nameOf = ({ url }: CombineParticle) => /particleresources\/(.*)_byte\.txt/.exec(url)![1];
  return {
    entityMgr,
    player: entityUtils.createMainChar(),
    playing,
    /** The names of the effects that play. */
    effects: () => playing().map(nameOf),
    /** Where those of one name are, in whole map pixels. */
    placesOf: (name: string) =>
      playing()
        .filter((effect) => nameOf(effect) === name)
        .map(({ x, z }) => [Math.round(x), Math.round(-z / Scene_data.SCALE_Z)]),

    // The place is in map pixels, not tiles. The relation is set by hand, so no PK rule has to be
    // worked out for it to be an enemy.
    enemy(id: string, x = 0, y = 0) {
      const entity = entityMgr.createEntity(id);
      entity.entityType = EntityType.MONSTER;
      entity.infoComponent.data = new SceneMonsterData(create(MonsterDataSchema, { commonData: { id } }));
      entity.infoComponent.pkRelation = SkillDataConst.PK_RELATION_ENEMY;
      entity.renderComponent.mouseEnabled = true;
      entity.positionComponent.moveTo(x, y);
      return entity;
    },
  };
}

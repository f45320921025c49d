import { PropertyType } from '#proto/property';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { MapModel } from '../map/MapModel';
import { ComponentConst } from './ComponentConst';
import { afterHero } from './figure/heroFirst';
import type { GameEntity } from './GameEntity';
import { SceneAvatarUtil } from './SceneAvatarUtil';

/** Dresses characters as their records say, and chooses whom the camera follows. */
export class SceneCharUtil {
  clothesUpdate(key: string) {
    const entity = Global.model.entityMgr.getEntity(key);
    if (entity?.dataInfo) entity.renderComponent.initModelD(SceneAvatarUtil.getModelId(entity.dataInfo));
  }

  updateWeapon(key: string) {
    const entity = Global.model.entityMgr.getEntity(key);
    if (!entity?.dataInfo) return;
    const weapon = SceneAvatarUtil.getWeaponId(entity.dataInfo);
    afterHero(entity, 'weapon', () => entity.renderComponent.char.setWeapon(weapon));
  }

  updateWing(key: string) {
    const entity = Global.model.entityMgr.getEntity(key);
    if (!entity) return;
    const wing = entity.dataInfo?.base[PropertyType.avatorWingId] ?? 0;
    afterHero(entity, 'wing', () => entity.renderComponent.char.setWing(wing));
  }

  updateMount(key: string) {
    const entity = Global.model.entityMgr.getEntity(key);
    if (!entity?.dataInfo) return;
    const { base, player } = entity.dataInfo;
    // Others ride what their record says; it may come without the properties.
    const others = entity.isMain ? undefined : player;
    const mount = others?.equippedHorse ?? base[PropertyType.avatorHorseId] ?? 0;
    const skin = others?.equippedSkin ?? base[PropertyType.equippedSkin] ?? 0;
    const shown = mount
      ? (contributions.entityFacts?.mountModel?.(mount) ?? mount)
      : (contributions.entityFacts?.skinModel?.(skin) ?? skin);
    const isHidden = MapModel.instance.getMapRes()?.showHorse === 1;
    // Its model may be named by a number or in words.
    const model = isHidden ? 0 : Number(shown) || shown;
    afterHero(entity, 'mount', () => entity.renderComponent.char.setMount(model));
  }

  /** Unlocks the camera and moves it there at once. */
  cameraLookAt(entity: GameEntity) {
    const { entityMgr, world } = Global.model;
    const before = entityMgr.getCameraEntity();
    if (before) before.isCameraObj = false;
    world.cameraLock = false;
    entity.isCameraObj = true;
    const position = entity.getComponent(ComponentConst.POSITION);
    if (!position) return;
    world.syncMap(position.pixel_x, position.pixel_y);
    entity.getComponent(ComponentConst.HEAD)?.updatePos();
  }
}

import { PropertyType } from '#proto/property';
import { Global } from '../../core/Global';
import type { Place } from '../../core/helpers/tiles';
import { ComponentConst } from '../entity/ComponentConst';
import type { GameEntity } from '../entity/GameEntity';
import { showNobility } from '../entity/showNobility';
import { showOffice } from '../entity/showOffice';
import { MapModel } from '../map/MapModel';

/** Puts the player's character onto a map that was built, with the camera on it. */
export function showMainChar(player: GameEntity, { x, y }: Place) {
  const { positionComponent: position, key } = player;
  position.needCheckView = false;
  position.tile_x = x;
  position.tile_y = y;
  position.lastBlockX = position.getBlockX();
  position.lastBlockY = position.getBlockY();
  showHead(player);
  player.setTransParent(MapModel.instance.isTransparent(x, y));
  const { sceneCharUtil } = Global.model;
  sceneCharUtil.cameraLookAt(player);
  sceneCharUtil.clothesUpdate(key);
  sceneCharUtil.updateWeapon(key);
  sceneCharUtil.updateWing(key);
  sceneCharUtil.updateMount(key);
  player.getComponent(ComponentConst.MOTION, true).playIdleAnimation();
}

function showHead(player: GameEntity) {
  const { user } = Global.model;
  const { base, commonData } = user.data;
  const head = player.headComponent;
  head.isShowBlood = true;
  head.isShowName = true;
  head.setName(commonData.name);
  head.updateHp();
  head.updateTitle(base[PropertyType.titleId] ?? 0);
  showOffice(player);
  if (commonData.familyId) head.updateFamilyName(commonData.familyName);
  else head.removeFamilyName();
  showNobility(player);
}

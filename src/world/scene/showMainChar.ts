import { PropertyType } from '#proto/property';
import { Global } from '../../core/Global';
import type { Place } from '../../core/helpers/tiles';
import { ComponentConst } from '../entity/ComponentConst';
import type { GameEntity } from '../entityNeeds';
import { MapModel } from '../map/MapModel';

/** Of `avatarDisplayStateArr`: characters show their title of nobility. */
const SHOWS_NOBILITY = 1;
const HIDDEN_ALPHA = 0.6;

/** Puts the player's character onto a map that was built, with the camera on it. */
export function showMainChar(player: GameEntity, { x, y }: Place) {
  const position = player.getComponent(ComponentConst.POSITION, true);
  position.needCheckView = false;
  position.tile_x = x;
  position.tile_y = y;
  position.lastBlockX = position.getBlockX();
  position.lastBlockY = position.getBlockY();
  showHead(player);
  player.getComponent(ComponentConst.RENDER, true).char.alpha = MapModel.instance.isTransparent(x, y)
    ? HIDDEN_ALPHA
    : 1;
  const { sceneCharUtil } = Global.model;
  sceneCharUtil.cameraLookAt(player);
  sceneCharUtil.clothesUpdate(player.key);
  sceneCharUtil.updateWeapon(player.key);
  sceneCharUtil.updateWing(player.key);
  sceneCharUtil.updateMount(player.key);
  player.getComponent(ComponentConst.MOTION, true).playIdleAnimation();
}

function showHead(player: GameEntity) {
  const { user, scene, redPacket } = Global.model;
  const { base, commonData } = user.data;
  const head = player.getComponent(ComponentConst.HEAD, true);
  head.isShowBlood = true;
  head.isShowName = true;
  head.setName(commonData.name);
  head.updateHp();
  head.updateTitle(base[PropertyType.titleId] ?? 0);
  const office = redPacket?.redPacketVo[user.userData!.xiangYaoId];
  if (office) head.officeName = office.name;
  else head.removeOfficeName();
  if (commonData.familyId) head.updateFamilyName(commonData.familyName);
  else head.removeFamilyName();
  const nobility = base[PropertyType.fengHaoId];
  if (nobility && scene.curMapPublic?.avatarDisplayStateArr[SHOWS_NOBILITY]) head.updateJueWei(nobility);
  else head.removeJueWei();
}

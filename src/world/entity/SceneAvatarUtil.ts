import { Global } from '../../core/Global';
import type { SceneEntityData } from './data/SceneEntityData';
import { ModelIDUtil } from './ModelIDUtil';

/** What is added to a weapon's number to name its model. */
export const WEAPON_MODELS = 500_000;

/** Which models a character shows, by job, sex and looks. On some maps all wear the same. */
export class SceneAvatarUtil {
  static getModelId({ vocation, sex, renderBodyId = 0 }: SceneEntityData): string {
    return (
      Global.model.scene.fashionIdToModel[renderBodyId]?.value ??
      (uniformOf(vocation, sex)?.[0] || ModelIDUtil.getPlayerModelID(vocation, sex, renderBodyId))
    );
  }

  /** 0 for no weapon. Windows show the own one also where everybody carries the same. */
  static getWeaponId({ vocation, sex, renderweaponId = 0 }: SceneEntityData, inScene = true): number {
    // A uniform of 0 is one without a weapon.
    const uniform = inScene ? uniformOf(vocation, sex)?.[1] : undefined;
    const weapon = uniform ? Number(uniform) : renderweaponId;
    return weapon > 0 ? weapon + WEAPON_MODELS : 0;
  }
}

/** Body and weapon that the map gives to a job and a sex, such as "z0/11,z1/12;f0/21,f1/22". */
function uniformOf(vocation: number, sex: number): string[] | undefined {
  const { mapCfgClient, currentMapID } = Global.model.scene;
  return mapCfgClient[currentMapID]?.useModel.split(';')[vocation - 1]?.split(',')[sex]?.split('/');
}

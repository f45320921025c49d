import { PropertyType } from '#proto/property';
import { Global } from '../../../core/Global';
import { ModelIDUtil, type PlayerLooks } from '../ModelIDUtil';
import { WEAPON_MODELS } from '../SceneAvatarUtil';
import { type FigureLook, WindowFigure } from './WindowFigure';

/** Figures for windows, which lie below the world and reach this as `Global.model.figures`. */
export class Figures {
  make(): WindowFigure {
    return new WindowFigure();
  }

  /** Nothing for an unknown template. */
  ofMonster(templateId: string): FigureLook | undefined {
    const role = Global.model.scene.monsterTemps[templateId]?.res;
    return role ? { role } : undefined;
  }

  ofPlayer(player: PlayerLooks): FigureLook {
    const { avatorWeaponId: weapon = 0, avatorWingId: wing } = player;
    return {
      role: ModelIDUtil.getPlayerModelByIPlayerInfo(player),
      // A record names the weapon by its own number, or by that of its model.
      weapon: weapon > 0 && weapon < WEAPON_MODELS ? weapon + WEAPON_MODELS : weapon,
      wing,
    };
  }

  /** The player as he is, also on maps where all wear the same. */
  ofMe(): FigureLook {
    const { vocation, sex, base } = Global.model.user.data;
    return this.ofPlayer({
      vocation,
      sex,
      avatorBodyId: base[PropertyType.avatorBodyId],
      avatorWeaponId: base[PropertyType.avatorWeaponId],
      avatorWingId: base[PropertyType.avatorWingId],
    });
  }
}

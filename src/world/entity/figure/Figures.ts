import { PropertyType } from '#proto/property';
import { Global } from '../../../core/Global';
import { timer } from '../../../kit/time/Timer';
import { MeshDataManager } from '../../../kv3d/char/MeshDataManager';
import { ModelIDUtil, type PlayerLooks } from '../ModelIDUtil';
import { WEAPON_MODELS } from '../SceneAvatarUtil';
import { whenRoleReady } from './whenRoleReady';
import { type FigureLook, roleUrl, WindowFigure } from './WindowFigure';

/** Milliseconds. */
const PATIENCE = 3000;

/** Figures for windows, which lie below the world and reach this as `Global.model.figures`. */
export class Figures {
  make(): WindowFigure {
    return new WindowFigure();
  }

  /** Loads the model of somebody whom a window is to show soon: on a slow line it would open without him. */
  expect(role: string | number) {
    MeshDataManager.getInstance().preLoad(roleUrl(role));
  }

  expectMonster(templateId: string) {
    const look = this.ofMonster(templateId);
    if (look) this.expect(look.role);
  }

  /** When that model can be drawn at once, or has kept a window waiting for too long. */
  ready(role: string | number): Promise<unknown> {
    const isLate = new Promise<void>((resolve) => timer.once(PATIENCE, resolve, resolve));
    return Promise.race([this.arrived(role), isLate]);
  }

  /** When that model can be drawn at once, however long it takes; false when it can't be had. */
  arrived(role: string | number): Promise<boolean> {
    return new Promise((resolve) =>
      whenRoleReady(
        roleUrl(role),
        () => resolve(true),
        () => resolve(false),
      ),
    );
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

import { Global } from '../../core/Global';

/** By the number of the job. */
const job = ['', 'fss', 'zs', 'ds'] as const;
/** By the number of the sex. */
const sexes = ['nan', 'nv'] as const;

/** What the records of players, as rankings and guilds have them, tell of their looks. */
export interface PlayerLooks {
  readonly vocation: number;
  readonly sex: number;
  readonly avatorBodyId?: number;
  readonly avatorWeaponId?: number;
  readonly avatorWingId?: number;
}

/** Names of the models of players. */
export class ModelIDUtil {
  /** `transfer` is the number of the body's look; the first ones are what everybody begins with. */
  static getPlayerModelID(vocation: number, sex = 0, transfer = 0): string {
    const name = job[vocation] || job[1];
    const kind = sexes[sex] ?? sexes[0];
    if (transfer <= 1) return `${name}_${kind}_${transfer}`;
    return `${name}_taozhuang${String(transfer).padStart(2, '0')}_${kind}`;
  }

  /** A fashion takes the place of the job's own model. */
  static getPlayerModelByIPlayerInfo({ vocation, sex, avatorBodyId = 0 }: PlayerLooks): string {
    const fashion = Global.model.scene.fashionIdToModel[avatorBodyId];
    return fashion?.value ?? this.getPlayerModelID(vocation, sex, avatorBodyId);
  }
}

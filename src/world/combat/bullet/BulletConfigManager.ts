import { StringUtils2 } from '../../../core/helpers/StringUtils2';
import { bulletDisplayColumn, type BulletDisplayPar } from './BulletDisplayPar';
import { bulletTable, type TbBullet } from './TbBullet';

const groupsOf = (text: string) => StringUtils2.splitBySemic(text, true);

function decode(row: TbBullet) {
  return {
    row,
    hitMagicPar: groupsOf(row.mainMagicPar),
    finishMagicPar: groupsOf(row.finishMagicPar),
    /** The kinds of entities that it can strike. */
    hitCritterTypes: groupsOf(row.hitRangePars)?.[0],
    doSkillId: StringUtils2.splitBySemic(row.doSkillIds),
    clientPar: BulletConfigManager.decodeDisplayPar(row.clientPar),
  };
}

/** A row with its texts cut up; an empty text gives no list. */
export type BulletPropertyProxy = Readonly<ReturnType<typeof decode>>;

/** The kinds of bullets, by id. */
export class BulletConfigManager {
  private static readonly _kinds = new Map<string, BulletPropertyProxy>();

  static init() {
    for (const row of Object.values(bulletTable.read() ?? {})) this.decodeBulletConfig(row);
  }

  static decodeBulletConfig(row: TbBullet) {
    this._kinds.set(row.id, decode(row));
  }

  static decodeDisplayPar(text: string): BulletDisplayPar | null {
    return text ? bulletDisplayColumn.read(text) : null;
  }

  static getBulletPropertyProxy(id: string): BulletPropertyProxy | undefined {
    return this._kinds.get(id);
  }
}

import { StringUtils2 } from '../../../core/helpers/StringUtils2';
import { bulletDisplayColumn, type BulletDisplayPar } from './BulletDisplayPar';
import { bulletTable, type TbBullet } from './TbBullet';

const listOf = (text: string) => StringUtils2.splitBySemic(text);
const groupsOf = (text: string) => StringUtils2.splitBySemic(text, true);

function decode(row: TbBullet) {
  const hitRangePars = groupsOf(row.hitRangePars);
  return {
    row,
    hitMagicPar: groupsOf(row.mainMagicPar),
    finishMagicPar: groupsOf(row.finishMagicPar),
    hitRangePars,
    /** The kinds of entities that it can strike. */
    hitCritterTypes: hitRangePars?.[0],
    hitShape: hitRangePars?.[1]?.[0],
    hitShapePars: hitRangePars?.[2],
    finishRangePars: groupsOf(row.finishRangePars),
    doSkillId: listOf(row.doSkillIds),
    onDelDo: listOf(row.onDelDo),
    onDelDoPar: groupsOf(row.onDelDoPar),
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

import type { EquipmentCollectData } from '#proto/item';
import { powerOf } from '../../core/tables/derived';
import { readLater } from '../../core/tables/readLater';
import { COLLECTED, type EquipmentCollectionVo, equipmentTables, type FenghaoLvVo, nextStep } from './tables';

/** The player's title and his collection. */
export class EquipmentModel extends readLater(equipmentTables) {
  static readonly shengxiaoNum = 12;

  /** -1 until the server has told. */
  fenghaoLv = -1;
  equipmentCollectInfo: EquipmentCollectData[] = [];
  /** The stage that was completed last. */
  ecDataResult: EquipmentCollectionVo | undefined;

  // ---------------------------------------------------------------- titles

  getFenghaoLv(lv: number): FenghaoLvVo | undefined {
    return this.fenghaoLvs[lv];
  }

  get maxFenghaoLv(): number {
    return Math.max(0, ...Object.values(this.fenghaoLvs).map(({ lv }) => lv));
  }

  // ---------------------------------------------------------------- the collection

  getEquipmentCollectVoById(id: number): EquipmentCollectionVo | undefined {
    return this.equipmentCollectVos.find((stage) => stage.id === id);
  }

  getEquipmentCollectDataById(id: number): EquipmentCollectData | undefined {
    return this.equipmentCollectInfo.find((record) => record.id === id);
  }

  canActive({ id }: EquipmentCollectionVo, record = this.getEquipmentCollectDataById(id)): boolean {
    return !!record && !!nextStep(record);
  }

  isComplete({ id }: EquipmentCollectionVo): boolean {
    return this.getEquipmentCollectDataById(id)?.progress === COLLECTED;
  }

  /** Of all that is activated. */
  get collectionPower(): number {
    return this.equipmentCollectInfo.reduce(
      (sum, { id, progress }) =>
        sum + powerOf(this.getEquipmentCollectVoById(id)?.propertysAt(progress) ?? []),
      0,
    );
  }

  /** Whether one of the group's stages that a player of that level is shown can be activated. */
  isGroupRed(group: number, lv: number): boolean {
    return this.listedStages(lv).some((stage) => stage.group === group && this.canActive(stage));
  }

  listedStages(lv: number): EquipmentCollectionVo[] {
    return this.equipmentCollectVos.filter((stage) => stage.isListedAt(lv));
  }

  /** The stage to open with for a player of that level. */
  chooseStage(lv: number): EquipmentCollectionVo | undefined {
    const listed = this.listedStages(lv);
    const last = this.equipmentCollectVos.at(-1);
    const choice = listed.find((stage) => (this.isComplete(stage) ? stage === last : this.canActive(stage)));
    return choice ?? listed.find((stage) => !this.isComplete(stage));
  }
}

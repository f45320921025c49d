/*
 * Holds the records in one map by kind and keeps two red dots in step with it. Whatever changes
 * the map through `replace`, `update` or `removeRecord` ends in `checkHongdian`, which counts
 * afresh instead of adding and subtracting.
 */
import { type PostStationDataList, PostStationEnum, type PostStationInfo } from '#proto/poststation';
import { Global } from '../../../core/Global';
import { removeFrom } from '../../../core/helpers/lists';
import { Single, single } from '../../../core/single';
import { HongdianManager } from '../../../ui/hongdian/HongdianManager';

type Records = readonly Pick<PostStationDataList, 'postStationType' | 'datas'>[];

/** What the server keeps for the player until he acts on it: thanks that he owes, and letters of thanks. */
export class PostStationModel extends Single {
  static get instance(): PostStationModel {
    return single(PostStationModel);
  }

  /** The records by their kind, the oldest first. */
  readonly dataObj = new Map<PostStationEnum, PostStationInfo[]>();

  getListByType(kind: PostStationEnum): readonly PostStationInfo[] | undefined {
    // Undefined means that no entry exists for the kind; once its last record is removed, the list
    // is empty instead.
    return this.dataObj.get(kind);
  }

  replace(all: Records) {
    this.dataObj.clear();
    // The arrays are stored without a copy, and a kind that comes twice keeps its last one.
    for (const { postStationType, datas } of all) this.dataObj.set(postStationType, datas);
    this.checkHongdian();
  }

  /** A record that is both deleted and added stays. */
  update(delIds: readonly string[], added: Records) {
    const { dataObj } = this;
    // Setting a key that the map already has adds no entry, so the loop may write while it runs.
    for (const [kind, records] of dataObj)
      dataObj.set(
        kind,
        records.filter(({ id }) => !delIds.includes(id)),
      );
    for (const { postStationType: kind, datas } of added)
      dataObj.set(kind, [...(dataObj.get(kind) ?? []), ...datas]);
    this.checkHongdian();
  }

  removeRecord(kind: PostStationEnum, id: string) {
    // For an unknown kind this is a passing empty array that is not stored.
    const records = this.dataObj.get(kind) ?? [];
    removeFrom(
      records,
      records.find((record) => record.id === id),
    );
    this.checkHongdian();
  }

  checkHongdian() {
    const { Family_Thanks, Family_ThanksReceive } = Global.model.familyHelp;
    const count = (key: string, kind: PostStationEnum) =>
      HongdianManager.instance.changeHongDianValue(key, this.dataObj.get(kind)?.length ?? 0);
    count(Family_Thanks, PostStationEnum.FAMILYHELPBOSSTHANKS);
    count(Family_ThanksReceive, PostStationEnum.FAMILYHELPBOSSREWARD);
  }
}

import { flag, i16, i8, names, stored, str, u16 } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

/** Where the light stands that throws the shadows. */
const light = stored<string, { x: number; y: number; z: number }>(
  str,
  (raw) => {
    const [x, y, z] = (raw || '-800,-400,140').split(',').map(Number);
    return { x, y, z };
  },
  ({ x, y, z }) => `${x},${y},${z}`,
);

/** What the client knows of a map. */
export class MapCfgClientVo extends record({
  id: str,
  name: str,
  /** Name of its files. */
  res: str,
  pkmodes: str,
  pk: i8,
  /** Milliseconds after which automatic fighting starts; 0 for never. */
  autoTime: i16,
  autoTime1: i16,
  canfly: i8,
  randomfly: i8,
  randoms: str,
  backcity: i8,
  blockw: u16,
  blockh: u16,
  sort: u16,
  des: str,
  mapBgm: str,
  /** Above 0: a dungeon of that kind. */
  copyType: i8,
  /** An idle player goes on with the main task. */
  autoMainTask: flag,
  noTask: flag,
  /** Stands for the map in chat messages. */
  chatId: str,
  /** Other looks for characters there, per job and sex. */
  useModel: str,
  lightPos: light,
  /** After death: 0 return or revive in place, 1 return only, 2 in place only. */
  reviveType: i8,
}) {}

/** A place to jump from, and where one lands, in tiles. */
export class MapCfgPointVo extends record(
  { mapId: names('map', str), startPos: str, endPos: str, type: i8, jumpStr: str },
  {
    startPosArr: (row) => row.startPos.split(',').map(Number),
    endPosArr: (row) => row.endPos.split(',').map(Number),
  },
) {}

/** Where players of some levels go to fight monsters. */
export class TbHangUpData extends record(
  {
    /** First and last level. */
    id: str,
    transferId: names('transfer', str),
    linkIdS: names('link', str),
  },
  {
    levelInterval: (row) => row.id.split(','),
    transferIds: (row) => row.transferId.split(','),
    links: (row) => row.linkIdS.split(','),
  },
) {
  get randomTransferId() {
    return this.transferIds[Math.floor(Math.random() * this.transferIds.length)];
  }
}

// What a player owns of mounts, and what he sits on.
import { PropertyType } from '#proto/property';
import { horseTables, type TbHorse, type TbHorseSkin } from '../../../../src/modules/horse/tables';
import { rowAfter } from '../../../../src/modules/horse/terms';
import type { Player } from '../../Player';
import { sceneOf } from '../../scene/Scene';
import { rowsOf } from '../../tables';

export const TIP_NOT_ACTIVATED = 23_120;
export const TIP_ACTIVATED = 23_121;

export interface Mount {
  rowId: number;
  progress: number;
}

interface Stable {
  /** By type. */
  mounts: Record<number, Mount | undefined>;
  skins: number[];
  /** One of the two is 0. */
  worn: { type: number; skin: number };
  isRiding: boolean;
  /** The last activated node. */
  suitId: number;
}

export const stableOf = (player: Player) =>
  player.keep<Stable>('stable', () => ({
    mounts: {},
    skins: [],
    worn: { type: 0, skin: 0 },
    isRiding: false,
    suitId: 0,
  }));

export const levelRow = (id: number): TbHorse | undefined => rowsOf(horseTables.tbHorseBaseData)[id];
export const skinRow = (id: number): TbHorseSkin | undefined => rowsOf(horseTables.tbHorseSkinData)[id];

let firsts: TbHorse[] | undefined;

/** Of each type the row whose cost activates it. */
export const firstRows = () =>
  (firsts ??= Object.values(rowsOf(horseTables.tbHorseBaseData)).filter(
    ({ id, horseId }) => levelRow(id - 1)?.horseId !== horseId,
  ));

export const nextRow = (row: TbHorse) => rowAfter(rowsOf(horseTables.tbHorseBaseData), row);

export function mountsOf(player: Player): { mount: Mount; row: TbHorse }[] {
  return Object.values(stableOf(player).mounts).flatMap((mount) => {
    const row = mount && levelRow(mount.rowId);
    return row ? { mount, row } : [];
  });
}

/** A mount that was just activated has level 1. */
export function levelOf({ id, horseId }: TbHorse): number {
  return id - (firstRows().find((first) => first.horseId === horseId)?.id ?? id);
}

/** Tells all who see him what he rides. */
export function showRider(player: Player) {
  const { worn, isRiding } = stableOf(player);
  const [equippedHorse, equippedSkin] = isRiding ? [worn.type, worn.skin] : [0, 0];
  sceneOf(player).change(player, {
    [PropertyType.avatorHorseId]: equippedHorse,
    [PropertyType.equippedSkin]: equippedSkin,
    [PropertyType.isRideHorse]: Number(isRiding),
  });
  Object.assign(player.data, { equippedHorse, equippedSkin });
  player.changed();
}

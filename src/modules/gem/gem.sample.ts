/*
 * Builds a made-up message 1240 from the loaded tables, so the page can be shown with some gems
 * set.
 */
import { create } from '@bufbuild/protobuf';
import { SC1240_BaoShiInfoSchema } from '#proto/equippos';
import type { Told } from '../../../gallery/spokenRealm';
import { Global } from '../../core/Global';
import { gemLevel, type TbGem } from './TbGem';

/**
 * Sorted from the lowest level to the highest, so the first is the least gem and the last the
 * best. Sub types are compared as text, as the hole's list holds strings.
 */
const fitting = ({ mosaicSubType }: TbGem) =>
  Object.values(Global.model.props.itemVos)
    .filter(({ subType }) => mosaicSubType.includes(String(subType)))
    .map(({ id }) => id)
    .sort((a, b) => gemLevel(a) - gemLevel(b));

/** Of the first kind's holes, one holds the least gem, one the best, and the others none. */
export const told: Told = () => {
  // Needs at least one kind, and two holes in it.
  const [{ id, holes }] = Global.model.gem.gemList.values();
  const [first, second] = holes;
  return [
    create(SC1240_BaoShiInfoSchema, {
      info: [
        {
          id,
          map: [
            { key: first.place, value: fitting(first)[0] },
            { key: second.place, value: fitting(second).at(-1) },
          ],
        },
      ],
    }),
  ];
};

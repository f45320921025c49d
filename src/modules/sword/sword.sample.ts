/*
 * Supplies sample data for showing the sword windows without a server: worn swords, parameters for
 * the two dialogs, and a reply that tells of the first sword's souls.
 */
import { create } from '@bufbuild/protobuf';
import { ItemContainerTypeEnum } from '#proto/item';
import { SC2500_ShenJianInfoSchema } from '#proto/shenjian';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { soulSlots, swordPositions } from './tables';
import { SWORD_ITEM, SWORD_RATE_UP, SWORD_TIP } from './terms';

const [equipPos] = swordPositions;
const [pos] = soulSlots;

/** Of the first level that may fail. */
const CHANCY = 1;

/** The best that there is for each of the first positions. */
function wear() {
  // Takes the piece of the highest quality for each of the first three positions, and skips a
  // position that no piece fits. `realId` is built from the position to keep the pieces apart.
  const { props } = Global.model;
  const swords = swordPositions.slice(0, 3).flatMap((position) => {
    const fitting = Object.values(props.equipVos).filter((piece) => piece.poss.includes(position));
    const id = fitting.toSorted((a, b) => b.quality - a.quality).at(0)?.id;
    return id ? Object.assign(itemInfo(id), { position, realId: `worn_${position}` }) : [];
  });
  props.fill(ItemContainerTypeEnum.HeroEquip1, swords);
}

export const windowSamples: WindowSamples = {
  SwordsWorn: { of: SWORD_ITEM, withoutRealm: true, params: wear },
  [SWORD_RATE_UP]: {
    params: () => {
      const { sword } = Global.model;
      // With the souls told below, slot 1 is at level 3 and that step is used; without a record, 0
      // is lifted to 1.
      const level = sword.curSoulData(equipPos)?.find((soul) => soul.pos === pos)?.lv ?? 0;
      return { equipPos, pos, level: sword.stepOf(equipPos, pos, Math.max(level, CHANCY)) };
    },
  },
  [SWORD_TIP]: {
    params: () => {
      const { sword } = Global.model;
      // Prefers a position still locked, and falls back on the first when all are activated.
      const position = swordPositions.find((one) => !sword.curActivation(one)) ?? equipPos;
      return { position, ...sword.getUnlockCost(position) };
    },
  },
};

/**
 * Slot 1 shows an ordinary chance, slot 2 a bought sure one.
 */
export const told: Told = () => [
  create(SC2500_ShenJianInfoSchema, {
    data: [
      {
        pos: equipPos,
        data: [
          { pos: 1, lv: 3 },
          { pos: 2, lv: 1, pro: true },
        ],
      },
    ],
  }),
];

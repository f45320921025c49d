import { AttackResultEnum } from '#proto/common';
import type { Row } from '../../../../src/core/tables/record';
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import type { TbBloodEffect } from '../../../../src/core/tables/TbBloodEffect';
import { rows } from '../rows';

type Style = Omit<Row<typeof TbBloodEffect>, 'id'>;

const EXPERIENCE = 999;
const Sign = { NONE: 0, PLUS: 1, MINUS: 2 };

// How numbers move. Each kind has a direction of its own, so that one reads a fight without reading the digits.

/**
 * A blow dealt: it strikes in above the target. A number starts when the answer comes, during the wind-up, so its
 * first move is made unseen.
 */
const burst: Style = {
  starXYOff: ['0', '0'],
  points: '-70,-55,70,5,0,-45',
  scaleInfo: '1.7,1.7,0.85,0.75',
  alphaInfo: '0,0,1,0',
  speed: '280,120,430,300',
};
/** A great one: larger, higher, and it stays longer. */
const slam: Style = {
  ...burst,
  points: '-35,-95,35,-70,0,-30',
  scaleInfo: '2.4,2.4,0.95,0.9',
  speed: '280,140,620,300',
};
/** A blow taken: it drops off to the left. */
const drop: Style = {
  ...burst,
  points: '-95,35,-50,70,-20,45',
  scaleInfo: '1.3,1.3,0.75,0.6',
  speed: '220,120,330,300',
};
/** What does good, or goes on for a while, rises calmly. */
const rise: Style = {
  starXYOff: ['25', '60'],
  points: '40,10,70,35,0,-60',
  scaleInfo: '0.6,0.9,0.75,0.75',
  alphaInfo: '0,1,1,0',
  speed: '160,120,300,500',
};

/** Pictures of the atlas "CombatText", by their names. */
function style(id: number, motion: Style, look: { digits?: string; word?: string; sign?: number }) {
  const { digits, word, sign = Sign.NONE } = look;
  return {
    id,
    ...motion,
    head_url: word ? `CombatText/${word}.png` : '',
    num_url: digits ? `CombatText/num_${digits}.png` : '',
    num_distribution: '0123456789+-',
    spacing: 0,
    positive: sign,
    offset: '0,0;-8,0',
    anchor: '0.5,0.5',
  };
}

export default [
  rows(sharedTables.tbBloodEffectData, [
    style(AttackResultEnum.ZSCOMM, burst, { digits: 'yellow' }),
    style(AttackResultEnum.PETATTACK, { ...burst, scaleInfo: '1.3,1.3,0.7,0.6' }, { digits: 'blue' }),
    style(AttackResultEnum.UNDERATTACK, drop, { digits: 'red', sign: Sign.MINUS }),
    style(AttackResultEnum.CRIT, slam, { word: 'critical', digits: 'yellow' }),
    style(AttackResultEnum.ZHONGJI, slam, { word: 'deadly', digits: 'red' }),
    {
      ...style(AttackResultEnum.CUTHURT, slam, { word: 'cut', digits: 'red' }),
      headNum_url: 'CombatText/num_multiple.png',
    },
    style(AttackResultEnum.AVOID, rise, { word: 'miss' }),
    style(AttackResultEnum.LEGENDEQUIPHUTI, rise, { word: 'absorb' }),
    style(AttackResultEnum.REFLEXVALUE, burst, { word: 'reflect', digits: 'violet' }),
    style(AttackResultEnum.POISONING, rise, { digits: 'violet', sign: Sign.MINUS }),
    style(AttackResultEnum.LIUXUE, rise, { digits: 'red', sign: Sign.MINUS }),
    style(AttackResultEnum.RESTOREHP, rise, { digits: 'green', sign: Sign.PLUS }),
    style(AttackResultEnum.VAMPIRE, rise, { digits: 'green', sign: Sign.PLUS }),
    {
      ...style(
        EXPERIENCE,
        { ...rise, starXYOff: ['0', '0'], points: '40,-30,40,-30,0,-50', speed: '160,120,700,500' },
        { word: 'experience', digits: 'experience', sign: Sign.PLUS },
      ),
      // With the bonus behind it: "1200(+12.5%)".
      num_distribution: '0123456789+-()%.',
      anchor: '0,0.5',
    },
  ]),
];

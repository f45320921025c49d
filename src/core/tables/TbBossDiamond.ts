/*
 * Splits the cost and award parameters of an exchange row into lists at commas.
 */
import { i8, str } from './fieldTypes';
import { record } from './record';

/** An exchange of the boss diamond. */
export class TbBossDiamond extends record(
  {
    id: i8,
    cost: str,
    costPar: str,
    award: str,
    awardPar: str,
    icon: str,
  },
  {
    // Entries stay text; an empty `costPar` gives one empty entry.
    counsumePars: (row) => row.costPar.split(','),
    awardPars: (row) => row.awardPar.split(','),
  },
) {}

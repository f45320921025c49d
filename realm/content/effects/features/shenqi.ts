/*
 * Artefacts not marked as models get a hovering emblem here, keyed by their res.
 */
import { artefacts } from '../../tables/treasureLooks';
import { hovering } from '../hovering';

export const effects = Object.fromEntries(
  artefacts
    .filter(({ isModel }) => !isModel)
    .map((look) => [look.res, hovering(look, look.tint, 'assets/shenqi/avatar')]),
);

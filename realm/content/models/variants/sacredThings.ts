/*
 * Turns the two treasure tables into variants that are shown as exhibits of one height. A row gets
 * its shape by its position, so the shape lists here must keep the order of the tables.
 */
import { artefacts, relics } from '../../tables/treasureLooks';
import { exhibit } from '../grades';
import { bell, cauldron, demonPearl, dragonSeal, gourd, pagoda, scroll } from '../props/sacredThings';
import type { Variant } from '../Sculptor';

const HEIGHT = 124;
const artefactShapes = [pagoda, bell, gourd];
const relicShapes = [cauldron, scroll, dragonSeal, demonPearl];

/** They fill half a window, and need a finer texture than a weapon. */
function treasure(id: string, name: string, shells: typeof pagoda): Variant {
  const shown = exhibit(HEIGHT, shells);
  return { id, name, ...shown, entry: { ...shown.entry, texture: 512 } };
}

/**
 * The filter runs before `map`, so `i` counts only the artefacts with a model.
 */
export default [
  ...artefacts
    .filter(({ isModel }) => isModel)
    .map(({ res, name }, i) => treasure(res, name, artefactShapes[i])),
  ...relics.map(({ title }, i) => treasure(`relic${i + 1}`, title, relicShapes[i])),
];

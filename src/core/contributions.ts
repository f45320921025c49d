/**
 * Lists that one place keeps and any feature may add to. Their keeper declares what the rows are, and reads them; he
 * names no feature. A feature exports its rows under the list's name in its `feature.ts`, and takes them along when it
 * goes.
 *
 *     declare module '../../core/contributions' {
 *       interface Contributions { itemUses: Record<string, ItemUse> }
 *     }
 *     export const itemUses: Contributions['itemUses'] = { … };   // in a feature's door
 *     contributions.itemUses?.[item.type]                         // where it is asked
 */
export interface Contributions {}

/** Those of all features together. The start-up fills it, so nothing may be taken from it while modules load. */
export const contributions: Partial<Contributions> = {};

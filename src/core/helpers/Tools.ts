import * as lists from './lists';
import * as requirements from './requirements';
import * as shortcuts from './shortcuts';
import * as tiles from './tiles';

/** The small helpers that every feature uses, gathered under one name. Those for display nodes: `ViewTools`. */
export const Tools = { ...lists, ...requirements, ...shortcuts, ...tiles };

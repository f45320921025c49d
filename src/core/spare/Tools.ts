import { Tools as Used } from '../helpers/Tools';
import * as lists from './lists';
import * as shortcuts from './shortcuts';
import * as tiles from './tiles';

/** `Tools` with those that the game doesn't call. */
export const Tools = { ...Used, ...lists, ...shortcuts, ...tiles };

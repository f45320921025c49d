/*
 * Supplies one tip, number 907, saying the opponent has left.
 */
import { tips } from '../rows';

export default [tips({ 907: '对方已经离开' })];

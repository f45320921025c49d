/*
 * Supplies one interface text, stored under the number 3327.
 */
import { texts } from '../rows';

export default [texts({ 3327: '神秘人' })];

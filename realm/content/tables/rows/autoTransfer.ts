/*
 * Holds the words for a player who is sent ahead.
 */
import { texts } from '../rows';

export default [texts({ 3935: '少侠已达{text}，此去路远，且送你一程。' })];

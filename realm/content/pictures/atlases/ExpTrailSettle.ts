/*
 * Declares a single picture, the verdict that reads 修行圆满.
 */
import { verdict } from '../parts/verdict';
import type { Pictures } from '../Picture';

export const pictures: Pictures = { 'slsj.png': verdict('修行圆满') };

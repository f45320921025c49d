/*
 * Supplies three tips for taking equipment and items apart.
 */
import { tips } from '../rows';

export default [tips({ 50: '请先选择要分解的装备', 51: '背包中没有可分解的物品', 15_190: '该物品不能分解' })];

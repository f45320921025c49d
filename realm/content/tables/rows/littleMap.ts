/*
 * Defines three little map buttons; the last one follows link 4101, the cave entrance.
 */
import { littleMapTables } from '../../../../src/modules/littleMap/LittleMapModel';
import { rows } from '../rows';

export default [
  rows(littleMapTables.littleMapBtn, [
    { id: 1, trace_type: 'UseHuiChengFu' },
    { id: 2, trace_type: 'UseRandomFu' },
    { id: 3, trace_type: 'link', trace_par: '4101' },
  ]),
];

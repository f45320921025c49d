import { nested, numbers } from './derived';
import { i32, i8, list, str } from './fieldTypes';
import { record } from './record';

/** The style of the numbers that rise over a hit. */
export class TbBloodEffect extends record(
  {
    /** Kind of the hit. */
    id: i32,
    /** Picture before the number. */
    head_url: str,
    /** Sheet of digits; empty: no number. */
    num_url: str,
    /** Sheet of the small number in front. */
    headNum_url: str,
    /** Of the small number, and of the number behind its picture. */
    offset: str,
    /** 1 puts "+" in front, 2 "-". */
    positive: i8,
    /** At the start and after each of the three moves. */
    alphaInfo: str,
    /** The same for the size. */
    scaleInfo: str,
    /** Milliseconds of the three moves. */
    speed: str,
    /** The box into which the first two moves lead, and the drift of the third. */
    points: str,
    anchor: str,
    /** Characters of the sheet. */
    num_distribution: str,
    starXYOff: list(';'),
    spacing: i32,
  },
  {
    offsetArr: (row) => nested(row.offset).map((pair) => pair.map(Number)),
    alphas: (row) => numbers(row.alphaInfo),
    scales: (row) => numbers(row.scaleInfo),
    speeds: (row) => numbers(row.speed),
    pointArr: (row) => numbers(row.points),
    anchorArr: (row) => numbers(row.anchor),
  },
) {}

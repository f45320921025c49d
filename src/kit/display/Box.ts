import { Node } from './Node';

/** Holds other nodes. Without a size of its own it is as large as what it holds. */
export class Box extends Node {}

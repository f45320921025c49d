import type { Clip } from './Clip';
import type { Shell } from './Shell';
import type { Skeleton, Socket } from './Skeleton';

/** A character as its sculptor hands it over: surface, skeleton and actions. */
export interface Figure {
  skeleton: Skeleton;
  shells: Shell[];
  clips: Record<string, Clip>;
  sockets: Socket[];
  /** Transparent parts: the texture keeps its alpha. */
  seeThrough?: boolean;
}

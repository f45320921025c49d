/** A place on a ladder of levels with stars. */
export interface LadderPosition {
  readonly level: number;
  readonly star: number;
}

/** The key of its row: level 3 star 10 is "3_10". */
export const stepKey = ({ level, star }: LadderPosition) => `${level}_${star}`;

/** Behind the last of a level's stars comes star 1 of the next. */
export const nextPosition = ({ level, star }: LadderPosition, stars: number): LadderPosition =>
  star < stars ? { level, star: star + 1 } : { level: level + 1, star: 1 };

import type { Docking } from '../../kit/display/Docking';

export interface MainPlace extends Docking {
  width: number;
  height: number;
}

/** A button of the menus, with its word. Rows and columns of them follow this step. */
export const menuCell = { width: 78, height: 80 } as const;

/** Where its red dot sits. */
export const menuDot = { x: 52, y: 2 } as const;

/** Below the word: where buttons count down, their rows leave room for it. */
export const menuTime = { y: 76, height: 16 } as const;

/** So wide is the stage at least, not counting notch and home bar. */
export const leastWidth = 1280;

/** The column on the left: player, target boxes, tasks, trackers. */
const column = 273;
const besideColumn = column + 7;
const mapWidth = 184;
const menuWidth = 6 * menuCell.width + 52;
const chatWidth = 420;
const aboveExperience = 24;

/**
 * Where each part of the main screen stands, and how large it may be. A view's root takes its own:
 * `box({ ...mainPlaces.task, mouseThrough: true }, […])`. The stage is never smaller than 1280 × 720; a phone makes it
 * wider and a tablet higher, and all that room goes to the middle, which belongs to the fight.
 */
export const mainPlaces = {
  // Along the top, from the left
  player: { left: 0, top: 0, width: 336, height: 120 },
  /** The health of a selected player. */
  playerTarget: { left: 340, top: 8, width: 228, height: 84 },
  /** The health of a boss: it reaches to the menu, as he must see both himself and what he fights. */
  bossTarget: { left: 340, right: mapWidth + menuWidth, top: 8, width: 236, height: 108 },
  /** What a boss asks of him stands below that, in two lines: it begins right beside the buttons. */
  bossAdvice: { left: 360, right: mapWidth + menuWidth, top: 116, width: 216, height: 50 },
  /** Two lines of six buttons, and the arrow. */
  menu: { right: mapWidth, top: 4, width: menuWidth, height: 2 * menuCell.height + 20 },
  map: { right: 0, top: 0, width: mapWidth, height: 176 },

  // Above the hero and below him
  /** "Level up", beside the activities. */
  levelUp: { centerX: 26, top: 185, width: 264, height: 52 },
  /** What he gains and loses: two lines. They rise from just above the chat, and an older one fades over them. */
  gains: { centerX: 0, bottom: 148, width: 400, height: 52 },

  // Beside him: he and what he is warned of stay in sight
  /** By how much his combat power has changed, below the attributes that rise. */
  power: { left: column + 7, bottom: 200, width: 230, height: 58 },
  /** What has opened. */
  opening: { centerX: 250, top: 186, width: 300, height: 262 },

  /** Who speaks to him in passing, while he stands there. */
  talk: { centerX: 0, bottom: 124, width: 420, height: 146 },

  // Down the left edge
  vipTarget: { left: 0, top: 122, width: column, height: 56 },
  courseTarget: { left: 0, top: 182, width: column, height: 56 },
  task: { left: 0, top: 244, width: column, height: 181 },
  /** In dungeons and on an escort, in place of course and tasks. */
  tracker: { left: 0, top: 184, width: column, height: 340 },
  /** Only on desktops, and not together with a tracker. */
  advice: { left: 0, top: 427, width: 188, height: 196 },

  // Beside that column
  /** The one button whose place is "right". */
  sideButton: { left: besideColumn, top: 122, ...menuCell },
  rebirth: { left: besideColumn, top: 210, ...menuCell },
  pushActivity: { left: besideColumn, top: 298, ...menuCell },
  /** Timed activities, three to a column. */
  activities: { left: besideColumn + 84, top: 168, width: 2 * 84, height: 3 * 94 },

  // Down the right edge
  /** The buttons whose place is "left": three lines of three. */
  sideGrid: { right: 4, top: 184, width: 3 * menuCell.width, height: 3 * menuCell.height + 26 },
  fightBack: { right: 244, bottom: 270, width: 290, height: 106 },
  /** Only its top band needs the whole width: the two below must stay within the right 420 px. */
  bottomBar: { right: 0, bottom: 30, width: 601, height: 240 },

  // Along the bottom
  /** With the clock. */
  experience: { left: 0, right: 0, bottom: 0, width: leastWidth, height: 22 },
  /** It grows to the right where there is room. */
  chat: { centerX: 0, bottom: aboveExperience, width: chatWidth, height: 92 },
  guildButtons: { centerX: -(chatWidth + 128) / 2, bottom: aboveExperience, width: 120, height: 64 },
  /** Below the fight. */
  notices: { centerX: -486, bottom: 22, width: 296, height: 74 },
  /** The one button whose place is "bottomCenter". */
  bottomButton: { centerX: -(chatWidth + 128) / 2, bottom: 100, ...menuCell },
  /** "Walking", "fighting": it takes no touch. */
  autoMode: { centerX: 0, bottom: 202, width: 260, height: 60 },
} as const satisfies Record<string, MainPlace>;

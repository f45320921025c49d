/** One file to fetch. */
export interface LoadInfo {
  /** With the engine root and the version. */
  url: string;
  type: number;
  /** Gets bytes, a text or a picture, or nothing when the file can't be had. */
  fun: (data: never, info?: unknown) => void;
  info?: unknown;
  /** Gets the fraction that has arrived; not called for pictures. */
  progressFun?: (fraction: number) => void;
}

export const BYTE_TYPE = 1;
export const XML_TYPE = 2;
export const IMG_TYPE = 3;

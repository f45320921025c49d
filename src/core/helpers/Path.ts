import { Global } from '../Global';

export type Id = string | number | undefined | null;

/** Addresses of pictures and animations, relative to the resource root. */
export class Path {
  // Small figures and folders, without an ending.

  static getRoleTitlePath(id: Id): string {
    return isNone(id) ? '' : `${Global.titlePath}${id}`;
  }

  // Icons and pictures of names.

  static getItemIcon({ icon }: { icon: string }): string {
    return Global.iconPath + icon;
  }

  static getPetHeadPath(id: Id): string {
    return `${Global.petUIPath}icon/${id}.png`;
  }

  static getHorseNamePath(name: string): string {
    return `${Global.horseUIPath}name/${name}.png`;
  }

  static getFengHaoPath(id: Id): string {
    return isNone(id) ? '' : `${Global.fengHaoPath}${id}.png`;
  }
}

function isNone(id: Id): boolean {
  return !id || id === '0';
}

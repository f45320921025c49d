/** An engine file that ends too early or isn't one. The message says in which field and where. */
export class FileFormatError extends Error {
  override name = 'FileFormatError';
  private _path = '';

  constructor(private _problem: string) {
    super(_problem);
  }

  /** Adds the field that was being read; called from the innermost field outwards. */
  within(field: string) {
    this._path = !this._path || this._path.startsWith('[') ? field + this._path : `${field}.${this._path}`;
    this.message = `${this._path}: ${this._problem}`;
    return this;
  }
}

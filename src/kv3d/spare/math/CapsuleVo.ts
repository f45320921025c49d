/** A cylinder with round ends. */
export class CapsuleVo {
  constructor(
    public radius: number,
    public height: number,
  ) {}
}

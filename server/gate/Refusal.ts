/** Thrown by a service that says no: the client shows the text. */
export class Refusal {
  constructor(
    readonly text: string,
    readonly code = 1,
  ) {}
}

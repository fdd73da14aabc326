/** Thrown by a service that refuses a request. The client shows the text. */
export class Refusal {
  constructor(
    readonly text: string,
    readonly code = 1,
  ) {}
}

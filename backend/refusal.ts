/** An answer with a code other than 0. Thrown before anything was changed; the text is shown to the user. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code = 1,
  ) {
    super(message)
  }
}

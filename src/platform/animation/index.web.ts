/** A page has none, and would play a loop that asks for one only once. Tests draw no page. */
export const hasAnimationDriver = !globalThis.document;

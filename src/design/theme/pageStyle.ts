/** Phones need no page style: see the browser's half. */
export {}

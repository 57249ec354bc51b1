/**
 * The scheme, host and port of a web address, as a browser writes them. None for any other text, nor for an address
 * whose host two readers could take for different ones.
 */
export const originOf = (address = '') =>
  /^(https?:\/\/[\w.-]+(?::\d+)?)(?:[/?#]|$)/i
    .exec(address)?.[1]
    ?.toLowerCase()
    .replace(/^(http:.*):80$|^(https:.*):443$/, '$1$2');

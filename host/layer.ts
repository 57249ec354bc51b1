/** A layer over the whole screen of the phone. */
export const layer = <Name extends keyof HTMLElementTagNameMap>(name: Name) => {
  const element = document.createElement(name);
  element.style.cssText =
    'position:fixed;inset:0;width:100%;height:100%;border:0;display:flex;background:#fff';
  document.body.append(element);
  return element;
};

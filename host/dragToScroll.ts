type Axis = 'x' | 'y';

/** In pixels; a shorter way is a press. */
const shortestDrag = 5;

const isScroller = (element: Element, axis: Axis) => {
  const { overflowX, overflowY } = getComputedStyle(element);
  const isLonger =
    axis === 'x' ? element.scrollWidth > element.clientWidth : element.scrollHeight > element.clientHeight;
  return isLonger && /auto|scroll/.test(axis === 'x' ? overflowX : overflowY);
};

/** Whether a part of the app follows the finger by itself, so that the browser scrolls nothing there. */
const movesItself = (element: Element, axis: Axis) => {
  const { touchAction } = getComputedStyle(element);
  return !/auto|manipulation/.test(touchAction) && !touchAction.includes(`pan-${axis}`);
};

/** What follows a finger there. */
const followerAt = (target: Element, axis: Axis) => {
  for (let element: Element | null = target; element; element = element.parentElement)
    if (movesItself(element, axis) || isScroller(element, axis)) return element as HTMLElement;
  return undefined;
};

/** Lets the mouse scroll as a finger does on a phone. */
export function dragToScroll() {
  let from: { x: number; y: number; target: Element } | undefined;
  let scrolled: { element: HTMLElement; left: number; top: number; axis: Axis } | undefined;
  let isDrag = false;

  const end = () => {
    from = undefined;
    // A list that rests on its rows finds the nearest one again.
    scrolled?.element.style.removeProperty('scroll-snap-type');
  };

  window.addEventListener(
    'pointerdown',
    ({ pointerType, button, clientX, clientY, target }) => {
      scrolled = undefined;
      isDrag = false;
      if (pointerType !== 'mouse' || button !== 0 || !(target instanceof Element)) return;
      if (!target.closest('input, textarea')) from = { x: clientX, y: clientY, target };
    },
    true,
  );
  window.addEventListener(
    'pointermove',
    ({ clientX, clientY, buttons }) => {
      if (!from) return;
      if (!(buttons & 1)) return end();
      const [right, down] = [clientX - from.x, clientY - from.y];
      if (!scrolled) {
        if (Math.hypot(right, down) < shortestDrag) return;
        const axis = Math.abs(right) > Math.abs(down) ? 'x' : 'y';
        const element = followerAt(from.target, axis);
        isDrag = !!element;
        if (!element || movesItself(element, axis)) return end();
        scrolled = { element, left: element.scrollLeft, top: element.scrollTop, axis };
        element.style.scrollSnapType = 'none';
      }
      if (scrolled.axis === 'x') scrolled.element.scrollLeft = scrolled.left - right;
      else scrolled.element.scrollTop = scrolled.top - down;
    },
    true,
  );
  window.addEventListener('pointerup', end, true);
  // The browser takes the end of the drag for a press.
  window.addEventListener(
    'click',
    (event) => {
      if (!isDrag) return;
      isDrag = false;
      event.stopPropagation();
      event.preventDefault();
    },
    true,
  );
  window.addEventListener('dragstart', (event) => event.preventDefault());
}

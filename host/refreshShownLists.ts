const isHidden = (style: string | null) => /display:\s*none/.test(style ?? '');

/**
 * Has the lists of a screen tell their place when it comes into sight again. Beneath another screen they have none, and
 * one that still came to rest there has told the app that it stands at its top.
 */
export const refreshShownLists = () =>
  new MutationObserver((changes) => {
    for (const { target, oldValue } of changes) {
      if (!(target instanceof HTMLElement) || !isHidden(oldValue) || target.style.display === 'none')
        continue;
      for (const element of target.querySelectorAll('*'))
        if (element.scrollTop) element.dispatchEvent(new Event('scroll'));
    }
  }).observe(document.body, {
    subtree: true,
    attributes: true,
    attributeFilter: ['style'],
    attributeOldValue: true,
  });

const tabs = new BroadcastChannel('kelva-tabs');

/**
 * For what no other tab may outlive: her data would stay there to be seen, and the old PIN would
 * open it.
 */
export const restartOtherTabs = () => tabs.postMessage('restart');

export function restartWithOthers() {
  tabs.onmessage = () => {
    // Nor may a question about unsaved work keep the tab as it is.
    window.addEventListener('beforeunload', (event) => event.stopImmediatePropagation(), true);
    // At the first page: a form would stand there again, now as somebody else's.
    const page = window.frameElement ? window.parent : window;
    page.location.replace('/');
  };
}

/** What stands in the place of each text that the browser has translated. */
const standIns = new WeakMap<Node, ChildNode>();

const { appendChild, insertBefore, removeChild } = Node.prototype;

/** With these, React finds the place of a text that has given way. One that it puts elsewhere leaves nothing behind. */
const findingCalls = {
  appendChild(this: Node, node: Node): Node {
    standIns.get(node)?.remove();
    return appendChild.call(this, node);
  },
  insertBefore(this: Node, node: Node, next: Node | null): Node {
    standIns.get(node)?.remove();
    return insertBefore.call(this, node, placeOf(next, this));
  },
  removeChild(this: Node, node: Node): Node {
    removeChild.call(this, placeOf(node, this) as Node);
    return node;
  },
};

function placeOf(node: Node | null, parent: Node): Node | null {
  const standIn = node && standIns.get(node);
  return standIn?.parentNode === parent ? standIn : node;
}

/**
 * Browsers that translate a page put a `<font>` of their own in the place of each text. React still holds the texts: it would
 * fail at the next change beside one, and write where nobody sees it. A text that it writes to comes back, and is translated
 * anew.
 */
export function followBrowserTranslation(page: Node): void {
  const observer = new MutationObserver((changes) => {
    for (const { type, target, addedNodes, removedNodes, nextSibling } of changes) {
      if (type === 'characterData') standIns.get(target)?.replaceWith(target);
      const [font] = addedNodes;
      const text = removedNodes[0] ?? nextSibling;
      if (font?.nodeName !== 'FONT' || text?.nodeType !== Node.TEXT_NODE || text.parentNode) continue;
      standIns.set(text, font as ChildNode);
      Object.assign(target, findingCalls);
      observer.observe(text, { characterData: true });
    }
  });
  observer.observe(page, { childList: true, subtree: true });
}

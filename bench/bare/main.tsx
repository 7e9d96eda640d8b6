/*
 * Renders one form with one input through React, nothing more.
 */
import { createRoot } from 'react-dom/client';

createRoot(document.getElementById('app') as HTMLElement).render(
  <form>
    <input />
  </form>,
);

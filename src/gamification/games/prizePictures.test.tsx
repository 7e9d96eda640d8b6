/*
 * Renders a prize's thumb and the gift game, with one prize in the store, and compares the
 * addresses of their pictures.
 */
import { createStore } from '@reduxjs/toolkit';
import { render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { initialRootState, rootReducer } from '@/app/rootReducer';
import { GiftGrabGame } from './GiftGrabGame';
import { PrizeThumb } from './prizes/PrizeCard';

// Hoisted so that it runs before the imports: a module that reads `__ENV__` while it loads would
// otherwise find it undefined.
vi.hoisted(() => vi.stubGlobal('__ENV__', { CDN: 'https://cdn.example/' }));

test('pictures of prizes lie with the media service, on cards and on tiles', () => {
  const state = initialRootState();
  const prize = { prizeId: '1', name: 'TV', imageUrl: 'tv.png', backgroundImage: 'board.png' };
  const game = { ...state.game, prizes: [prize] };
  const { container } = render(
    <Provider store={createStore(rootReducer as never, { ...state, game } as never)}>
      <PrizeThumb src={prize.imageUrl} />
      <GiftGrabGame isPlaying={false} hasWon={false} isWaiting={false} onPlay={vi.fn()} onDonePlaying={vi.fn()} />
    </Provider>,
  );
  // A set keeps one of each address in the order of the page, so tiles may share a picture without
  // their number mattering.
  const pictures = new Set(Array.from(container.querySelectorAll('img'), ({ src }) => src));
  expect([...pictures]).toEqual(['https://cdn.example/images/tv.png', 'https://cdn.example/images/board.png']);
});

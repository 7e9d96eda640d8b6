/*
 * Draws the closing card, with a button only where the context asks for one.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { escaped, markup } from '../markup/markup';

/**
 * An empty buttonText falls back to the translated 'menu.exit', which is escaped first. The view
 * listens for taps on .btn-solid, so that class must stay.
 */
export const exitTemplate: SlideMarkupTemplate<'exit'> = ({ title, content, buttonText, config, i18n }) => markup`
  <div class="content-scroll content-fit content-ver text-center block-v-md">
    <section class="content-scroll-inner">
      <hgroup class="block-v-md">
        <h2 class="slide-up text-xxl" id="title" tabindex="0">${title}</h2>
        <p class="slide-up delay-1 text-md">${content}</p>
      </hgroup>
      ${
        config.contextRequiresExitButton &&
        markup`<div class="block-v-md"><button class="btn btn-solid slide-up">${buttonText || escaped(i18n('menu.exit'))}</button></div>`
      }
    </section>
  </div>`;

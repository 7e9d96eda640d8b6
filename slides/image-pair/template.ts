/*
 * Lays out the title beside a column of picture pairs, one row for each question. The pairs are
 * read from `metadata.questions`, which the view fills with its shuffled choices, and not from the
 * stored `groups`. What a card needs to be recognised later, such as its ids, group and position,
 * is written on it as data attributes.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, markup } from '../markup/markup';
import { image } from '../markup/media';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';

/**
 * Positions count from 0 in the attributes and from 1 in the label: the second picture of the
 * first pair has `data-group` 0, `data-image` 1, the class `right` and the label "1.2". They
 * follow the order in which the answers arrive, so after shuffling `left` and `right` say where a
 * picture stands, not where the author put it. A missing `content` becomes an empty string, since
 * `String(undefined)` would give the word "undefined" as an address.
 */
export const imagePairTemplate: SlideMarkupTemplate<'image-pair'> = (locals) => markup`
  ${questionHeadPartial(locals)}
  <div class="content-fill">
    <div class="block-v-md content-fill content-sm-ver content-md-ver">
      <div class="row content-fill content-scroll content-area text-center">
        <div class="col-sm-12 col-lg-6 content-lg-ver">
          <h1 class="title tight block-v-md" id="title" tabindex="0">${locals.title}</h1>
        </div>
        <div class="col-sm-12 col-lg-6">
          ${each(
            locals.metadata?.questions,
            ({ question, answers }, g) => markup`
              <div class="row">
                ${each(answers, ({ id, content, correct }, i) => {
                  const card = {
                    class: [
                      'image-container block-dk block-sm content-fill',
                      correct ? 'correct' : 'incorrect',
                      i ? 'right' : 'left',
                    ],
                    'data-correct': correct,
                    'data-content': content,
                    'data-answer-id': id,
                    'data-question-id': question?.id,
                    'data-group': g,
                    'data-image': i,
                    role: 'button',
                    tabindex: 0,
                    // Pictures come without a description; numbers are what all languages share.
                    'aria-label': `${g + 1}.${i + 1}`,
                  };
                  return markup`
                    <div class="col-sm-6 block-v-sm slide-up hide-overflow block-box-sizing">
                      <div${attributes(card)}>${image(String(content ?? ''), 'img content-ver block')}</div>
                    </div>`;
                })}
              </div>`,
          )}
        </div>
      </div>
    </div>
  </div>
  ${slideFootPartial(locals)}`;

/*
 * Lets a winner fill in and send the claim for a prize, and keeps the words while they are typed.
 * `Claim` owns the kept words, the dialog and the sending; `ClaimFormContent` fills the fields
 * from those words and writes changes back to them. A successful claim gives the words up and
 * leads to the congratulations, while a failed one opens the dialog. The same dialog asks whether
 * to claim later.
 */
import type { FormState } from 'final-form';
import { useReducer, useState } from 'react';
import { FormSpy, useFormState } from 'react-final-form';
import { useSelector } from 'react-redux';
import { useIfShown } from '@/core/router/hooks';
import { type Action, createAction } from '@/core/store/actions';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { ErrorDialog } from '@/design/dialogs/ErrorDialog';
import { ContentContainer } from '@/design/primitives/containers';
import { Typography } from '@/design/primitives/Typography';
import { validators } from '@/design/validators';
import type { Place } from '@/session/unsent/unsent';
import { useWriting } from '@/session/unsent/useWriting';
import { userSelectors } from '@/session/user/selectors';
import { claimPicture } from '../drawings/pictures';
import { lotteryApi } from '../lotteryApi';
import type { PrizeClaim } from '../state';
import { ClaimFormField } from './ClaimFormField';
import { ClaimFormFrame } from './ClaimFormFrame';
import * as styles from './claim.css';

/**
 * In characters; both the rule and the counter use it, so what is shown is what is checked.
 */
const SHORTEST_ADVICE = 30;

/**
 * Made once, outside the components, so the fields get the same validators at each render.
 */
const rules = {
  email: validators.regex(/\S+@\S+\.\S+/),
  name: validators.required,
  advice: validators.minLength(SHORTEST_ADVICE),
};

/**
 * Goes by the error of the form instead of comparing lengths itself, so it changes to praise at
 * the moment the rule is met. With 12 characters typed, it shows 12 next to the minimum of 30.
 */
function AdviceCounter() {
  const { t } = useTexts();
  const { values, errors } = useFormState<PrizeClaim>({ subscription: { values: true, errors: true } });
  if (!errors?.advice) return <span className={styles.great}>{t('claim.form.advice.subtitle')}</span>;
  return (
    <span className={styles.counter}>
      {values.advice?.length ?? 0} / {t('claim.form.advice.min')} ({SHORTEST_ADVICE})
    </span>
  );
}

type Writing = ReturnType<typeof useWriting<PrizeClaim>>;

function ClaimFormContent({ writing }: { writing: Writing }) {
  const { t } = useTexts();
  // What changes in the meantime must not change what the learner has typed.
  const [begun] = useState(writing.words);
  // Writes nothing until some field has been modified, so that the initial values alone do not
  // count as the learner's words. Spreading over `nothing` keeps the written claim complete when a
  // field has been emptied.
  const keep = ({ values, modified = {} }: FormState<PrizeClaim>) => {
    // An emptied field has no value at all.
    if (Object.values(modified).includes(true)) writing.write({ ...nothing, ...values });
  };
  // Without a subscription this follows the whole form, which the greeting by first name and the
  // state of the button need.
  const { values, hasValidationErrors, submitting } = useFormState<PrizeClaim>();
  return (
    <>
      <FormSpy<PrizeClaim> subscription={{ values: true, modified: true }} onChange={keep} />
      <ClaimFormField
        name="email"
        label={t('claim.form.email.label')}
        placeholder={t('claim.form.email.placeholder')}
        initialValue={begun.email}
        validate={rules.email}
        autoComplete="email"
      />
      <ClaimFormField
        name="firstName"
        label={t('claim.form.first-name.label')}
        placeholder={t('claim.form.first-name.placeholder')}
        initialValue={begun.firstName}
        validate={rules.name}
        autoComplete="given-name"
      />
      <ClaimFormField
        name="lastName"
        label={t('claim.form.last-name.label')}
        placeholder={t('claim.form.last-name.placeholder')}
        initialValue={begun.lastName}
        validate={rules.name}
        autoComplete="family-name"
      />
      <ClaimFormField
        name="advice"
        type="textarea"
        label={t('claim.form.advice.main')}
        placeholder={t('claim.form.advice.placeholder')}
        initialValue={begun.advice}
        validate={rules.advice}
      >
        <AdviceCounter />
      </ClaimFormField>
      <div className={styles.send}>
        <Button type="submit" variant="primary" size="lg" isFullWidth isDisabled={hasValidationErrors || submitting}>
          {t('claim.finished.action')}
        </Button>
        {values.firstName && (
          <Typography as="p" variant="small" color="textMuted" mt={1.5}>
            {t('claim.finished.subtitle')} {values.firstName}
          </Typography>
        )}
      </div>
    </>
  );
}

type ClaimDialogState = { dialogOpen: boolean; dialogTitle?: string; dialogMessage?: string; dialogConfirm?: string };

/**
 * Maps an action type to the part of the dialog it sets. A new part needs an entry here and a
 * field in `ClaimDialogState`; the reducer stays as it is.
 */
const fields = {
  SET_DIALOG_TITLE: 'dialogTitle',
  SET_DIALOG_MESSAGE: 'dialogMessage',
  SET_DIALOG_CONFIRM: 'dialogConfirm',
  SET_DIALOG_OPEN: 'dialogOpen',
} as const;

type ClaimDialogAction = Action<keyof typeof fields, { value?: string | boolean }>;

/**
 * Sets one field per action. An undefined value is written too, and so clears what was there.
 */
const claimDialogReducer = (state: ClaimDialogState, { type, payload }: ClaimDialogAction): ClaimDialogState => ({
  ...state,
  [fields[type]]: payload.value,
});

const place = 'claim' as Place<PrizeClaim>;
/**
 * Also used by `keep` above, which runs after the module has loaded.
 */
const nothing: PrizeClaim = { email: '', firstName: '', lastName: '', advice: '' };

/** Where a winner says to whom the prize goes, and gives their colleagues a word of advice. */
export function Claim() {
  const { t } = useTexts();
  const [dialog, dispatch] = useReducer(claimDialogReducer, { dialogOpen: false });
  const set = (type: keyof typeof fields, value?: string | boolean) => dispatch(createAction(type, { value }));
  const close = () => set('SET_DIALOG_OPEN', false);
  // Sets all the texts, also those that were not passed: otherwise the title of "claim later"
  // would remain above a later error. Opening comes last, when the texts are in place.
  const ask = (message: string, title?: string, confirm?: string) => {
    set('SET_DIALOG_TITLE', title);
    set('SET_DIALOG_MESSAGE', message);
    set('SET_DIALOG_CONFIRM', confirm);
    set('SET_DIALOG_OPEN', true);
  };
  const askWhetherLater = () =>
    ask(
      t('claim.dialogs.claim-later.message'),
      t('claim.dialogs.claim-later.title'),
      t('claim.dialogs.claim-later.confirm'),
    );

  const ifShown = useIfShown();
  const email = useSelector(userSelectors.getEmail) ?? '';
  // These words hold the email known for the user, if there is one, and leave the other fields
  // empty.
  const writing = useWriting(place, { ...nothing, email });
  // Turns the callback of `claimPrize` into a promise: true for success, false for failure. A
  // reported error does not reject it, so whoever awaits it must look at the value.
  const submit = (values: PrizeClaim) =>
    new Promise<boolean>((resolve) => {
      lotteryApi.claimPrize(values, (error) => {
        // Stands outside `ifShown`, so a successful claim drops the kept words whatever becomes of
        // the page. After an error they stay for another attempt.
        if (!error) writing.giveUp();
        ifShown(() => (error ? ask(t('claim.dialogs.error')) : __router.navigate('congratulations', {}, true)));
        // Outside `ifShown` as well: skipped, it would leave the form waiting for its answer.
        resolve(!error);
      });
    });

  return (
    <ContentContainer className={styles.page}>
      <div id="claim-view">
        <header className={styles.head}>
          <img src={claimPicture} alt="" className={styles.picture} />
          <Typography as="h1" variant="title3" textTransform="none" className={styles.title}>
            {t('claim.title')}
          </Typography>
        </header>
        <ClaimFormFrame<PrizeClaim> onSubmit={submit} showErrors={false} resetOnSubmit>
          <ClaimFormContent writing={writing} />
        </ClaimFormFrame>
        <p className={styles.later}>
          {t('claim.not-ready')}
          <button type="button" className={styles.laterButton} onClick={askWhetherLater}>
            {t('claim.later')}
          </button>
        </p>
      </div>
      <ErrorDialog
        open={dialog.dialogOpen}
        title={dialog.dialogTitle}
        message={dialog.dialogMessage}
        confirm={dialog.dialogConfirm}
        onConfirm={() => {
          // Confirming leads to the game both after an error and for "claim later", without giving
          // up the kept words. Cancelling merely closes the dialog and leaves the learner at the
          // form.
          close();
          __router.navigate('game', {});
        }}
        onCancel={close}
      />
    </ContentContainer>
  );
}

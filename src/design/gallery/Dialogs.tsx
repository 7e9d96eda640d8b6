/*
 * Shows one button per sample dialog, so that the kinds can be opened and closed by hand or by a
 * browser test. A table maps each label to a component that draws one dialog. `Dialogs` turns its
 * entries into buttons, and each button owns the open state and passes it down with a `close`
 * function. A sample holds no open state of its own: its buttons and the dialog's own handler call
 * `close`, and the button then renders it again as closed.
 */
import { type ComponentType, type ReactNode, useState } from 'react';
import { Button } from '../controls/Button';
import { Input } from '../controls/Input';
import { CloseDialogButton } from '../dialogs/CloseDialogButton';
import { Dialog } from '../dialogs/Dialog';
import { OverlayPanel } from '../dialogs/OverlayPanel';
import { ResponsiveDialog } from '../dialogs/ResponsiveDialog';
import { DialogActionButton, SmallDialog } from '../dialogs/SmallDialog';
import { Badge } from '../feedback/Badge';
import { TrashIcon } from '../icons/icons';
import { ActionDialog, ConfirmationInput, FooterButton, FooterContainer, SavingLabel } from '../kit/ActionDialog';
import { DialogContent } from '../kit/ResponsiveDialog';
import { slideTransitions } from '../motion/slideTransitions';
import { Box } from '../primitives/Box';
import { Typography } from '../primitives/Typography';
import { WebUiTypography } from '../webUi/WebUiTypography';

/**
 * All that passes between a button and its sample: the button keeps the state, the sample reads it
 * and asks for the change.
 */
type Shown = { isOpen: boolean; close: () => void };

/**
 * Shared content, so that the dialogs differ in their frame alone. Its close button takes the same
 * `close` that the surrounding dialog gets as its handler, so both ways out are counted alike.
 */
const Sample = ({ close, children }: { close: () => void; children?: ReactNode }) => (
  <Box p={5}>
    <CloseDialogButton onClick={close} />
    <WebUiTypography variant="titleLarge" component="h2">
      A dialog
    </WebUiTypography>
    <Typography variant="paragraph" mt={1} mb={2}>
      It keeps the focus until it closes.
    </Typography>
    <Input aria-label="Name" isFullWidth />
    {children}
  </Box>
);

/**
 * The key serves as button label, test id and React key at once, so renaming one also changes what
 * a test looks up. The order here is the order on the page.
 */
const dialogs: Record<string, ComponentType<Shown>> = {
  'Overlay panel': ({ isOpen, close }) => (
    <OverlayPanel open={isOpen} backgroundColor="navy" textColor="white" aria-label="Overlay panel">
      <WebUiTypography variant="titleLarge" component="h2" color="currentColor">
        Over the whole screen
      </WebUiTypography>
      <Typography variant="paragraph" color="inherit" mt={1} mb={2}>
        What is in it begins anew each time.
      </Typography>
      <Input aria-label="Begins anew" isFullWidth />
      <Button onClick={close}>Close</Button>
    </OverlayPanel>
  ),
  // The overlay panel above hands `close` only to its own button. From here on the dialog itself
  // gets it too, to ask for closing by its own means.
  Dialog: ({ isOpen, close }) => (
    <Dialog isOpen={isOpen} onClose={close} size="xs" aria-label="Dialog">
      <Sample close={close} />
    </Dialog>
  ),
  'From below': ({ isOpen, close }) => (
    <Dialog isOpen={isOpen} onClose={close} position="bottom" blurBackdrop aria-label="From below">
      <Sample close={close} />
    </Dialog>
  ),
  'From the side': ({ isOpen, close }) => (
    <Dialog
      isOpen={isOpen}
      onClose={close}
      size="xs"
      variants={slideTransitions.slideFromRight}
      transition={slideTransitions.transition.x}
      aria-label="From the side"
    >
      <Sample close={close} />
    </Dialog>
  ),
  'Small dialog': ({ isOpen, close }) => (
    <SmallDialog isOpen={isOpen} onClose={close} aria-label="Small dialog">
      <Typography variant="paragraph">Do you want to download this lesson?</Typography>
      <DialogActionButton variant="transparent" onClick={close}>
        Download
      </DialogActionButton>
      <DialogActionButton variant="transparent" onClick={close}>
        Cancel
      </DialogActionButton>
    </SmallDialog>
  ),
  'Action dialog': ({ isOpen, close }) => (
    <ActionDialog
      isOpen={isOpen}
      onClose={close}
      headerIcon={TrashIcon}
      aria-label="Action dialog"
      bodyContents={
        <>
          <Typography variant="title3" as="h2" mt={2} mb={1}>
            Delete the group?
          </Typography>
          <Typography variant="paragraph" mb={2}>
            Type its first letters.
          </Typography>
          <ConfirmationInput aria-label="First letters" hasMargin={false} />
        </>
      }
      footer={
        <FooterContainer>
          <FooterButton onClick={close}>Keep it</FooterButton>
          <FooterButton variant="primary" onClick={close}>
            Delete
          </FooterButton>
        </FooterContainer>
      }
    />
  ),
  'Floating at the top': ({ isOpen, close }) => (
    <DialogContent
      isOpen={isOpen}
      onClose={close}
      withOverlay
      position="top"
      size="xs"
      aria-label="Floating at the top"
    >
      <Typography variant="paragraph">A sheet on a phone, a panel on a wide window.</Typography>
    </DialogContent>
  ),
  'Responsive dialog': ({ isOpen, close }) => (
    <ResponsiveDialog isOpen={isOpen} handleClose={close} useBackdrop aria-label="Responsive dialog">
      <Sample close={close} />
    </ResponsiveDialog>
  ),
};

/** The badge counts how often the dialog asked to be closed. */
function DialogButton({ name, of: Shown }: { name: string; of: ComponentType<Shown> }) {
  const [isOpen, setIsOpen] = useState(false);
  // Kept beside the open state, not in the sample, so that it outlasts whatever a dialog does with
  // its content.
  const [closings, setClosings] = useState(0);
  const close = () => {
    // Harmless when already closed, but the count below still rises, so a dialog that asks twice
    // for one closing shows 2.
    setIsOpen(false);
    // The updater form counts two calls before the next render as two; `closings + 1` would count
    // them as one.
    setClosings((count) => count + 1);
  };
  // The sample is rendered while closed as well, with `isOpen` false. Leaving it out instead would
  // remove the dialog at once and give it no chance to act on the change.
  return (
    <>
      <Badge value={closings} showOnEmpty={false} testId={name}>
        <Button onClick={() => setIsOpen(true)}>{name}</Button>
      </Badge>
      <Shown isOpen={isOpen} close={close} />
    </>
  );
}

/**
 * Stands apart from the table because a label has nothing to close: its button switches it on and
 * off, and `aria-pressed` tells which.
 */
function Saving() {
  const [isSaving, setIsSaving] = useState(false);
  return (
    <>
      <Button aria-pressed={isSaving} onClick={() => setIsSaving(!isSaving)}>
        Saving label
      </Button>
      <SavingLabel visible={isSaving}>Saving …</SavingLabel>
    </>
  );
}

export const Dialogs = () => (
  <Box flex flexWrap="wrap" gap={1}>
    {Object.entries(dialogs).map(([name, dialog]) => (
      <DialogButton key={name} name={name} of={dialog} />
    ))}
    <Saving />
  </Box>
);

/*
 * Lists the linked accounts in a native list, with the signed-in one chosen. Picking another hands
 * its user id to the parent, which does the switching.
 */
import { useTexts } from '@/core/texts/useTexts';
import type { LinkedAccount } from '../user/state';
import { NativeSelect } from './NativeSelect';

type SwitchAccountPickerProps = {
  accounts: LinkedAccount[];
  /** The name of who is signed in. */
  selectedUser: string;
  onSwitchAccount: (userId: string) => void;
};

export function SwitchAccountPicker({ accounts, selectedUser, onSwitchAccount }: SwitchAccountPickerProps) {
  const { t } = useTexts();
  // The signed-in account has its own option, whose value is a name while the others carry ids.
  // Picking it again fires no change event, so the name is not passed on as an id.
  const others = accounts.filter(({ userName }) => userName !== selectedUser);
  return (
    <NativeSelect
      value={selectedUser}
      onChange={onSwitchAccount}
      testId="switch-account-picker"
      aria-label={t('profile.switch-account')}
    >
      <option value={selectedUser}>{selectedUser} (Current User)</option>
      {others.map(({ userId, userName, applicationName }) => (
        <option key={userId} value={userId}>
          {userName} ({applicationName})
        </option>
      ))}
    </NativeSelect>
  );
}

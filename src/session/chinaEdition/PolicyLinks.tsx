import { inlineLink } from '../forms/forms.css';
import type { PolicyType } from './chinaPolicyTexts';

/** Names both policies, to be read where they are named. */
export const PolicyLinks = ({ onOpen }: { onOpen: (policy: PolicyType) => void }) => (
  <>
    <button type="button" className={inlineLink} onClick={() => onOpen('user-agreement')}>
      用户协议
    </button>
    和
    <button type="button" className={inlineLink} onClick={() => onOpen('privacy-policy')}>
      隐私政策
    </button>
    。
  </>
);

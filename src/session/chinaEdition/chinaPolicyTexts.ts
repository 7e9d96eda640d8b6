import privacyPolicy from './privacy-policy.html?raw';
import userAgreement from './user-agreement.html?raw';

/** The same in every interface language. Each deployment has its own legal wording: it replaces the two documents. */
export const chinaPolicyTexts = {
  prompts: {
    primary: [
      '欢迎使用Kestova!',
      '注册使用Kestova需要您同意用户协议和隐私政策，否则我们无法为您提供服务。请您仔细阅读下方政策中的条款后再点击“同意”前往下一步。',
      '如果您选择“不同意”，您将无法使用Kestova。',
    ].join('\n\n'),
    secondary: '如果您不同意本用户协议和隐私政策，很遗憾我们将无法继续为您提供服务。',
  },
  documents: { 'privacy-policy': privacyPolicy, 'user-agreement': userAgreement },
};

export type PolicyType = keyof typeof chinaPolicyTexts.documents;

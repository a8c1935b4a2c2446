/*
 * Tells the user that the login succeeded, with a title and an icon in the title's colour. It asks
 * `LoginPage` for neither a close nor a back button.
 */
import { Icon } from '@/components/icons/Icon';
import { useLocale } from '@/localization/LocaleContext';
import { loginTestIds } from '../testIds';
import { LoginPage } from './LoginPage';
import { LoginTitle } from './LoginTitle';
import { useLoginScreenStyles } from './useLoginScreenStyles';

export function LoginSuccessScreenView() {
  const { base, success } = useLoginScreenStyles();
  const { translate } = useLocale();
  return (
    <LoginPage>
      <LoginTitle style={base.title} testID={loginTestIds.SUCCESS}>
        {translate('Login-Success-Label')}
      </LoginTitle>
      <Icon name="success-large" color={base.title.color} style={success.icon} />
    </LoginPage>
  );
}

import { Text } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { useLocale } from '@/localization/localeContext';
import { loginTestIds } from '../testIds';
import { LoginPage } from './LoginPage';
import { useLoginScreenStyles } from './useLoginScreenStyles';

export function LoginSuccessScreenView() {
  const { base, success } = useLoginScreenStyles();
  const { translate } = useLocale();
  return (
    <LoginPage>
      <Text role="heading" style={base.title} testID={loginTestIds.SUCCESS}>
        {translate('Login-Success-Label')}
      </Text>
      <Icon name="success-large" color={base.title.color} style={success.icon} />
    </LoginPage>
  );
}

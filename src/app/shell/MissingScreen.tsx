import { NavigationBackButton } from '@/components/headers/HeaderButton';
import { useGoBack } from '@/components/headers/useGoBack';
import { useIsFirstRouteInParent, useNavigation } from '@/components/navigationAccessors';
import { ApolloEmptyScreen } from '@/components/screen/stateScreens';
import { useLocale } from '@/localization/localeContext';

/** Stands on every route that has no screen in this version of the app. */
export function MissingScreen() {
  const { translate } = useLocale();
  const navigation = useNavigation();
  const goBack = useGoBack();
  const isFirstOfTab = useIsFirstRouteInParent() && navigation.getParent()?.getState().type === 'tab';
  return (
    <ApolloEmptyScreen
      testID="missing-screen"
      illustrationKey="empty_state_looking"
      subtitle={translate('Generic-Web-Error-Body')}
      headerProps={{
        headerLeftHidden: isFirstOfTab,
        headerLeft: <NavigationBackButton onPress={goBack} />,
      }}
    />
  );
}

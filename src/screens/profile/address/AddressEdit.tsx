import { useField, useForm, useFormState } from 'react-final-form';
import { StyleSheet, Text, View } from 'react-native';
import { TextButton } from '@/components/buttons/TextButton';
import { UnderlinedTextFormInput } from '@/components/forms/formInputs';
import { useFieldChain } from '@/components/forms/useFieldChain';
import { useValidators } from '@/components/forms/useValidators';
import type { FieldGroupRules } from '@/components/profile/editing/cardFields';
import { READ_ONLY_OPACITY } from '@/components/textInputs/textInputStyles';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import type { AddressValues } from '../profileForm';
import { SectionBox } from '../sections/SectionBox';
import { profileTestIds } from '../testIds';
import { addressStyles, LocationPicker } from './LocationPicker';
import { type LocationOption, useCountries, useRegions } from './useLocations';

const TYPED = {
  region: {
    position: 0,
    label: 'Profile-Address-Region',
    maxLength: 50,
    testID: profileTestIds.REGION_INPUT,
  },
  city: { position: 1, label: 'Profile-Address-City', maxLength: 40, testID: profileTestIds.CITY_INPUT },
} as const;

interface TypedPlaceProps {
  name: keyof typeof TYPED;
  chain: ReturnType<typeof useFieldChain>;
  rules?: FieldGroupRules;
  onChange: (text: string) => void;
}

function TypedPlace({ name, chain, rules, onChange }: TypedPlaceProps) {
  const { translate } = useLocale();
  const { required } = useValidators();
  const styles = useThemedStyles(addressStyles);
  const { position, label, maxLength, testID } = TYPED[name];
  const editable = !rules?.readOnly;
  const { input, meta } = useField<string>(name, {
    validate: rules?.required && editable ? required : undefined,
  });
  return (
    <UnderlinedTextFormInput
      input={{ ...input, onChange }}
      meta={meta}
      ref={chain.inputs[position]}
      useLabel
      label={translate(label)}
      labelStyle={styles.label}
      backgroundColor={styles.background}
      opacity={READ_ONLY_OPACITY}
      textInput={{
        editable,
        autoCorrect: false,
        maxLength,
        submitBehavior: 'submit',
        onSubmitEditing: () => chain.moveTo(position + 1),
      }}
      testID={testID}
    />
  );
}

function LoadFailure({ onRetry }: { onRetry: () => void }) {
  const { translate } = useLocale();
  const styles = useThemedStyles(addressStyles);
  return (
    <View role="alert" style={layout.failure}>
      <Text style={[styles.caption, layout.failureText]}>{translate('Generic-ErrorAlert-Header')}</Text>
      <TextButton label={translate('Profile-ErrorMessage-RetryButton')} onPress={onRetry} />
    </View>
  );
}

/**
 * The section for the attendee's address. If the countries or regions fail to load, the rest of the form still works.
 */
export function AddressEdit({ rules }: { rules?: FieldGroupRules }) {
  const { translate } = useLocale();
  const form = useForm<AddressValues>();
  const { values } = useFormState<AddressValues>({ subscription: { values: true } });
  // Keeps the field registered while its input is unmounted. Otherwise the form would reset it to its initial value
  // when the input mounts again.
  useField('region', { subscription: {} });
  const countries = useCountries();
  const regions = useRegions(values?.countryCode);
  const retries = [countries, regions].flatMap((places) => (places.is === 'failed' ? [places.retry] : []));
  const readOnly = rules?.readOnly;
  const chain = useFieldChain(2);

  function changeRegion(region: string, regionCode = ''): void {
    form.batch(() => {
      form.change('region', region);
      form.change('regionCode', regionCode);
      form.change('regionName', regionCode ? '' : region);
    });
  }

  function changeCountry({ text, code }: LocationOption): void {
    form.batch(() => {
      form.change('country', text);
      form.change('countryCode', code);
      changeRegion('');
    });
  }

  return (
    <SectionBox
      title={translate('Profile-Address-Label')}
      description={translate('Profile-Address-Description')}
      readOnly={readOnly}
      testID="profile-address"
    >
      <View style={layout.fields}>
        {retries.length > 0 && !readOnly && (
          <LoadFailure
            onRetry={() => {
              for (const retry of retries) retry();
            }}
          />
        )}
        <LocationPicker
          level="country"
          places={countries}
          text={values?.country}
          code={values?.countryCode}
          readOnly={readOnly}
          onChoose={changeCountry}
        />
        {regions.is === 'ready' && regions.value.length === 0 ? (
          <TypedPlace name="region" chain={chain} rules={rules} onChange={(text) => changeRegion(text)} />
        ) : (
          <LocationPicker
            level="region"
            places={regions}
            text={values?.region}
            code={values?.regionCode}
            readOnly={readOnly}
            onChoose={({ text, code }) => changeRegion(text, code)}
          />
        )}
        <TypedPlace name="city" chain={chain} rules={rules} onChange={(text) => form.change('city', text)} />
      </View>
    </SectionBox>
  );
}

const layout = StyleSheet.create({
  fields: { gap: 24 },
  failure: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  failureText: { flex: 1 },
});

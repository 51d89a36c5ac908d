import { useEffect, useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { useMountEffect, useOnChange } from '@/hooks/core/lifecycle';
import { t } from '@/i18n/t';
import { convertCmToFtIn, convertFtInToCm, IN_UNIT } from '@/state/account/measurements';
import { useFormState } from '@/ui/Form/useForm';
import {
  HEIGHT_CM_MAX,
  HEIGHT_CM_MIN,
  HEIGHT_FT_MAX,
  HEIGHT_FT_MIN,
} from '@/utils/measurementRules';
import { HeightFieldView, type HeightLook } from './HeightFieldView';

/**
 * A height in feet and inches and in centimetres: the unit in use converts the other. While it is
 * out of range, the form's status has `isInvalid`.
 */
export function HeightField(props: HeightLook) {
  const { form } = props;
  const { values, touched, isValid, status } = useFormState(form, state => state);
  const { heightCm, heightFt, heightIn } = values;
  const isInchMode = values.heightUnit === IN_UNIT;

  const convert = () => {
    if (isInchMode) {
      form.setValues({ heightCm: convertFtInToCm(heightFt, heightIn) });
    } else {
      const [feet, inches] = convertCmToFtIn(heightCm);
      form.setValues({ heightFt: feet, heightIn: inches });
    }
  };
  useMountEffect(convert);
  useOnChange(`${heightFt} ${heightIn}`, () => isInchMode && convert());
  useOnChange(heightCm, () => !isInchMode && convert());

  const rangeError = getRangeError(heightCm);
  const isInvalid = !!rangeError;
  // Resetting a form clears its status.
  useEffect(() => {
    if (status.isInvalid !== isInvalid) {
      form.setStatus({ isInvalid });
    }
  }, [form, isInvalid, status.isInvalid]);

  const inchesRef = useRef<TextInputInstance>(null);
  useOnChange(heightFt, () => {
    const feet = Number(heightFt);
    if (feet >= HEIGHT_FT_MIN && feet < HEIGHT_FT_MAX) {
      inchesRef.current?.focus();
    }
  });

  const wasTried = isInchMode
    ? (touched.heightFt && touched.heightIn) || heightFt === '0'
    : touched.heightCm;
  return (
    <HeightFieldView
      {...props}
      inchesRef={inchesRef}
      rangeError={rangeError}
      isWrong={!isValid && !!wasTried}
    />
  );
}

function getRangeError(cm: string | undefined) {
  if (!cm) {
    return undefined;
  }
  if (Number(cm) > HEIGHT_CM_MAX) {
    return t('form.heightHigherThanLimit');
  }
  return Number(cm) < HEIGHT_CM_MIN ? t('form.heightLowerThanLimit') : undefined;
}

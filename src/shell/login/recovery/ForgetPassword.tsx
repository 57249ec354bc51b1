import { useState } from 'react';
import { LoginBackground } from '../LoginBackground';
import { EnterPhone } from './EnterPhone';
import { ResetPassword } from './ResetPassword';
import { TypeCaptcha } from './TypeCaptcha';

type Step = 'enterPhone' | 'typeCaptcha' | 'resetPassword';

/** Sets a new password with the help of an SMS code, in three steps that only move forward. */
export function ForgetPassword() {
  const [type, setType] = useState<Step>('enterPhone');
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  return (
    <LoginBackground>
      {type === 'enterPhone' && (
        <EnterPhone
          onSent={(sentTo) => {
            setPhone(sentTo);
            setType('typeCaptcha');
          }}
        />
      )}
      {type === 'typeCaptcha' && (
        <TypeCaptcha
          phone={phone}
          onTyped={(typed) => {
            setCode(typed);
            setType('resetPassword');
          }}
        />
      )}
      {type === 'resetPassword' && <ResetPassword phone={phone} code={code} />}
    </LoginBackground>
  );
}

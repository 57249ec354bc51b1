import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { playServices } from '../../../../jest/services';
import { press } from '../../../../jest/user';
import { ApiProvider } from '../../ApiProvider';
import { sha256 } from '../../sha256';
import { userApiPaths } from '../userApi';
import { ForgetPassword } from './ForgetPassword';

const Stack = createNativeStackNavigator();

/** The service takes each code once, as a second request would find out. */
const open = () => {
  let isUsed = false;
  const sent = playServices(({ path }) => {
    if (path !== userApiPaths.resetPassword) return { code: 200 };
    const reply = isUsed ? { code: 500, msg: '短信验证码错误或已过期' } : { code: 200 };
    isUsed = true;
    return reply;
  });
  render(
    <OverlayHost>
      <ApiProvider>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="ForgetPassword" component={ForgetPassword} />
          </Stack.Navigator>
        </NavigationContainer>
      </ApiProvider>
    </OverlayHost>,
  );
  return sent;
};

const doubleTap = async (text: string) => {
  const button = screen.getByText(text);
  fireEvent.press(button);
  await press(button);
};

test('double taps send one SMS and set one password', async () => {
  const sent = open();
  fireEvent.changeText(screen.getByPlaceholderText('请输入手机号'), '13800010002');
  await doubleTap('下一步');
  fireEvent.changeText(screen.getByLabelText('验证码'), '12345');
  await doubleTap('完成验证');
  fireEvent.changeText(screen.getByPlaceholderText('请输入新密码'), 'abc123!');
  fireEvent.changeText(screen.getByPlaceholderText('请再次输入新密码'), 'abc123!');
  await doubleTap('确认');
  expect(screen.getByText('重置密码成功')).toBeTruthy();
  expect(sent).toMatchObject([
    { path: userApiPaths.sendCode, query: { mobile: '13800010002' } },
    {
      path: userApiPaths.resetPassword,
      body: { mobile: '13800010002', securityCode: '12345', password: sha256('abc123!') },
    },
  ]);
});

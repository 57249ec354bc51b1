import { act, render, screen } from '@testing-library/react-native';
import { showModal } from '@/ui/components/modal/showModal';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { allowUploads } from '../../jest/services';
import { onLoginEnd } from './loginEnd';
import { resetLogin } from './resetLogin';
import { useAuth } from './stores/useAuth';
import { _useOssToken } from './stores/useOssToken';

test('a login ends whole, whatever fails on the way', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  render(<OverlayHost />);
  const { signIn, setCurrentRole, setUser } = useAuth.getState();
  signIn({ shUserId: 1 });
  setCurrentRole({ roleId: 1, roleCategory: '1' });
  allowUploads();
  await act(async () => void showModal({ content: '未保存的原因' }));
  const work = jest.fn(() => {
    throw new Error('no');
  });
  onLoginEnd(work);
  onLoginEnd(work);

  setUser({ nickName: '小李' });
  expect(work).not.toHaveBeenCalled();
  act(resetLogin);
  expect(work).toHaveBeenCalledTimes(2);
  expect(screen.queryByText('未保存的原因')).toBeNull();
  expect(_useOssToken.getState().data).toBeUndefined();
  expect(useAuth.getState().currentRole).toBeUndefined();
});

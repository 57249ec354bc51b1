import { render, screen } from '@testing-library/react-native';
import { ReportCard } from './ReportCard';

test.each([
  [85.555, '85.56'],
  ['85.5', '85.50'],
  ['90.00', '90'],
  [undefined, '0'],
])('a patrol with the score %j shows %s', (score, text) => {
  render(<ReportCard baseTaskId={1} reportType="patrol" score={score} diagnosticWeightScore="0.00" />);
  expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.getAllByText('检查得分')).toHaveLength(1);
});

import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from '../text/Text';
import { Accordion, AccordionContent, AccordionItem, AccordionTrigger } from './Accordion';

test('a press on a header opens or closes its section and tells the owner', () => {
  const onValueChange = jest.fn();
  render(
    <Accordion type="multiple" defaultValue={['a']} onValueChange={onValueChange}>
      {['a', 'b'].map((value) => (
        <AccordionItem key={value} value={value}>
          <AccordionTrigger>
            <Text>标题 {value}</Text>
          </AccordionTrigger>
          <AccordionContent>
            <Text>内容 {value}</Text>
          </AccordionContent>
        </AccordionItem>
      ))}
    </Accordion>,
  );
  expect(screen.getByText('内容 a')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('标题 b'));
  expect(screen.getByText('内容 b')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('标题 a'));
  expect(screen.queryByText('内容 a')).toBeNull();
  expect(onValueChange.mock.calls).toEqual([[['a', 'b']], [['b']]]);
});

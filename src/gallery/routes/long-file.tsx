/*
 * Shows a generated TypeScript text in the code document, at a size that the address chooses. Two
 * chips hold the rest of the state: one mounts or unmounts the document, the other turns wrapping
 * on and off.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { CodeDocument } from '#/features/message-content/components/code-document';
import { Chip } from '#/ui/blocks/controls';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { HStack } from '#/ui/primitives/box';

const LINE = 'const ferry = { line: 62, pier: 4, wind: "south-west" }; // On its way.\n';

/** A file of so many characters as its address says. */
export default function LongFilePage() {
  const { length = '20000' } = useLocalSearchParams<{ length?: string }>();
  const [isOpen, setIsOpen] = useState(false);
  const [wrap, setWrap] = useState(false);
  // At the default, 20000 / 72 rounds up to 278 repeats, which make 20016 characters, and the
  // slice cuts off the last 16. A length that is not a number gives an empty text.
  const text = LINE.repeat(Math.ceil(Number(length) / LINE.length)).slice(0, Number(length));
  return (
    <Screen
      scroll={false}
      header={
        <>
          <Header title="Long file" back />
          <HStack gap="s" px="gutter" py="xs">
            <Chip label={isOpen ? 'Leave' : 'Open'} onPress={() => setIsOpen(!isOpen)} />
            <Chip label="Wrap" tone={wrap ? 'on' : 'default'} onPress={() => setWrap(!wrap)} />
          </HStack>
        </>
      }
    >
      {isOpen && <CodeDocument text={text} language="ts" title="ferry.ts" wrap={wrap} />}
    </Screen>
  );
}

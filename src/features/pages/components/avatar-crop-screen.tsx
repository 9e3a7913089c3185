import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { nextFrame } from '#/base/next-frame';
import { useText } from '#/i18n/text-bundle';
import { goBack } from '#/shared/lib/go-back';
import type { AvatarCropRect } from '#/shared/pictures/avatar-crop';
import { currentAvatarCropRequest, finishAvatarCrop } from '#/shared/pictures/avatar-crop-request';
import { AvatarCropArea, type AvatarCropAreaProps } from '#/ui/avatars/avatar-crop-area';
import { Header, HeaderAction, Screen } from '#/ui/blocks/screen-frame';

/** Between the crop square and the edges of the screen, both sides together. */
const MARGIN = 32;

export type AvatarCropScreenProps = { title: string } & Pick<AvatarCropAreaProps, 'stopsAtEdge'>;

/** Lets the user choose the part of a picked photo: the page to which `pickAvatarPhoto` leads. */
export function AvatarCropScreen({ title, stopsAtEdge }: AvatarCropScreenProps) {
  const { t } = useText();
  const [request] = useState(currentAvatarCropRequest);
  const [box, setBox] = useState({ width: 0, height: 0 });
  const readCrop = useRef<() => AvatarCropRect>(null);
  const side = Math.floor(Math.min(box.width, box.height) - MARGIN);

  const isShown = useRef(false);
  useEffect(() => {
    // Nothing waits for a photo: this page was opened by its address, and the router has yet to see it.
    if (!request) return nextFrame(goBack);
    isShown.current = true;
    return () => {
      isShown.current = false;
      // React may take a page down only to put it up again.
      queueMicrotask(() => {
        if (!isShown.current) finishAvatarCrop(request, null);
      });
    };
  }, [request]);

  const choose = () => {
    const part = readCrop.current?.();
    if (!request || !part) return;
    finishAvatarCrop(request, part);
    goBack();
  };
  return (
    <Screen
      scroll={false}
      header={
        <Header
          title={title}
          back
          right={
            <HeaderAction
              label={t('mobile.shared.crop.choose')}
              disabled={!request || side <= 0}
              onPress={choose}
            />
          }
        />
      }
    >
      <View
        style={{ flex: 1, overflow: 'hidden' }}
        onLayout={({ nativeEvent }) => setBox(nativeEvent.layout)}
      >
        {request && side > 0 && (
          <AvatarCropArea
            // Where the screen has turned, the picture lies as at the start.
            key={side}
            source={request.source}
            side={side}
            cornerRadius={side * request.cornerRatio}
            centerX={box.width / 2}
            centerY={box.height / 2}
            extent={box.width + box.height}
            readCrop={readCrop}
            stopsAtEdge={stopsAtEdge}
            label={t('mobile.shared.crop.label')}
            hint={t('mobile.shared.crop.hint')}
          />
        )}
      </View>
    </Screen>
  );
}

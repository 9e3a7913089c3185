import { Image } from 'expo-image';
import { type ReactNode, useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, FeColorMatrix, Filter, Image as SvgImage } from 'react-native-svg';
import { DISCONNECTED_APPEARANCE } from './connection-appearance';

export type AgentPhotoProps = {
  agentId?: string;
  serverId?: string;
  /** Null means that there is no photo. */
  imageUrl?: string | null;
  disconnected?: boolean;
  size: number;
  children?: ReactNode;
};

/** The round photo of an agent; without one, or while it can't be loaded, the children. */
export function AgentPhoto({ imageUrl, disconnected = false, size, children }: AgentPhotoProps) {
  const [failed, setFailed] = useState<string>();
  if (!imageUrl || imageUrl === failed) return children;
  const square = { width: size, height: size };
  return (
    <View style={{ ...square, borderRadius: size / 2, overflow: 'hidden' }}>
      <Image
        // A view of its own for each address: a late failure of the last one must not hide this photo.
        key={imageUrl}
        source={imageUrl}
        contentFit="cover"
        onError={() => setFailed(imageUrl)}
        style={{ ...square, opacity: disconnected ? 0 : 1 }}
      />
      {disconnected && <FadedPhoto address={imageUrl} size={size} />}
    </View>
  );
}

function FadedPhoto({ address, size }: { address: string; size: number }) {
  const filter = `photo-offline-${useId()}`;
  return (
    <Svg
      width={size}
      height={size}
      pointerEvents="none"
      style={[StyleSheet.absoluteFill, { opacity: DISCONNECTED_APPEARANCE.opacity }]}
    >
      <Defs>
        <Filter id={filter}>
          <FeColorMatrix type="saturate" values={DISCONNECTED_APPEARANCE.saturation} />
        </Filter>
      </Defs>
      <SvgImage
        href={address}
        width={size}
        height={size}
        preserveAspectRatio="xMidYMid slice"
        filter={`url(#${filter})`}
      />
    </Svg>
  );
}

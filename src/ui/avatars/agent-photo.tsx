import { useQuery, useQueryClient } from '@tanstack/react-query';
import { Image } from 'expo-image';
import { type ReactNode, use, useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, FeColorMatrix, Filter, Image as SvgImage } from 'react-native-svg';
import { type AgentSource, AgentSourceContext, useAgentSource } from './agent-source';
import { DISCONNECTED_APPEARANCE } from './connection-appearance';

type PhotoProps = {
  disconnected?: boolean;
  size: number;
  /** Shown while there is no photo, or while it can't be loaded. */
  children?: ReactNode;
};

export type AgentPhotoProps = PhotoProps & {
  agentId?: string;
  serverId?: string;
  /** Takes the place of the agent's own photo; null means that there is none. */
  imageUrl?: string | null;
};

/** The round photo of an agent. */
export function AgentPhoto({ agentId, serverId, imageUrl, ...photo }: AgentPhotoProps) {
  const source = use(AgentSourceContext);
  const photoUrl = useAgentSource(
    (agents) => imageUrl === undefined && serverId && agentId && agents.photoUrl(serverId, agentId),
  );
  if (!source || !photoUrl || !serverId || !agentId) return <Photo {...photo} address={imageUrl} />;
  return <StoredPhoto {...photo} {...{ source, serverId, agentId, photoUrl }} />;
}

type StoredPhotoProps = PhotoProps & {
  source: AgentSource;
  serverId: string;
  agentId: string;
  photoUrl: string;
};

/** All avatars of the agent share one fetch. */
function StoredPhoto({ source, serverId, agentId, photoUrl, ...photo }: StoredPhotoProps) {
  const isOnline = useAgentSource((agents) => agents.isOnline(serverId));
  const queryClient = useQueryClient();
  const query = source.photoQuery(serverId, agentId, photoUrl);
  const { data } = useQuery({ ...query, enabled: isOnline, staleTime: Number.POSITIVE_INFINITY });
  const [renewedUrl, setRenewedUrl] = useState<string>();

  /** The phone may have removed the file that the address is of: the photo is fetched anew, once. */
  const renew = () => {
    if (renewedUrl === photoUrl) return;
    const { queryKey } = query;
    // Another avatar may have asked already.
    if (queryClient.getQueryData(queryKey) !== undefined) {
      queryClient.removeQueries({ queryKey, exact: true });
    }
    setRenewedUrl(photoUrl);
  };
  return <Photo key={renewedUrl} {...photo} address={data} onFailed={renew} />;
}

function Photo({
  address,
  disconnected = false,
  size,
  children,
  onFailed,
}: PhotoProps & { address: string | null | undefined; onFailed?: () => void }) {
  const [failed, setFailed] = useState<string>();
  if (!address || address === failed) return children;
  const square = { width: size, height: size };
  return (
    <View style={{ ...square, borderRadius: size / 2, overflow: 'hidden' }}>
      <Image
        // A view of its own for each address: a late failure of the last one must not hide this photo.
        key={address}
        source={address}
        contentFit="cover"
        onError={() => {
          setFailed(address);
          onFailed?.();
        }}
        style={{ ...square, opacity: disconnected ? 0 : 1 }}
      />
      {disconnected && <FadedPhoto address={address} size={size} />}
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

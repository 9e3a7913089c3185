/*
 * Opens the channel form with `create` set, which the channel-info route leaves out.
 */
import { ChannelFormScreen } from '#/features/channels/components/channel-form-screen';

export default function AddChannelRoute() {
  return <ChannelFormScreen create />;
}

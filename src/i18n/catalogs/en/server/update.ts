import { defineMessages } from '#/source-texts/translate';

/** The updates of Dovik on a server. */
export const messages = defineMessages('mobile.server.update', {
  'mobile.server.update.hostTitle': 'Dovik on {name}',
  'mobile.server.update.version': 'Version {version}',
  'mobile.server.update.loading': 'Loading updates…',
  'mobile.server.update.loadFailed': 'Could not load the updates. Try again.',
  'mobile.server.update.unavailable':
    'This server can’t be updated from here. Check that it is connected, or update Dovik on its computer.',
  'mobile.server.update.check': 'Check for updates',
  'mobile.server.update.start': 'Update',
  'mobile.server.update.actionFailed': 'The server could not do this. Try again.',
  'mobile.server.update.status.idle': 'Check whether there is a new version.',
  'mobile.server.update.status.checking': 'Checking for updates…',
  'mobile.server.update.status.upToDate': '{name} is up to date.',
  'mobile.server.update.status.available': 'Version {version} is available.',
  'mobile.server.update.status.downloading': 'Downloading version {version}: {progress}',
  'mobile.server.update.status.downloadingUnknown': 'Downloading version {version}…',
  'mobile.server.update.status.ready': 'Version {version} is ready to install.',
  'mobile.server.update.status.installing': '{name} is installing the update.',
  'mobile.server.update.status.checkFailed': '{name} could not check for updates. Try again.',
  'mobile.server.update.status.downloadFailed': '{name} could not download the update. Try again.',
  'mobile.server.update.status.installFailed':
    '{name} could not install the update. Install it on the server’s computer.',
  'mobile.server.update.releaseCheckFailed':
    '{name} could not find out whether there is a new version. Try again.',
  'mobile.server.update.releaseUnavailable': 'This server can’t check for updates.',
  'mobile.server.update.dialog.offerTitle': 'Update {name} to version {version}?',
  'mobile.server.update.dialog.offerDescription':
    '{name} is running version {current}. It will download the update and restart.',
  'mobile.server.update.dialog.offerReadyDescription':
    '{name} is running version {current}. The update has been downloaded and needs a restart.',
  'mobile.server.update.dialog.waitIdleDescription':
    'The server will restart when it is not in use.',
  'mobile.server.update.dialog.restartWhenIdle': 'When not in use',
  'mobile.server.update.dialog.updateNow': 'Update now',
  'mobile.server.update.scheduledTitle': '{name} will restart when it is not in use',
  'mobile.server.update.scheduledNowTitle': '{name} is restarting now',
  'mobile.server.update.automatic': '{name} installs this update automatically.',
  'mobile.server.update.requestedBy': '{member} asked for this update.',
  'mobile.server.update.waitingFor': 'Waiting for {reasons}.',
  // These end the sentence above.
  'mobile.server.update.reason.agentTurn': 'an agent to finish its turn',
  'mobile.server.update.reason.browserControl': 'someone to hand back a browser',
  'mobile.server.update.reason.browserView': 'someone to close a browser view',
  'mobile.server.update.reason.channelWork': 'a channel to finish its work',
  'mobile.server.update.reason.drainTask': 'a task to finish',
  'mobile.server.update.reason.fileTransfer': 'a file transfer to finish',
  'mobile.server.update.reason.initialization': 'the server to finish starting',
  'mobile.server.update.reason.providerProcess': 'a provider to finish its work',
  'mobile.server.update.reason.queuedDelivery': 'a message to be delivered',
  'mobile.server.update.reason.remoteDesktop': 'someone to close the remote desktop',
  'mobile.server.update.reason.routineRun': 'a routine to finish',
  'mobile.server.update.reason.updateOperation': 'another update step to finish',
  'mobile.server.update.reason.other': 'other work to finish',
  'mobile.server.update.restartNow': 'Restart now',
  'mobile.server.update.restarting': 'Restarting…',
  'mobile.server.update.cancel': 'Cancel update',
  'mobile.server.update.autoDownloadTitle': 'Download updates automatically',
  'mobile.server.update.autoDownloadDescription':
    '{name} downloads new versions as soon as they are available.',
  'mobile.server.update.autoInstallTitle': 'Install updates automatically',
  'mobile.server.update.autoInstallDescription':
    '{name} installs downloaded updates when it is not in use.',
  'mobile.server.update.disabledTitle': 'Updates from other devices are off',
  'mobile.server.update.disabledDescription':
    'Update {name} on its computer, or allow updates from other devices there.',
  'mobile.server.update.managedTitle': 'Updates are managed',
  'mobile.server.update.managedDescription':
    'The organisation that manages {name} decides when it is updated.',
  'mobile.server.update.unsupportedTitle': '{name} can’t update itself',
  'mobile.server.update.unsupportedDescription':
    'Install the new version of Dovik on the computer of {name}.',
  'mobile.server.update.externalTitle': 'This server is updated in another way',
  'mobile.server.update.path.container': 'Dovik runs in a container. Update the container’s image.',
  'mobile.server.update.path.hostManager':
    'Update Dovik with the program that manages it on the server’s computer.',
  'mobile.server.update.path.hosted': 'This is a cloud server. Dovik updates it for you.',
  'mobile.server.update.path.manual':
    'Download the new version of Dovik and install it on the server’s computer.',
  'mobile.server.update.path.system':
    'Update Dovik with the system updates of the server’s computer.',
  'mobile.server.update.path.unavailable':
    'Ask the person who set up this server how it is updated.',
});

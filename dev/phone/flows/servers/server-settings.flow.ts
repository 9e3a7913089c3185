/*
 * Changes a server's logo and removes a server, giving up halfway before going through with it. A
 * step that is abandoned has to leave the page usable, and the registry tells whether the finished
 * ones took effect.
 */
import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { startSignedIn } from '../steps';

const PHOTO = 'dev/host/sample/files/harbour-calm.png';
const { boathouse, attic } = HOSTS;

flow('a server gets a logo from the photos, and keeps it until somebody is sure', async (given) => {
  const host = () => given.platform.registry.get(boathouse.hostId);
  const phone = await startSignedIn(given);
  await phone.press('Me');
  await phone.press(/^Servers/);
  await phone.press(`Settings of ${boathouse.name}`);
  // Without a path nothing is picked, and "Add logo" has to be there for another try.
  phone.pick();
  await phone.press('Add logo');
  phone.pick(PHOTO);
  await phone.press('Add logo');
  await phone.see('Crop logo');
  await phone.press('Back');
  await phone.seeNo('Save');

  phone.pick(PHOTO);
  await phone.press('Add logo');
  await phone.press('Choose');
  await phone.press('Save');
  await phone.seeNo('Save');
  // The photo is a PNG, so a JPEG here shows that the cropped picture was encoded anew.
  await phone.until('The server has no logo', () => host()?.logo?.mimeType === 'image/jpeg');

  await phone.press('Edit server logo');
  await phone.press('Remove logo');
  // The removal is only a draft until it is saved, so leaving asks first and "Discard" drops it.
  await phone.seeGuard();
  await phone.back();
  await phone.press('Discard');
  await phone.see(`Settings of ${boathouse.name}`);
});

flow('a server is left and removed after a question', async (given) => {
  const phone = await startSignedIn(given);
  await phone.link(`/server-settings?serverId=${attic.hostId}`);
  await phone.press('Remove server');
  await phone.press('Cancel');
  await phone.press('Remove server');
  // The first press brings the question back after the cancel, the second answers it.
  await phone.press('Remove server');
  await phone.until('The server is there', () => !given.platform.registry.get(attic.hostId));
});

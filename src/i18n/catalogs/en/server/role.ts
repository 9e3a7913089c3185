/*
 * Names of the three server roles, each in lower case and capitalised.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * To rename a role, change both of its forms.
 */
export const messages = defineMessages('mobile.server.role', {
  // For use inside other texts.
  'mobile.server.role.owner': 'owner',
  'mobile.server.role.admin': 'admin',
  'mobile.server.role.member': 'member',
  'mobile.server.role.ownerLabel': 'Owner',
  'mobile.server.role.adminLabel': 'Admin',
  'mobile.server.role.memberLabel': 'Member',
});

/*
 * Defines the English texts for an import that is refused because of the chosen file or its size.
 */
import { defineMessages } from '../translate';

/**
 * Both size texts have the 100 MB limit written out, so a changed limit has to be updated in two
 * places here. They differ in what is imported, a ZIP file or an export, but give the same way
 * out: run the import on the machine itself instead of remotely. The chooseZip text covers a wrong
 * file type and an empty file at once.
 */
export const messages = defineMessages('error.import', {
  'error.import.chooseZip': 'Choose a ZIP file that is not empty.',
  'error.import.remoteZipTooLarge':
    'This ZIP file is larger than 100 MB. Import it on the computer where the agents run.',
  'error.import.transferRemoteTooLarge':
    'This export is larger than 100 MB. Import it on the computer that runs the server.',
});

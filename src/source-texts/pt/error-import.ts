/*
 * Portuguese texts for imports that are refused because the ZIP is empty or the file is too large
 * for a remote import.
 */
import type { Catalog } from '../catalog';

/**
 * The 100 MB limit is part of both size texts, so both need editing if it changes. Each points to
 * a local import instead.
 */
export const messages: Catalog = {
  'error.import.chooseZip': 'Escolha um arquivo ZIP que não esteja vazio.',
  'error.import.remoteZipTooLarge':
    'Este arquivo ZIP tem mais de 100 MB. Importe-o no computador onde os agentes trabalham.',
  'error.import.transferRemoteTooLarge':
    'Esta exportação tem mais de 100 MB. Importe-a no computador onde fica o servidor.',
};

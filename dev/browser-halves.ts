import { existsSync } from 'node:fs';
import { registerHooks } from 'node:module';
import { fileURLToPath } from 'node:url';

// Lets Node run the app's own code: what it needs of a phone, its browser half brings.
registerHooks({
  resolve(specifier, context, nextResolve) {
    const name = specifier === 'react-native' ? 'react-native-web' : specifier;
    const resolved = nextResolve(name, context);
    const url = resolved.url.replace(/(?<!\.web)(\.tsx?)$/, '.web$1');
    return url !== resolved.url && existsSync(fileURLToPath(url)) ? { ...resolved, url } : resolved;
  },
});

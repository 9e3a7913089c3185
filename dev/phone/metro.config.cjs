const { relative, sep } = require('node:path');
const config = require('../../metro.config.cjs');

/** These run part of their code on threads that only a phone has; their web halves need none. */
const TWO_THREADED = /node_modules\/(react-native-worklets|react-native-reanimated)\//;
const THREADS = require.resolve('./worklet-threads.js');

const root = `${config.projectRoot}${sep}`;
const { resolveRequest } = config.resolver;

module.exports = {
  ...config,
  resolver: {
    ...config.resolver,
    resolveRequest(context, name, platform) {
      const resolve = resolveRequest ?? context.resolveRequest;
      const origin = context.originModulePath;
      if (origin === THREADS || (name.startsWith('.') && TWO_THREADED.test(origin))) {
        const found = resolve(
          { ...context, preferNativePlatform: false, resolveRequest: context.resolveRequest },
          name,
          'web',
        );
        const isThreads = found.filePath?.endsWith('/react-native-worklets/src/threads.ts');
        return isThreads && origin !== THREADS ? { ...found, filePath: THREADS } : found;
      }
      return resolve(context, name, platform);
    },
  },
  serializer: {
    ...config.serializer,
    /** The app's own modules go by their path, so that the phone can hand out each of them. */
    createModuleIdFactory() {
      const ids = new Map();
      return (path) => {
        const name = path.startsWith(root) ? relative(root, path) : path;
        if (/^src\/.*\.tsx?$/.test(name)) return name;
        if (!ids.has(path)) ids.set(path, ids.size);
        return ids.get(path);
      };
    },
  },
};

import { startPlatform } from './platform';

const platform = await startPlatform({ accountPort: Number(process.env.ACCOUNT_PORT ?? 0) });
console.log(`Account service: ${platform.accountOrigin}`);

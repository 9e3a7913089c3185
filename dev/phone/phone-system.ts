/**
 * The system being played; it keys tables and decides between behaviours.
 */
export type PhoneSystem = 'android' | 'ios';

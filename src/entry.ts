// What every module takes for granted comes before the first of them loads.
import '#/platform/standard-url';
import '#/platform/standard-crypto';
// In a browser, these come while everything else loads.
import '#/ui/fonts';
import './opening-address';
// Any id can be part of an address.
import '#/platform/router-addresses';
// In a browser, steps within a screen are taken back before the router hears of them.
import '#/platform/back-button';
import '#/platform/router-history';
import 'expo-router/entry';

// What every module takes for granted comes before the first of them loads.
import './platform/standard-url';
import './platform/standard-crypto';
import './opening-address';
import 'expo-router/entry';

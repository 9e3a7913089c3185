// Phones have no history beside the router's own screens.
export {};

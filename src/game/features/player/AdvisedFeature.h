#pragma once

// The features to which the server's advice on the battle force and the guide's hints lead. Both use the same numbers.
struct AdvisedFeature {
    // Opens the feature, or closes it when it is open. Returns the feature's window (PanelIds), or 0 where no window
    // tells whether the feature is open now.
    static int toggle(int number);
};

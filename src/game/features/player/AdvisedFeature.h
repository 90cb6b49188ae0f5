#pragma once

// What the server's advice and the guide's hints lead to, by the numbers that both use for the same features.
struct AdvisedFeature {
    // Opens the feature, or closes it when it is open. Returns the window (PanelIds) that tells which of both it was,
    // or 0.
    static int toggle(int number);
};

#pragma once
#include "demo/server/DemoFeature.h"

#include <array>

// The training of generals. A try rolls new values for what training has given so far, and the player keeps them or
// not.
class TrainingFeature : public DemoFeature {
public:
    explicit TrainingFeature(DemoPlayer& owner);

    // What training adds to a general's strength, courage and wisdom. Generals are named as in GeneralsFeature.
    using Values = std::array<int, 3>;
    Values trained(int general) const;

private:
    void CG_TRAIN_PANEL(ByteReader& body);
    void CG_TRAIN(ByteReader& body);
    void CG_TRAIN_SAVE(ByteReader& body);

    int readGeneral(ByteReader& body) const;
    int& value(int general, size_t which) const;
    void sendPanel(int general);

    int rolledFor_ = 0; // the general of the last try
    Values rolled_{};   // what the last try would give him
};

#pragma once
#include "runtime/display/Bitmap.h"

#include <cstdint>
#include <string>
#include <vector>

// A number made of pictures of digits, as long as it needs to be. All of it is one picture: it can be moved, scaled and
// faded like any other.
//
//   const Ref<DigitNumber> damage = make<DigitNumber>("battle_nega_", DigitNumber::every(30));
//   damage->setNumber(1250, "battle_nega_nega");   // "-1250", of battle_nega_nega, battle_nega_1, battle_nega_2 ...
class DigitNumber : public Bitmap {
public:
    // Where a digit stands behind the one before it.
    struct Spacing {
        double step = 0; // from left edge to left edge; 0: as far as the picture before it is wide ...
        double gap = 0;  // ... and so much more; below 0 they overlap
    };
    static Spacing every(double step) { return {step, 0}; }
    static Spacing apart(double gap) { return {0, gap}; }

    // The pictures of a family are named alike, with the digit at the end.
    explicit DigitNumber(const std::string& family, Spacing spacing = apart(0)) : family_(family), spacing_(spacing) {}

    // The digits of the number without its sign. The picture of a sign, or whatever else shall come first, has its
    // whole name.
    void setNumber(int64_t number, const std::string& sign = "");
    // Any pictures in a row, by their whole names; one that no pack has is left out. None: nothing shows.
    void setPictures(const std::vector<std::string>& names);
    const std::vector<std::string>& pictures() const { return names_; }

private:
    const std::string family_;
    const Spacing spacing_;
    std::vector<std::string> names_;
};

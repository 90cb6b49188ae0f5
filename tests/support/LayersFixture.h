#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StageLayers.h"
#include "tests/support/StageFixture.h"

class TextField;

// Covers the window, and counts the taps that get as far as here.
struct TappedGround : Sprite, IClickable {
    TappedGround() { drawing().fill(0).rect(StageLayers::window()); }
    void onClick() override { ++taps; }
    int taps = 0;
};

// A stage with the client's layers, where touches and keys reach the widgets as they do in the game.
//
//   AlertDialog::askshow("Buy it?", ...);
//   EXPECT_TRUE(reads("Buy it?"));
//   tapOn("Yes");
class LayersFixture : public StageFixture {
protected:
    explicit LayersFixture(int width = 960, int height = 640);
    ~LayersFixture() override;

    // What can be read on the stage, and a tap on it.
    bool reads(const std::string& text) const { return find(text); }
    void tapOn(const std::string& text);
    TextField* find(const std::string& text) const; // the whole text of a visible field; the top-most one

    Ref<TappedGround> addGround(); // below all windows and dialogs

    const Ref<StageLayers> layers;
};

#pragma once
#include "core/ui/core/StageLayers.h"
#include "tests/support/StageFixture.h"

class TextField;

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

    const Ref<StageLayers> layers;
};

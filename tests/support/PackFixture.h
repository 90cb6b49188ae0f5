#pragma once
#include "core/res/ResourceStore.h"
#include "tests/runtime/files/FreshFolders.h"
#include "tests/support/LayersFixture.h"

// Widgets and windows as players have them, with the texts, styles and pictures of the resource pack, so that a test
// invents none. What other tests count on is back at its end.
//
//   class MailTest : public PackFixture {};
//
//   TEST_F(MailTest, ...) {
//       views().mail().show();
//       tapOn("Write");
//       type("Dear Ann");
class PackFixture : public LayersFixture {
protected:
    explicit PackFixture(int width = 960, int height = 640);
    ~PackFixture() override;

    void type(const std::string& text) { stage->type(text); } // into the field that was tapped last

private:
    const FreshFolders folders_; // the package among them
};

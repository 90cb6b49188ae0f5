#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/txt/BaseTextField.h"
#include "runtime/display/Sprite.h"
#include "runtime/time/Timer.h"

#include <string>

// Covers the window while a list of files loads: a picture, a bar with its numbers, a line about what comes, and what
// could not be loaded.
class LoadingScreen : public Sprite, public IMouseBlocker {
public:
    LoadingScreen();

    void show(Sprite& stage);              // for the start and the game. A longer wait shows the cover image
    void showBattleLoading(Sprite& stage); // for battles and stories, without the cover image
    void hide();
    void giveWay(); // puts the loading screen behind all questions

    void setTipText(const std::string& text);
    void setBarLabel(const std::string& text); // the word before the numbers
    void progressHandler(const std::string& fileName, int loaded, int total, int percent); // never goes back
    void errorHandler(LoadItem& item);

private:
    void initCoverImage();
    void showCoverImage(const Ref<Picture>& image);
    void dropCoverImage(); // lets go of the image, which is large and seldom seen
    void cover(Sprite& stage);
    void drawBackdrop();
    void setBarWidth(int width);
    void placeBattleBackground();

    const Ref<LoadImage> battleBg_ = make<LoadImage>();
    const Ref<Bitmap> cover_ = make<Bitmap>();
    // In a shorter wait, the cover image would only flash up, and make the wait longer.
    Timer coverTime_{1000, 1, {this, &LoadingScreen::initCoverImage}};
    bool wantsCover_ = false;
    const Ref<Bitmap> barBg_;
    const Ref<Bitmap> bar_;
    const Ref<BaseTextField> progress_ = make<BaseTextField>();
    const Ref<BaseTextField> tip_ = make<BaseTextField>();
    const Ref<BaseTextField> error_ = make<BaseTextField>();
    std::string barLabel_ = "Loading";
    int barWidth_ = 1;
};

#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/txt/BaseTextField.h"
#include "runtime/display/Sprite.h"

#include <string>

// Covers the window while a list of files loads: a picture, a bar with its numbers, a line about what comes, and what
// could not be loaded.
class LoadingScreen : public Sprite, public IMouseBlocker {
public:
    LoadingScreen();

    void initCoverImage();
    void show(Sprite& stage);              // with the cover image, for the start and the game
    void showBattleLoading(Sprite& stage); // for battles and stories, without it
    void hide();
    void giveWay(); // to a question: it stands behind it from now on

    void setTipText(const std::string& text);
    void setBarLabel(const std::string& text);                                             // before the numbers
    void progressHandler(const std::string& fileName, int loaded, int total, int percent); // never goes back
    void errorHandler(LoadItem& item);

private:
    void cover(Sprite& stage);
    void drawBackdrop();
    void setBarWidth(int width);
    void placeBattleBackground();

    const Ref<LoadImage> battleBg_ = make<LoadImage>();
    const Ref<Bitmap> cover_ = make<Bitmap>();
    Ref<Picture> coverPicture_; // kept, since every player who enters the game sees it
    const Ref<Bitmap> barBg_;
    const Ref<Bitmap> bar_;
    const Ref<BaseTextField> progress_ = make<BaseTextField>();
    const Ref<BaseTextField> tip_ = make<BaseTextField>();
    const Ref<BaseTextField> error_ = make<BaseTextField>();
    std::string barLabel_ = "Loading";
    int barWidth_ = 1;
};

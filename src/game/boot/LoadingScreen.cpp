/*
 * Draws a black backdrop, pictures, a bar and three texts over the window while files load. show
 * and showBattleLoading put the screen on a stage, progressHandler and errorHandler feed it, and
 * hide resets it and takes it off. The cover image comes late, by way of coverTime_ and a request
 * that may be answered after the loading has ended, so wantsCover_ tells whether it is still
 * welcome.
 */
#include "game/boot/LoadingScreen.h"

#include "core/config/ResourcePaths.h"
#include "core/load/LoadItem.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/MirroredSides.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/StringUtil.h"
#include "game/boot/PackedPicture.h"

namespace {

constexpr char AND_MORE[] = " ..."; // in place of errors for which there is no room

double centred(double width) {
    return (StageLayers::WIN_WIDTH - width) / 2;
}

} // namespace

LoadingScreen::LoadingScreen()
    : barBg_(make<Bitmap>(packedPicture("bg"))), bar_(make<Bitmap>(packedPicture("loadingBar"))) {
    const Rect window = StageLayers::window();
    drawBackdrop();
    setClip(window);
    add(battleBg_);
    add(cover_);
    add(barBg_);
    add(bar_);
    add(progress_);
    add(tip_);
    add(error_);

    barBg_->setPosition(centred(barBg_->width()), window.height - 130);
    bar_->setPosition(centred(bar_->width()), barBg_->y() + 7);

    progress_->setDefaultFormat(BaseTextField::getTextFormat(20, 0xFFFFFF));
    progress_->setPosition(bar_->x() + 250, barBg_->y() + 3);
    progress_->setWidth(250);
    tip_->setDefaultFormat(BaseTextField::getTextFormat(20, 0xFFFF00));
    tip_->setPosition(bar_->x() + 250, barBg_->y() + 36);
    tip_->setAutoSize(TextField::AutoSize::LEFT);
    error_->setDefaultFormat(BaseTextField::getTextFormat(16, 0xFFFFFF));
    error_->setPosition(bar_->x() + 50, barBg_->y() + 42);
    error_->setWidth(600);
    error_->setMultiline(true);
    error_->setWordWrap(true);
    error_->setAutoSize(TextField::AutoSize::LEFT);
}

void LoadingScreen::drawBackdrop() {
    drawing().clear().fill(0x000000).rect(StageLayers::window());
}

void LoadingScreen::initCoverImage() {
    wantsCover_ = true;
    packedPicture(ResourceStore::COVER_OBRX ? "coverBg" : "discoverBg", {this, &LoadingScreen::showCoverImage});
}

void LoadingScreen::showCoverImage(const Ref<Picture>& image) {
    if (!wantsCover_)
        return; // the loading has ended meanwhile
    cover_->setPicture(image);
    ScreenAlign::alginScreenCenter(cover_);
    drawBackdrop();
    drawMirroredSides(*this, *cover_);
}

// Stopping the timer prevents a request not yet made, and wantsCover_ turns away a picture already
// asked for; both are needed. The new backdrop wipes out the mirrored sides.
void LoadingScreen::dropCoverImage() {
    coverTime_.stop();
    wantsCover_ = false;
    cover_->setPicture(nullptr);
    drawBackdrop();
}

void LoadingScreen::show(Sprite& stage) {
    setBarWidth(1);
    if (!cover_->picture())
        coverTime_.start();
    cover(stage);
}

void LoadingScreen::showBattleLoading(Sprite& stage) {
    battleBg_->load(ResourcePaths::getCharBody(ResourcePaths::BATTLE_LOADRES_BG, "png"),
                    {this, &LoadingScreen::placeBattleBackground});
    dropCoverImage();
    cover(stage);
}

void LoadingScreen::cover(Sprite& stage) {
    setPosition(-StageLayers::OFFSET_W, -StageLayers::OFFSET_H);
    stage.add(this);
}

// Stands the picture on the progress text, but not higher than 40: with the text at 500, a height
// of 400 gives 100, and 480 gives 40 instead of 20.
void LoadingScreen::placeBattleBackground() {
    battleBg_->setPosition(centred(battleBg_->width()), std::max(40.0, progress_->y() - battleBg_->height()));
}

void LoadingScreen::hide() {
    setBarWidth(1);
    progress_->setText("");
    error_->setText("");
    dropCoverImage();
    removeFromParent();
}

void LoadingScreen::giveWay() {
    if (!parent())
        return;
    setPosition(0, 0);
    StageLayers::prompt().addAt(this, 0);
}

void LoadingScreen::setTipText(const std::string& text) {
    tip_->setText(text);
    tip_->setX(centred(tip_->textWidth()));
}

void LoadingScreen::setBarLabel(const std::string& text) {
    barLabel_ = text;
}

// 50 percent make a width of 330; a later 40 percent would make 264 and is dropped, numbers
// included. An equal width passes, so the counts still advance. 0 percent is dropped too, being
// narrower than the starting width of 1.
void LoadingScreen::progressHandler(const std::string&, int loaded, int total, int percent) {
    const int width = int(6.6 * percent);
    if (!parent() || width < barWidth_)
        return;
    setBarWidth(width);
    progress_->setText(StringUtil::format("{0}:({1}/{2}) {3}%", {barLabel_, loaded, total, percent}));
}

// The height is known only once the new line is in, so `before` is kept to go back to. When the
// mark stands at the end, further errors are ignored until hide empties the text.
void LoadingScreen::errorHandler(LoadItem& item) {
    const std::string before = error_->text();
    if (before.ends_with(AND_MORE))
        return;
    error_->appendText("\nload error: " + item.loadUrl.substr(0, item.loadUrl.find('?')));
    if (error_->y() + error_->textHeight() > StageLayers::WIN_HEIGHT)
        error_->setText(before + AND_MORE);
}

void LoadingScreen::setBarWidth(int width) {
    barWidth_ = width;
    bar_->setWidth(width);
}

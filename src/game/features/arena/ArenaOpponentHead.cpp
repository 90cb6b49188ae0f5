/*
 * Draws one opponent as a framed picture with rank, name and level, and reports a tap by handing
 * his rank to the click callback. The constructor builds the layers once, and setData() then fills
 * or empties them. Tap and tip both look at the stored record first, so an empty place does
 * nothing.
 */
#include "game/features/arena/ArenaOpponentHead.h"

#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/StringUtil.h"

namespace {

constexpr int RANK_BAND = 25;
constexpr int MOST_LETTERS = 12;

} // namespace

ArenaOpponentHead::ArenaOpponentHead(int size) : size_(size), picture_(make<LoadImage>()) {
    // The layers take no pointer input themselves, which leaves taps and long presses to the head
    // as a whole.
    setChildrenTakePointer(false);
    add(make<SkinBitmap>("component_grid_bg" + std::to_string(size)));
    picture_->setStyleName("ArenaItem_head");
    add(picture_);
    const Ref<Shape> band = make<Shape>();
    // Added after the picture and before the border, so it darkens the picture's lower edge and
    // lies under the frame.
    band->drawing().fill(0, 0.7).rect({0, double(size - RANK_BAND), double(size), RANK_BAND});
    add(band);
    add(make<SkinBitmap>("component_grid_border" + std::to_string(size)));
    for (Ref<BaseTextField>* text : {&rank_, &name_, &level_})
        *text = addText(*this, "ArenaItem_rank");
}

void ArenaOpponentHead::setData(const std::optional<ArenaRankRecord>& opponent) {
    data_ = opponent;
    if (data_)
        picture_->load(ResourcePaths::getNpcBigHeadIcon(data_->head), {this, &ArenaOpponentHead::showPicture});
    else
        picture_->destroy();
    rank_->fitText(data_ ? std::to_string(data_->rank) : "");
    name_->fitText(data_ ? StringUtil::addDot(data_->name, MOST_LETTERS) : "");
    level_->fitText(data_ ? ResourceStore::getLang("herolist_level", {data_->level}) : "");
    // Needs the text fitted beforehand, because the width decides x: at size 88 a text 40 wide
    // starts at 24.
    const auto place = [this](BaseTextField& text, double y) { text.setPosition((size_ - text.width()) / 2, y); };
    place(*rank_, size_ - 5 - rank_->height());
    place(*name_, size_ - 2);
    place(*level_, size_ + name_->height() - 10);
}

void ArenaOpponentHead::showPicture() {
    // Done once the picture has loaded; at size 88 it becomes 83 by 78.
    picture_->setSize(size_ - 5, size_ - 10);
}

void ArenaOpponentHead::onClick() {
    if (data_)
        clickCallBack(data_->rank);
}

void ArenaOpponentHead::showLongPressTip() {
    if (data_)
        ToolTip::show(
            ResourceStore::getHtmlLang("challenge_rank_tip", {data_->rank, data_->copper, data_->rankPrestige}));
}

void ArenaOpponentHead::hideLongPressTip() {
    ToolTip::hide();
}

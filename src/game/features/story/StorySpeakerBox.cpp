/*
 * Fills the speaker's box for each talk step and places it at the left or right of the lower edge.
 * showInfo sets the texts and asks for the portrait, and onPortrait lays the box out again once
 * the picture's real width is known, with the side kept in dir_.
 */
#include "game/features/story/StorySpeakerBox.h"

#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/TypewriterText.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/story/StoryStepData.h"
#include "game/features/story/StoryStepTypes.h"

namespace {

constexpr int HEIGHT = 185;

} // namespace

StorySpeakerBox::StorySpeakerBox()
    : bg_(make<SkinBitmap>("story_npcBg")), boxWidth_(bg_->width()), portrait_(make<LoadImage>()),
      name_(make<TypewriterText>()), desc_(make<TypewriterText>()),
      next_(make<SkinBitmap>("story_arrow", "StorySpeaker_next")) {
    bg_->setHeight(HEIGHT);
    name_->setStyleName("StorySpeaker_name");
    desc_->setStyleName("StorySpeaker_Desc");
    add(bg_);
    add(portrait_);
    add(name_);
    add(desc_);
    add(next_);
}

void StorySpeakerBox::showInfo(const StoryStepData& step) {
    dir_ = step.dir;
    if (step.target)
        portrait_->load(ResourcePaths::getNpcBodyHeadIcon(step.target->body + "0"),
                        {this, &StorySpeakerBox::onPortrait});
    name_->fitText(step.target ? step.target->name : "");
    desc_->fitText(step.msg);
    layout();
    bob_.stop();
    // The arrow returns to its styled place before it bobs again. Otherwise each talk would start
    // where the last bob stopped, and the arrow would creep down.
    next_->setY(ResourceStore::getStyle("StorySpeaker_next").y);
    bob_ = Tween::to(next_, 0.3).y(next_->y() + 3).yoyo(-1);
}

// Most portraits have an empty margin, and each another one.
void StorySpeakerBox::onPortrait() {
    // Cutting the margin changes the height, so y is worked out afterwards: a styled height of 180
    // and a picture of 150 give 30, and the picture stands on the lower edge.
    portrait_->setPicture(DisplayUtil::clearTransparent(portrait_->picture()));
    portrait_->setY(ResourceStore::getStyle("StorySpeaker_icon").h - portrait_->height());
    layout();
}

void StorySpeakerBox::layout() {
    const bool isLeft = dir_ == StoryStepTypes::DIR_LEFT;
    setPosition(isLeft ? 0 : StageLayers::WIN_WIDTH - boxWidth_, StageLayers::WIN_HEIGHT - HEIGHT);
    // A scale of -1 draws the frame leftwards from its x, so x moves to boxWidth_ and the frame
    // covers the same area as before.
    bg_->setScaleX(isLeft ? 1 : -1);
    bg_->setX(isLeft ? 0 : boxWidth_);
    portrait_->setX(isLeft ? 0 : boxWidth_ - portrait_->width());
    name_->setX(isLeft ? 240 : 80);
    desc_->setX(isLeft ? 240 : 80);
    next_->setX(isLeft ? 462 : 280);
}

void StorySpeakerBox::onClick() {
    if (desc_->typingDone)
        return tapped();
    name_->finishTyping();
    desc_->finishTyping();
}

void StorySpeakerBox::clear() {
    portrait_->destroy();
    name_->clear();
    desc_->clear();
    bob_.stop();
    removeFromParent();
}

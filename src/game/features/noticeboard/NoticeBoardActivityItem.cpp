/*
 * Shows one reward as a framed row with a picture, a title, a time, a description and a status.
 * setData stores the record, fills the texts and then places them by their sizes; taps read the
 * stored record, so it has to be set first. The picture takes its own taps and shows the tip,
 * while the row itself claims.
 */
#include "game/features/noticeboard/NoticeBoardActivityItem.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

namespace {

constexpr int WIDTH = 691;
constexpr double MARGIN = 10;
constexpr double CORNER = 10;
constexpr double STATUS_GAP = 5;

} // namespace

class NoticeBoardActivityItem::ActivityIconBox : public Sprite, public IClickable {
public:
    ActivityIconBox() {
        add(make<SkinBitmap>("component_grid_bg128"));
        add(image);
        add(make<SkinBitmap>("component_grid_border128"));
    }

    // Made without a picture; showStatus sets one as soon as there is data.
    const Ref<SkinBitmap> image = make<SkinBitmap>("", "NoticeBoard_ActiveItem_Icon");
    Callback<void()> clickCallBack;

    void onClick() override { clickCallBack(); }
};

NoticeBoardActivityItem::NoticeBoardActivityItem() : icon_(make<ActivityIconBox>()) {
    drawing().fill(0, 0).line(2, QualityColors::GRAY).roundRect({0, 0, WIDTH, HEIGHT}, CORNER);
    content_->setPosition(MARGIN, MARGIN);
    add(content_);
    icon_->clickCallBack = {this, &NoticeBoardActivityItem::showTip};
    content_->add(icon_);
    title_ = addText(*content_, "NoticeBoard_ActiveItem_title");
    time_ = addText(*content_, "NoticeBoard_ActiveItem_time");
    desc_ = addText(*content_, "NoticeBoard_ActiveItem_desc");
    status_ = addText(*content_, "NoticeBoard_ActiveItem_getedRaward");
    // The texts stand in a column to the right of the picture. setData sets only the heights of
    // time and description, so their x from here stays.
    for (const Ref<BaseTextField>& text : {title_, time_, desc_, status_})
        text->setX(icon_->width() + MARGIN);
}

void NoticeBoardActivityItem::setData(const Ref<NoticeBoardActivityRecord>& reward) {
    data_ = reward;
    title_->fitText(reward->name.empty() ? ResourceStore::getLang("noticeboard_active_title") : reward->name);
    desc_->fitHtml(reward->detail.empty() ? ResourceStore::getHtmlLang("noticeboard_active_desc") : reward->detail);
    // Fills the status and the time before they are placed, since the description goes below the
    // time and needs its height.
    showStatus();
    // Follows the end of the title, so it has to be placed anew for every title.
    status_->setPosition(title_->x() + title_->width() + STATUS_GAP, title_->y());
    time_->setY(title_->y() + title_->height());
    desc_->setY(time_->y() + time_->height());
}

// The three cases are taken, ready to claim, and neither. Taken and ready exclude each other, as
// both compare the same status, so the order of the tests does not matter.
void NoticeBoardActivityItem::showStatus() {
    const bool isTaken = data_->status == NoticeBoardStates::GETED, canTake = data_->isClaimable();
    status_->singleLineHtml(isTaken ? ResourceStore::getHtmlLang("GetedAward")
                            : canTake
                                ? ResourceStore::getHtmlLang("clickGetAward")
                                : ResourceStore::getHtmlLang("unGetedAward", {ResourceStore::getLang("noGeted")}));
    // Only a reward that can be claimed gets the coloured picture; one that is taken looks as grey
    // as one not yet reached.
    icon_->image->setBg(canTake ? "noticeboard_defalutActive" : "noticeboard_grayGiftIcon");
    // Without a time from the server a general text stands here; otherwise the time is put into
    // one of two sentences, depending on whether the reward can be claimed.
    time_->singleLineHtml(data_->timeDesc.empty() ? ResourceStore::getHtmlLang("noticeboard_active_time")
                                                  : ResourceStore::getHtmlLang(canTake ? "noticeboard_active_time2"
                                                                                       : "noticeboard_active_time1",
                                                                               {data_->timeDesc}));
    // The last case sets the colour of the style again, because the row may still be green or grey
    // from its former data.
    time_->setTextColor(isTaken   ? QualityColors::GRAY
                        : canTake ? QualityColors::GREEN
                                  : ResourceStore::getStyle("NoticeBoard_ActiveItem_time").textColor());
}

void NoticeBoardActivityItem::onClick() {
    // Asks the record and not the words on show, so a status changed since the last setData
    // already counts.
    if (data_->isClaimable())
        claimCallBack(data_->type, data_->bonusId);
}

void NoticeBoardActivityItem::showTip() const {
    // The title goes in with its markup, so the tip begins with the same heading as the row.
    ToolTip::showPos(title_->markup() + data_->tipContent, icon_.get());
}

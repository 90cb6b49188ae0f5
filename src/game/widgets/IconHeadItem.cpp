/*
 * Stacks background, head, recommendation mark, badge and border into one cell, in that order from
 * back to front. The parts are made once in the constructor; the setters then change their skins,
 * picture or text. A head is fitted to the background after it has loaded, and the badge text is
 * centred anew whenever it is set.
 */
#include "game/widgets/IconHeadItem.h"

#include "core/config/ResourcePaths.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

namespace {

constexpr double SIZE = 88; // of a cell without any skin

} // namespace

IconHeadItem::IconHeadItem(const std::string& bg, const std::string& head, const std::string& border, bool withBadge,
                           bool withRecommendMark)
    : recommendMark(make<SkinBitmap>("tavern_recommend")), bg_(make<SkinBitmap>(bg)), head_(make<LoadImage>()),
      badgeBg_(make<SkinBitmap>()), badgeText_(make<BaseTextField>()), border_(make<SkinBitmap>(border)) {
    setChildrenTakePointer(false); // a finger may slip from the head to its badge
    add(bg_);
    add(head_);
    head_->setPosition(4, 4);
    if (withRecommendMark)
        add(recommendMark);
    recommendMark->setPosition(3, 3);
    recommendMark->setVisible(false);
    add(badge);
    // Without a badge the plate and its text exist but are not shown, so setting them does no harm
    // to the layout.
    if (withBadge) {
        badge->add(badgeBg_);
        badge->add(badgeText_);
    }
    badgeText_->setStyleName("headItem_btnTxt");
    TextFormat centred = badgeText_->defaultFormat();
    centred.align = TextAlign::CENTER;
    badgeText_->setDefaultFormat(centred);
    badgeText_->setX((bg_->width() - badgeText_->width()) / 2);
    add(border_);
    if (!head.empty())
        setHeadIcon(head);
}

void IconHeadItem::setBg(const std::string& skin) {
    bg_->setBg(skin);
}

void IconHeadItem::setBorder(const std::string& skin) {
    border_->setBg(skin);
}

void IconHeadItem::setHeadIcon(const std::string& head) {
    loadIcon(ResourcePaths::getNpcBigHeadIcon(head));
}

void IconHeadItem::loadIcon(const std::string& path, int priority) {
    head_->load(path, {this, &IconHeadItem::fitHead}, priority);
}

void IconHeadItem::fitHead() {
    // The head begins at 4, so in a background of 88 it is 84 wide and ends at the right edge.
    head_->setSize(bg_->width() - 4, bg_->height() - 4);
}

void IconHeadItem::setBadgeText(const std::string& html) {
    badgeText_->fitHtml(html);
    // The height comes from the background, else from the border, else from SIZE. In a height of
    // 88, a text 24 high stands 32 below the background's top.
    const SkinBitmap& frame = bg_->picture() ? *bg_ : *border_;
    const double height = frame.picture() ? frame.height() : SIZE;
    badgeText_->setY(bg_->y() + (height - badgeText_->height()) / 2);
}

void IconHeadItem::destroy() {
    setBg("");
    setBorder("");
    head_->destroy();
}

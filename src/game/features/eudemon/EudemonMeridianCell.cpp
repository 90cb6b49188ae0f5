/*
 * Draws one cell from its record, the eudemon's level and whether the meridian is awake. Each
 * setter ends in update(), which works out texts and visibility anew, so the setters may be called
 * in any order. A tap first asks clickCallBack, and only its consent turns the lock here.
 */
#include "game/features/eudemon/EudemonMeridianCell.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/StringUtil.h"

EudemonMeridianCell::EudemonMeridianCell(int place)
    : pos(place), line1_(make<BaseTextField>()), line2_(make<BaseTextField>()), inactive_(make<BaseTextField>()),
      lock_(make<SkinBitmap>("eudemon_lock")) {
    const auto ground = make<SkinBitmap>("eudemon_bg");
    // All later placing is measured against the ground picture.
    size_ = {ground->width(), ground->height()};
    add(ground);
    const auto center = [&](DisplayObject& part) {
        part.setPosition((ground->width() - part.width()) / 2, (ground->height() - part.height()) / 2);
        add(&part);
    };
    for (const Ref<BaseTextField>& line : {line1_, line2_, inactive_})
        line->setStyleName("XueMai_propertyTxt");
    add(line1_);
    add(line2_);
    inactive_->fitText(ResourceStore::getLang("EudemonLevelUpUI_unactivate"));
    center(*inactive_);
    // Scaled before it is placed, since its width sets the distance of 2 to the right edge.
    lock_->setScale(0.5); // in the corner, so that one still reads what is locked
    lock_->setPosition(ground->width() - lock_->width() - 2, 2);
    add(lock_);
    update();
}

void EudemonMeridianCell::setData(const std::optional<EudemonLevelRecord>& record, int eudemonLevel) {
    data_ = record;
    eudemonLevel_ = eudemonLevel;
    update();
}

void EudemonMeridianCell::setActive(bool active) {
    isActive_ = active;
    update();
}

void EudemonMeridianCell::update() {
    std::string first, second;
    if (isOpen()) {
        first = StringUtil::replace(ResourceStore::getLang("prop_" + std::to_string(data_->propId)), " ", "");
        // A plus sign is added only if the text has none: "20" becomes "+20", and "+20" stays.
        second = (data_->addText.find('+') == std::string::npos ? "+" : "") + data_->addText;
    } else if (data_) {
        first = ResourceStore::getLang("EudemonLevelUpUI_unOpenXunMai1", {data_->level});
        second = ResourceStore::getLang("EudemonLevelUpUI_unOpenXunMai2");
    }
    line1_->fitText(first, size_.x);
    line2_->fitText(second, size_.x);
    // Both lines are centred as one block: with a height of 60 and lines of 20 and 16, the first
    // starts at 12 and the second at 32.
    const double top = (size_.y - line1_->height() - line2_->height()) / 2;
    line1_->setPosition((size_.x - line1_->width()) / 2, top);
    line2_->setPosition((size_.x - line2_->width()) / 2, top + line1_->height());
    line1_->setVisible(isActive_);
    line2_->setVisible(isActive_);
    // Without a record the cell shows only its ground.
    inactive_->setVisible(!isActive_ && data_);
    lock_->setVisible(isLocked());
}

void EudemonMeridianCell::onClick() {
    // The callback comes last, as it may already send the wish to the server. isLocked() serves as
    // the wish: a locked cell asks to be free.
    if (!isActive_ || !isOpen() || !clickCallBack(pos, isLocked()))
        return;
    data_->freeFlag = !data_->freeFlag;
    update();
}

void EudemonMeridianCell::showLongPressTip() {
    // The tip takes its words from the two lines, so it says what the cell shows.
    if (data_ && isActive_)
        ToolTip::show((isOpen() ? "" : ResourceStore::getLang("eudemon")) + line1_->text() + " " + line2_->text());
}

void EudemonMeridianCell::hideLongPressTip() {
    ToolTip::hide();
}

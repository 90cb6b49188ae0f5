/*
 * Builds one numbered button for each page and reports taps on a page other than the current one.
 * Every update throws the old buttons away and lays out new ones with the origin, spacing and
 * alignment that setStyleName has stored, so the style has to be set before update.
 */
#include "core/ui/tab/PagingBar.h"

#include "core/res/LayoutKeys.h"
#include "core/res/ResourceStore.h"
#include "core/utils/DisplayUtil.h"

namespace {

constexpr double TOUCHED_HEIGHT = 44; // the numbers are small

} // namespace

void PagingBar::setStyleName(const std::string& name) {
    const StyleRecord style = ResourceStore::getStyle(name);
    x_ = style.x;
    setPosition(style.place());
    align_ = style.text(LayoutKeys::ALIGN);
    itemw_ = style.w ? style.w : 25;
}

void PagingBar::update(int pageCount, int currentPage) {
    curpage_ = currentPage;
    removeAll();
    btns_.clear();
    for (int page = 1; page <= pageCount; ++page) {
        const Ref<Button> button = make<Button>("", "deploy_bg22", "deploy_bg22");
        button->setText(std::to_string(page));
        button->id = uint32_t(page);
        button->clickCallBack = {this, &PagingBar::onPageButton};
        button->setX((page - 1) * itemw_);
        // The touch area is centred on the button and one step wide, so neighbouring areas meet
        // without overlapping. A button 15 wide with a step of 25 is touched from -5 to 20.
        DisplayUtil::drawHitByRect(button, {(button->width() - itemw_) / 2, (button->height() - TOUCHED_HEIGHT) / 2,
                                            double(itemw_), TOUCHED_HEIGHT});
        add(button);
        btns_.push_back(button);
    }
    // Counts from the stored x_, not from the present place, so repeated updates do not shift the
    // row: with x_ 200 and 3 pages 25 apart it begins at 125.
    if (align_ == "right")
        setX(x_ - pageCount * itemw_);
    setVisible(pageCount != 1);
}

void PagingBar::onPageButton(Button& button) {
    if (int(button.id) == curpage_)
        return;
    curpage_ = int(button.id);
    clickCallBack(curpage_, int(btns_.size()));
}

/*
 * Shows one group of the mall's categories as a title button above a box of leaves. A tap on a
 * leaf goes out with the id of its category. A tap on the title adds or removes the box, whose
 * parent is the only record of whether the group is open.
 */
#include "game/features/shop/MarketCategoryBranch.h"

#include "core/config/QualityColors.h"
#include "core/ui/core/Button.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"

namespace {

constexpr int WIDTH = 228;
constexpr int TITLE_HEIGHT = 51; // with the gap between two groups

} // namespace

// One category.
class MarketCategoryLeaf : public Sprite, public IClickable {
public:
    static constexpr int WIDTH = 225, HEIGHT = 37;

    explicit MarketCategoryLeaf(const std::string& name) : name_(make<BaseTextField>()) {
        // The tap belongs to the whole leaf and not to the text on it.
        setChildrenTakePointer(false);
        DisplayUtil::drawHitByRect(this, {0, 0, WIDTH, HEIGHT});
        name_->setDefaultFormat(BaseTextField::getTextFormat(18, QualityColors::GOLD));
        name_->singleLineHtml(name, WIDTH);
        name_->setPosition((WIDTH - name_->width()) / 2, (HEIGHT - name_->height()) / 2);
        add(name_);
    }
    void setChosen(bool chosen) { name_->setTextColor(chosen ? QualityColors::YELLOW2 : QualityColors::GOLD); }
    void onClick() override { clicked(); }

    Callback<void()> clicked;

private:
    const Ref<BaseTextField> name_;
};

MarketCategoryBranch::MarketCategoryBranch(const MarketMenuRecord& group) {
    const auto title = make<Button>("", "deploy_label", "deploy_label");
    title->image->setWidth(WIDTH);
    title->setHtmlText(group.menuName);
    title->clickCallBack = {this, &MarketCategoryBranch::toggle};
    add(title);
    for (const MarketMenuRecord& category : group.subMenus) { // the last name of an id counts
        Ref<MarketCategoryLeaf>& leaf = leaves_[category.menuId];
        leaf = make<MarketCategoryLeaf>(category.menuName);
        leaf->clicked = {this, [this, id = category.menuId] { selectCallBack(id); }};
    }
    leafBox_->setY(TITLE_HEIGHT);
    // The leaves are placed in a second pass, when repeated ids have been merged, so a replaced
    // leaf leaves no gap.
    for (const auto& [id, leaf] : leaves_) {
        // The leaves already in the box give the place: the third stands at 37 * 2 = 74.
        leaf->setY(MarketCategoryLeaf::HEIGHT * double(leafBox_->children().size()));
        leafBox_->add(leaf);
    }
    add(leafBox_);
}

void MarketCategoryBranch::setChosen(int menuId) {
    for (const auto& [id, leaf] : leaves_)
        leaf->setChosen(id == menuId);
}

double MarketCategoryBranch::openHeight() const {
    // With three categories the group takes 51 + 3 * 37 = 162 when open and 51 when closed.
    return TITLE_HEIGHT + (leafBox_->parent() ? MarketCategoryLeaf::HEIGHT * double(leaves_.size()) : 0);
}

void MarketCategoryBranch::toggle() {
    if (leafBox_->parent())
        remove(leafBox_);
    else
        add(leafBox_);
    // Comes after the change, because the tree reads openHeight() in answer.
    toggled();
}

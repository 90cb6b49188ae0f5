/*
 * Shows the player's VIP level and progress, and below them one of two contents: pages with the
 * privileges of single levels, or a list of the player's own. The constructor builds both, and the
 * callbacks of the tabs add one and take the other away. setVipInfo brings the player's data,
 * fills the texts and turns to the page that matters next. Pages are not kept as data but built
 * from the language texts by pageOf.
 */
#include "game/features/vip/VipPrivilegeWindow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/ProgressBar.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/PagedScrollBox.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/tab/TabBar.h"
#include "game/config/PanelIds.h"

namespace {

// Serves both as the view of the pages and as the area that pageOf fills for swiping, so the two
// stay equally large.
constexpr Rect PAGES = {0, 0, 949, 340};
constexpr int PAGES_Y = 235;
constexpr int ARROWS = -26; // where the arrows stand, from the edges of the pages
constexpr int COLUMN_GAP = 40;
// Depends on how the language texts are numbered: item 11 must follow a line break directly, or
// the text stays in one column.
constexpr const char* SECOND_COLUMN = "<br>11."; // the item with which it begins

std::string nameOf(int level) {
    return ResourceStore::getLang("rechargeUI_VIP" + std::to_string(level));
}

std::string privilegesOf(int level) {
    return ResourceStore::getHtmlLang("VIPPrivilege" + std::to_string(level));
}

} // namespace

// myList_ is built from mine_, so mine_ has to be declared before it in the class: members are
// initialised in the order of their declaration.
VipPrivilegeWindow::VipPrivilegeWindow()
    : level_(BaseTextField::styled("curVIPLevel")), bar_(make<ProgressBar>("VIPBar", true, 20, true)),
      condition_(BaseTextField::styled("updateCondation")), tabs_(make<TabBar>()),
      pages_(make<PagedScrollBox>(false, true)), heading_(BaseTextField::styled("point")),
      myHeading_(BaseTextField::styled("point")), myText_(BaseTextField::styled("VIPPrivilege")),
      myList_(make<ScrollList>("VIPPrivilegeSb", mine_, false, true, true)) {
    panelId = PanelIds::RECHARGE;
    addFrame(*this, "VIPText_bg");
    addFrame(*this, "VIPText_list", "component_bg_embed");
    add(make<SkinBitmap>("VIPText_vip", "VIPText_vip"));
    addText(*this, "curVIPLevelLabel", "rechargeUI_curVIPLabel");
    add(level_);
    add(bar_);
    add(condition_);

    pages_->setY(PAGES_Y);
    pages_->setViewRect(PAGES, true, ARROWS);
    pages_->pageChangeCallBack = {this, &VipPrivilegeWindow::showPrivilegePage};
    // Adds a page beside those already there, while showPrivilegePage clears them first.
    pages_->preShowCallBack = {this, [this](int level) { pages_->addItem(pageOf(level), true); }};
    mine_->add(myHeading_);
    myList_->add(myText_);

    tabs_->setStyleName("rechargeTabar");
    tabs_->addItem("newPrivilege", {this, &VipPrivilegeWindow::showNewPrivileges});
    tabs_->addItem("myPrivilege", {this, &VipPrivilegeWindow::showMyPrivileges});
    add(tabs_);
    tabs_->selectIndex(0);
}

void VipPrivilegeWindow::setVipInfo(int vipExp, int levelUpExp, int vipLevel) {
    // Must be set before showPrivilegePage is called below, which chooses its heading by it.
    myLevel_ = vipLevel;
    const bool isHighest = vipLevel >= MAXVIP_LEVEL;
    bar_->setData(vipExp, levelUpExp);
    // With 300 of 500 experience it names the missing 200 and the next level. At the highest level
    // there is no next one, so the text is hidden.
    condition_->fitHtml(ResourceStore::getHtmlLang("updateVIPCondation", {levelUpExp - vipExp, nameOf(vipLevel + 1)}));
    condition_->setVisible(!isHighest);
    level_->fitText(nameOf(vipLevel));
    myHeading_->fitHtml(ResourceStore::getHtmlLang("VIPPoint2"));
    myText_->fitHtml(privilegesOf(vipLevel));
    myList_->reset();

    // The player sees first what the next level would bring: at level 3 that is page 4. From the
    // highest level on it is the last page.
    const int page = isHighest ? MAXVIP_LEVEL : vipLevel + 1;
    pages_->setPages(page, MAXVIP_LEVEL);
    // Called in any case, so heading and page are made anew even if the page number is the same as
    // before.
    showPrivilegePage(page);
}

void VipPrivilegeWindow::showPrivilegePage(int level) {
    heading_->fitHtml(
        ResourceStore::getHtmlLang(myLevel_ >= MAXVIP_LEVEL ? "VIPFullLevel" : "VIPPoint1", {nameOf(level)}));
    // Also takes away pages that preShowCallBack has added, so that only the current one is left.
    pages_->container().removeAll();
    pages_->addItem(pageOf(level));
}

// The text is one list in one colour, which has to be closed and begun again between its columns.
Ref<Sprite> VipPrivilegeWindow::pageOf(int level) const {
    const std::string privileges = privilegesOf(level);
    const size_t cut = privileges.find(SECOND_COLUMN);
    const Ref<BaseTextField> left = BaseTextField::styled("VIPInfoText");
    left->setPosition(0, 0);
    // Without an item 11 `cut` is npos: substr then takes the whole text, and there is nothing to
    // close.
    left->fitHtml(privileges.substr(0, cut) + (cut == std::string::npos ? "" : "</font>"));

    const Ref<Sprite> columns = make<Sprite>();
    columns->setPosition(ResourceStore::getStyle("newPrivilegeSprite").place());
    columns->add(left);
    if (cut != std::string::npos) {
        const Ref<BaseTextField> right = BaseTextField::styled("VIPInfoText");
        // The first column has its text by now, so its width can be measured: at 420 the second
        // begins at 460.
        right->setPosition(left->textWidth() + COLUMN_GAP, 0);
        // Skips only the line break, so the column starts with its number, "11.". The colour is
        // written out here because the opening tag stayed in the first column; if the language
        // texts change theirs, this one has to follow.
        right->fitHtml("<font color='#c5ba9c'>" + privileges.substr(cut + std::string("<br>").size()));
        columns->add(right);
    }
    const Ref<Sprite> page = make<Sprite>();
    page->drawing().fill(0, 0).rect(PAGES); // lets the player swipe where nothing is written
    page->add(columns);
    return page;
}

void VipPrivilegeWindow::showNewPrivileges() {
    mine_->removeFromParent();
    add(pages_);
    // The heading is a child of the window and not of a page, so it has to come and go together
    // with the pages.
    add(heading_);
}

// Nothing is filled here: setVipInfo has already set the texts, whichever tab was open.
void VipPrivilegeWindow::showMyPrivileges() {
    pages_->removeFromParent();
    heading_->removeFromParent();
    add(mine_);
}

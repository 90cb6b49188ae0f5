/*
 * Lists the generals on offer and describes the chosen one. setHireList stores the offer and leads
 * to fill, which builds the heads for the selected tab and shows the first general through
 * showInfo. A tap comes back through onItem: the first one on a head shows its button, and a
 * further one calls hireCallBack if the player could pay when the button appeared. The texts in
 * LINES, the fields in lines_ and the values in showInfo share one order.
 */
#include "game/features/generals/TavernHireWindow.h"

#include "core/config/FontSizes.h"
#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/tab/TabBar.h"
#include "core/ui/txt/NarrowText.h"
#include "game/config/PanelIds.h"
#include "game/features/generals/PetTipText.h"
#include "game/features/generals/TavernHeroItem.h"
#include "game/features/tutor/TutorTargets.h"

namespace {

// The list grows sideways: a column is filled from top to bottom before the next one begins.
constexpr int ROWS = 2;
constexpr double COLUMN_WIDTH = 119, ROW_HEIGHT = 116;
constexpr double MARGIN = 14; // names are wider than heads
constexpr double TOP = 20;

// Each is a text and the style of its place.
constexpr const char* LINES[] = {"tavernUI_zheye",    "tavernUI_wuli",     "tavernUI_jueji",  "tavernUI_zhili",
                                 "tavernUI_juezhao1", "tavernUI_juezhao2", "tavernUI_zhaomu1"};
// The index of the last entry of LINES; it has to move along when a line is added or taken out.
enum Line { PRICE = 6 };

} // namespace

TavernHireWindow::TavernHireWindow()
    : prestige_(addText(*this, "tavernUI_prestige")), teamCount_(addText(*this, "tavernUI_pet_num")),
      head_(make<IconHeadItem>("component_grid_bg128", "", "component_grid_border128")),
      name_(addText(*this, "tavernUI_petNameTxt")), nullText_(addText(*this, "tavern.nullText", "tavern_nullText")),
      list_(make<ScrollList>("tavernUI_ScrollContainer", this, true, false, true)),
      tabs_(make<TabBar>("up2", "down2", "down2", true)) {
    panelId = PanelIds::TAVERN;
    // Each frame goes in at the very bottom, so the second one ends up below the first.
    for (const char* frame : {"tavernUI_down", "tavernUI_up"})
        addAt(SkinResources::getRectShape("component_bg_rect", frame), 0);
    add(make<SkinBitmap>("component_bg_line", "tavernUI_line"));
    add(make<StyledLabel>("tavernUI_prestigeLabel", "tavernUI_prestigeLabel"));
    for (const char* line : LINES)
        lines_.push_back(addText(*this, line));
    head_->setStyleName("tavernUI_infoHead");
    add(head_);

    tabs_->setStyleName("tavernUI_tabbar");
    // The order counts: fill takes index 1 for the recommended generals, and setHireList takes
    // index 0 for all.
    for (const char* tab : {"tavern_all", "tavern_recommon"})
        tabs_->addItem(tab, {this, &TavernHireWindow::fill});
    add(tabs_);
    list_->bringToFront();

    // The head is looked up when the tutor asks, because each fill makes new items.
    TutorTargets::offer(TutorTargets::HIRE_AREA,
                        {this, [this] { return items_.empty() ? nullptr : items_.front().get(); }});
    TutorTargets::offer(TutorTargets::RECRUIT_CLOSE, {this, [this] { return closeBtn.get(); }});
}

void TavernHireWindow::onCloseClick() {
    WindowPanel::onCloseClick();
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
}

void TavernHireWindow::setHireList(const std::vector<Ref<HireablePetRecord>>& pets) {
    pets_ = pets;
    // With the first tab already selected there is no change of tab to bring on fill, so it is
    // called directly.
    if (tabs_->selectedIndex() == 0)
        fill();
    else
        tabs_->selectIndex(0);
}

void TavernHireWindow::setTeamCount(int count, int max) {
    teamCount_->fitText(ResourceStore::getLang("tavernUI_pet_num", {count, max}));
    narrow(*teamCount_, ResourceStore::getStyle("tavernUI_pet_num").w);
}

void TavernHireWindow::updatePrestige(int value) {
    prestige_->fitText(std::to_string(value));
}

void TavernHireWindow::fill() {
    list_->removeAll();
    items_.clear();
    for (const Ref<HireablePetRecord>& pet : pets_) {
        if (tabs_->selectedIndex() == 1 && pet->recommend != 1)
            continue;
        const auto item = make<TavernHeroItem>(pet);
        const size_t i = items_.size();
        // The sixth general, with i = 5, gets column 2 and row 1, so he stands at x = 14 + 2 * 119
        // = 252 and y = 20 + 116 = 136. The index counts the shown items and not pets_, so skipped
        // generals leave no gaps.
        item->setPosition(MARGIN + double(i / ROWS) * COLUMN_WIDTH, TOP + double(i % ROWS) * ROW_HEIGHT);
        item->clickCallBack = {this, &TavernHireWindow::onItem};
        list_->add(item);
        items_.push_back(item);
    }
    list_->reset();
    nullText_->setVisible(items_.empty());
    showInfo(items_.empty() ? nullptr : items_[0]->data().get());
}

void TavernHireWindow::showInfo(const HireablePetRecord* pet) {
    // Both branches give a temporary, a copy or an empty record, and the const reference keeps it
    // alive until the method ends.
    const PetTemplateRecord& who = pet ? pet->petTemplate : PetTemplateRecord();
    // Without a general the numbers become empty texts, where the empty record would otherwise
    // supply its own values.
    const auto number = [&](int value) { return pet ? Value(value) : Value(""); };
    const Value::List values[] = {{pet ? ResourceStore::getLang("job_" + std::to_string(who.job)) : ""},
                                  {number(who.strength)},
                                  {number(who.uniqueSkill)},
                                  {number(who.intellect)},
                                  {who.skillName},
                                  {who.skillDesc},
                                  {number(pet ? pet->needPrestige : 0), number(pet ? pet->needCoin : 0)}};
    for (size_t i = 0; i < lines_.size(); ++i) {
        lines_[i]->fitHtml(ResourceStore::getHtmlLang(LINES[i], values[i]));
        narrow(*lines_[i], LINES[i]);
    }
    // A returning general costs nothing, so his price is hidden, as it is when nobody is chosen.
    lines_[PRICE]->setVisible(pet && pet->returnFlag != 1);

    // Has to leave here, since the lines below read the quality through pet.
    if (!pet) {
        name_->setText("");
        return head_->head().destroy();
    }
    name_->singleLineHtml(ResourceStore::getLang("tavernUI_petNameTxt", {who.level}) +
                          petNameText(who.name, petQuality(*pet), FontSizes::FONT_SIZE_SMALLL));
    narrow(*name_, ResourceStore::getStyle("tavernUI_petNameTxt").w);
    head_->setHeadIcon(who.head);
}

void TavernHireWindow::onItem(TavernHeroItem& item) {
    // Hides the other buttons, so that at most one head at a time is ready to hire.
    for (const Ref<TavernHeroItem>& other : items_)
        if (other != &item)
            other->hideButton();
    showInfo(item.data().get());
    // Asked before showButton, or the first tap would already hire. A tap on a grey button ends in
    // showButton again, which compares the prices with what the player owns by now.
    if (item.canHire())
        hireCallBack(*item.data());
    else
        item.showButton();
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
}

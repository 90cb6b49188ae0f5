/*
 * Shows the talents of the chosen tab in two rows that grow to the right, and the texts about the
 * talent tapped last. update takes a new list, fill filters and sorts it and reuses the items
 * where it can, and setCanUse hands the free state to them. The texts take a detour: showChosen
 * sends RESEARCH_SHOW with the talent, and TalentResearchPanel answers through showTalentDesc.
 */
#include "game/features/talents/ResearchTalentWindow.h"

#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/tab/TabBar.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/ui/txt/FlickerNumberText.h"
#include "game/config/PanelIds.h"
#include "game/features/talents/TalentResearchItem.h"
#include "game/features/tutor/TutorTargets.h"

#include <algorithm>

namespace {

constexpr int ROWS = 2;
constexpr double COLUMN_WIDTH = 119;
constexpr double ROW_HEIGHT = 135;
constexpr double MARGIN = 14; // names are wider than icons

} // namespace

ResearchTalentWindow::ResearchTalentWindow()
    : yueli_(make<FlickerNumberText>()), icon_(make<IconHeadItem>()),
      descLeft_(BaseTextField::styled("ResearchViewUI.descLeft")),
      descRight_(BaseTextField::styled("ResearchViewUI.descRight")),
      nullText_(BaseTextField::styled("ResearchViewUI.nullText")),
      list_(make<ScrollList>("ResearchViewUI.content", this, true, false, true)),
      tabs_(make<TabBar>("up2", "down2", "down2", true)) {
    panelId = PanelIds::RESEARCH;
    tips->fitText(ResourceStore::getLang("research.tips"));
    for (const char* frame : {"ResearchViewUI.up", "ResearchViewUI.down"})
        add(SkinResources::getRectShape("component_bg_rect", frame));
    for (const char* line : {"ResearchViewUI.top", "ResearchViewUI.left"})
        add(make<SkinBitmap>("component_bg_line", line));
    add(make<StyledLabel>("yueliBonus", "ResearchViewUI.yuelilabel"));
    yueli_->setStyleName("ResearchViewUI.yueli");
    icon_->setStyleName("ResearchViewUI.icon");
    nullText_->fitHtml(ResourceStore::getHtmlLang("tavern_nullText"));
    tabs_->setStyleName("ResearchViewUI.tabbar");
    for (const char* tab : {"research.all", "research.ability", "research.deploy"})
        tabs_->addItem(tab, {this, &ResearchTalentWindow::fill});
    for (DisplayObject* part : std::initializer_list<DisplayObject*>{yueli_, icon_, descLeft_, descRight_, tabs_})
        add(part);
    // The list was given this window when it was made, before the frames and lines were added, and
    // must not lie beneath them.
    list_->bringToFront();
    tabs_->selectIndex(0);

    // The target is looked up when the tutor asks, not now, as there are no items yet. The talent
    // type serves as the tab's index, and the answer is null where the list is empty.
    TutorTargets::offer(TutorTargets::RESEARCH, {this, [this] {
                                                     tabs_->selectIndex(ArrayTalentRecord::FORMATION);
                                                     return items_.empty() ? nullptr : items_.front().get();
                                                 }});
    TutorTargets::offer(TutorTargets::RESEARCH_CLOSE, {this, [this] { return closeBtn.get(); }});
}

void ResearchTalentWindow::onCloseClick() {
    WindowPanel::onCloseClick();
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
}

void ResearchTalentWindow::update(const std::vector<Ref<ArrayTalentRecord>>& talents) {
    talents_ = talents;
    if (talents.empty())
        add(nullText_);
    else
        nullText_->removeFromParent();
    fill();
    // The chosen talent is described again after each new list, since its level and its needs may
    // have changed.
    showChosen();
}

void ResearchTalentWindow::fill() {
    const int kind = tabs_->selectedIndex(); // 0: all
    std::vector<Ref<ArrayTalentRecord>> shown;
    // A tab's index is the type it shows: tab 1 lets only talents of type 1 pass, while 0 or less
    // lets all pass.
    std::ranges::copy_if(talents_, std::back_inserter(shown),
                         [&](const Ref<ArrayTalentRecord>& talent) { return kind <= 0 || talent->type == kind; });
    // Talents of equal rank keep the order in which they came, so that the comparison below does
    // not see a change where there is none.
    std::ranges::stable_sort(shown, {}, &ArrayTalentRecord::rankVal);

    // Where only levels have changed, the list stays where it is, and so does what plays in it.
    const auto idOf = [](const auto& item) { return item->data()->id; };
    // Ids are compared place by place, so another order or another number of talents also leads to
    // new items.
    if (!std::ranges::equal(items_, shown, {}, idOf, &ArrayTalentRecord::id)) {
        list_->removeAll();
        items_.clear();
        for (size_t i = 0; i < shown.size(); ++i) {
            const auto item = make<TalentResearchItem>();
            // The places fill column by column: index 5 is in column 2 and row 1, which gives x =
            // 14 + 2 * 119 = 252 and y = 135.
            item->setPosition(MARGIN + double(i / ROWS) * COLUMN_WIDTH, double(i % ROWS) * ROW_HEIGHT);
            item->clickCallBack = {this, &ResearchTalentWindow::onItem};
            list_->add(item);
            items_.push_back(item);
        }
        list_->reset();
    }
    // Items that stayed get their records too, because the new list may hold other objects for the
    // same ids.
    for (size_t i = 0; i < shown.size(); ++i)
        items_[i]->setData(shown[i]);
    // This must follow setData, which decides whether a talent can be raised; the word on the
    // badge depends on that.
    setCanUse(isFree_);
}

void ResearchTalentWindow::setCanUse(bool free) {
    isFree_ = free;
    for (const Ref<TalentResearchItem>& item : items_)
        item->setCanUse(free);
}

void ResearchTalentWindow::setYueli(int value) {
    yueli_->flickerNum(value);
}

void ResearchTalentWindow::showTalentDesc(const std::string& img, const std::string& left, const std::string& right) {
    if (img.empty())
        icon_->head().destroy();
    else
        icon_->loadIcon(ResourcePaths::getItemIcon(img));
    descLeft_->fitHtml(left);
    descRight_->fitHtml(right);
}

void ResearchTalentWindow::showChosen() {
    // The search covers the whole list and not just the tab. With no talent chosen yet, or one
    // that is gone from the list, the icon and both texts are emptied.
    const auto chosen = std::ranges::find(talents_, chosen_, &ArrayTalentRecord::id);
    if (chosen == talents_.end())
        return showTalentDesc("", "", "");
    NotificationBus::sendNotification(NotificationIds::RESEARCH_SHOW, *chosen);
}

void ResearchTalentWindow::onItem(TalentResearchItem& item) {
    // At most one item shows its button. The tapped one is left alone, because it calls this
    // before it looks at its own badge to tell a first tap from a second.
    for (const Ref<TalentResearchItem>& other : items_)
        if (other != &item)
            other->badge->setVisible(false);
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
    chosen_ = item.data()->id;
    showChosen();
}

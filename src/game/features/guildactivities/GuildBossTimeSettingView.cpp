#include "game/features/guildactivities/GuildBossTimeSettingView.h"

#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/Button.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/PanelIds.h"
#include "game/features/guildactivities/GuildBossTimeOption.h"

namespace {

struct Hour {
    int weekday, hour;
};
constexpr Hour HOURS[] = {{1, 21}, {2, 21}, {3, 21}, {4, 21}, {5, 21}, {6, 16}, {6, 22}, {7, 16}, {7, 22}};
constexpr int WORKDAYS = 5; // the first column; the second has the weekend

} // namespace

GuildBossTimeSettingView::GuildBossTimeSettingView()
    : confirmBtn_(make<Button>(ResourceStore::getLang("guildbossset_confirmBtn"))) {
    panelId = PanelIds::GUILD_INFO_SET;
    applyWindowStyle("guildbossset");
    const auto remark = BaseTextField::styled("guildbossset_remarks1");
    remark->fitHtml(ResourceStore::getHtmlLang("guildbossset_remarks1"));
    add(remark);
    add(SkinResources::getRectShape("component_bg_embed", "guildbossset_timeBg"));
    const StyleRecord area = ResourceStore::getStyle("guildbossset_time"); // its size is that of an option
    for (int i = 0; i < int(std::size(HOURS)); ++i) {
        const auto option = make<GuildBossTimeOption>(i + 1, HOURS[i].weekday, HOURS[i].hour);
        option->setPosition(area.x + i / WORKDAYS * area.w, area.y + i % WORKDAYS * area.h);
        option->selectCallBack = {this, &GuildBossTimeSettingView::updateLocks};
        options_.push_back(option);
        add(option);
    }
    confirmBtn_->setStyleName("guildbossset_confirmBtn");
    confirmBtn_->clickCallBack = {this, [this] { confirmCallBack(); }};
    add(confirmBtn_);
}

void GuildBossTimeSettingView::setBossTimes(int firstSlot, int secondSlot, bool isThisWeek, bool isChair) {
    isChair_ = isChair;
    confirmBtn_->setDisabled(!isChair);
    for (const Ref<GuildBossTimeOption>& option : options_)
        option->updateView(firstSlot, secondSlot, isThisWeek);
    updateLocks();
}

std::vector<int> GuildBossTimeSettingView::chosenSlots() const {
    std::vector<int> chosen;
    for (const Ref<GuildBossTimeOption>& option : options_)
        if (option->selected())
            chosen.push_back(option->slot);
    return chosen;
}

void GuildBossTimeSettingView::updateLocks() {
    const bool lock = !isChair_ || chosenSlots().size() >= MOST;
    for (const Ref<GuildBossTimeOption>& option : options_)
        option->setLocked(lock);
}

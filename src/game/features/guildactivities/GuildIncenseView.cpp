/*
 * Shows the statue with its level, experience and blessing, and beside it one of two faces:
 * offers_ with the kinds of incense and a marquee, or log_ with the list of records. showLog swaps
 * them, so one of the two is in the window at a time. setIncenseInfo fills both faces from the
 * same records, whichever is shown. A tap on an item goes out through burnCallBack with the item's
 * index as the offer.
 */
#include "game/features/guildactivities/GuildIncenseView.h"

#include "core/config/QualityColors.h"
#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/datagrid/GridList.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/ui/txt/MarqueeText.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/config/PanelIds.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/guildactivities/GuildIncenseItem.h"
#include "game/features/guildactivities/GuildIncenseLogRow.h"

namespace {

constexpr int ITEMNUM = 3;
constexpr int BLESSING = 10; // percent, for each level of the statue

// One message of the marquee, with the age behind the content, while a row of the log has it in
// front. The age is worked out when the records arrive and does not grow while the message runs.
std::string lineOf(const GuildLogRecord& log) {
    return Html::coloured(ChatConfig::formatLinkForClient(log.content), QualityColors::WHITE2) +
           StringUtil::secondtoDelayTime(ServerClock::getServerNowSec() - log.time) + "   ";
}

} // namespace

// offers_ and log_ are made in the class itself and declared before the texts, so log_ exists when
// nullLog_ is put on it. Moving its declaration below nullLog_ would break that.
GuildIncenseView::GuildIncenseView()
    : level_(addText(*this, "guildincense_level")), exp_(addText(*this, "guildincense_xp")),
      blessing_(addText(*this, "guildincense_zhufu")), nullLog_(addText(*log_, "guildincense_nullLog")),
      marquee_(make<MarqueeText>("guildincense_logMarquee")),
      logs_(make<GridList>(&GridList::row<GuildIncenseLogRow>, "guildincense_logScrollContent")) {
    panelId = PanelIds::GUILD_INCENSE;
    applyWindowStyle("guildincense");
    add(make<SkinBitmap>("guild_incense_statue", "guildincense_statue"));
    for (const char* label : {"guildincense_levellabel", "guildincense_xplabel", "guildincense_zhufuLabel"})
        add(make<StyledLabel>(label, label));
    // The initialiser list put these texts into the window before the statue was there, so they
    // are added once more.
    for (const Ref<BaseTextField>& value : {level_, exp_, blessing_})
        add(value); // above the statue

    addFrame(*offers_, "guildincense_marqueeBg", "component_bg_embed");
    offers_->add(marquee_);
    addFaceButton(*offers_, "guildincense_openlogBtn", true);
    for (int i = 0; i < ITEMNUM; ++i) {
        items_.push_back(make<GuildIncenseItem>(i));
        // The index is captured by value, so each item keeps its own offer after the loop.
        items_.back()->burnCallBack = {this, [this, i] { burnCallBack(i); }};
        // The style's width is the step between items: with a width of 150, the third one stands
        // 300 to the right of the first.
        items_.back()->setPosition(ResourceStore::getStyle("guildincense_items").place() +
                                   Point{double(i * ResourceStore::getStyle("guildincense_items").w), 0});
        offers_->add(items_.back());
    }
    log_->add(logs_);
    nullLog_->fitText(ResourceStore::getLang("guildincense_nullLog"));
    addFaceButton(*log_, "guildincense_openIncenseBtn", false);
    showLog(false);
}

void GuildIncenseView::addFaceButton(Sprite& face, const char* key, bool opensLog) {
    addButton(face, key, key, {this, [this, opensLog] { showLog(opensLog); }}, ButtonLook::PLAIN);
}

void GuildIncenseView::showLog(bool on) {
    // Also runs when the wanted face is already shown, as when clear is called on the offers.
    remove(on ? offers_ : log_);
    add(on ? log_ : offers_);
}

void GuildIncenseView::setIncenseInfo(int level, int exp, int expMax, const std::vector<Ref<GuildLogRecord>>& logs) {
    level_->fitText(ResourceStore::getLang("guildincense_level", {level}));
    exp_->fitText(ResourceStore::getLang("guildincense_xp", {exp, expMax}));
    // A statue of level 3 shows 30 percent.
    blessing_->fitText(ResourceStore::getLang("percent", {level * BLESSING}));
    std::vector<std::string> lines;
    // The list keeps its rows between calls, so without this every update would add the whole log
    // again.
    logs_->recycleItems();
    for (const Ref<GuildLogRecord>& log : logs) {
        logs_->addItem(log, false);
        lines.push_back(lineOf(*log));
    }
    logs_->reorderItems();
    // The end can be found only once the rows are in place. The list then shows the last of the
    // given records.
    logs_->scrollToEnd();
    if (!lines.empty())
        marquee_->showMessages(lines);
    nullLog_->setVisible(lines.empty());
}

void GuildIncenseView::updatePrayTimes(int times) {
    for (const Ref<GuildIncenseItem>& item : items_)
        item->updatePrayTimes(times);
}

// Figures and log rows stay as they are; the marquee gets messages again with the next
// setIncenseInfo that brings records.
void GuildIncenseView::clear() {
    marquee_->stop();
    showLog(false);
}

/*
 * Keeps the latest news as finished rich texts and shows them as one scrolling text. Both public
 * methods go through add, which formats an entry and limits their number, and then through show,
 * which rebuilds the whole text.
 */
#include "game/features/landlords/LandlordsEventLog.h"

#include "core/res/ResourceStore.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "game/features/landlords/LandlordListRecord.h"

namespace {

constexpr size_t MOST = 100; // news; older ones are forgotten

} // namespace

LandlordsEventLog::LandlordsEventLog()
    : scrollBar_(make<ScrollList>("LandlordsInfo_scrollbar", this, false, true, true)),
      content_(BaseTextField::styled("landlords_InfoUI_contentText")) {
    scrollBar_->add(content_);
}

void LandlordsEventLog::setLogList(const std::vector<LandlordListRecord>& logs) {
    entries_.clear();
    for (const LandlordListRecord& log : logs)
        add(log);
    // Once after the loop, so that a long list does not rebuild the text for each entry.
    show();
}

void LandlordsEventLog::append(const LandlordListRecord& log) {
    add(log);
    show();
}

void LandlordsEventLog::add(const LandlordListRecord& log) {
    Value::List names;
    for (const LandlordNameRecord& player : log.nameList)
        names.emplace_back(Html::plain(player.name));
    entries_.push_back(ResourceStore::getHtmlLang("landlords_info_" + std::to_string(log.infoType), names));
    // Dropping one is enough, as each call adds only one: the 101st entry pushes out the oldest.
    if (entries_.size() > MOST)
        entries_.pop_front();
}

void LandlordsEventLog::show() {
    std::string all;
    for (const std::string& entry : entries_)
        all += entry;
    content_->fitHtml(all);
    // After the text is set, because the end depends on its new height.
    scrollBar_->scrollToEnd();
}

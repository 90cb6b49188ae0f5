/*
 * Puts one styled text line per member into the scroll list of a framed popup and centres the
 * popup over its window. Its owner calls setData and then open. The same popup serves again and
 * again, so each filling begins by emptying the list.
 */
#include "game/features/guildactivities/MoneyTreeJoinListPopup.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/Html.h"

namespace {

constexpr double FIRST_LINE = 10;
constexpr double LINE_HEIGHT = 30;
constexpr double COLUMNS[] = {27, 445};

} // namespace

MoneyTreeJoinListPopup::MoneyTreeJoinListPopup() : list_(make<ScrollList>("joinUI_scroll", this)) {
    setStyleName("joinUI_rect");
    const auto title = BaseTextField::styled("joinUI_title");
    title->singleLineHtml(ResourceStore::getHtmlLang("joinUI_title"));
    centre(*title, 0, width());
    add(title);
    list_->bringToFront();
}

void MoneyTreeJoinListPopup::setData(const std::vector<GuildNameLevelRecord>& joined) {
    DisplayUtil::clearChildren(list_);
    for (size_t i = 0; i < joined.size(); ++i) {
        const auto line = BaseTextField::styled("joinUI_txt");
        line->singleLineHtml(ResourceStore::getHtmlLang("joinUI_txt", {Html::plain(joined[i].name), joined[i].level}));
        // Entries run row by row, left column first. Index 5 gives column 1 and row 2, so x is 445
        // and y is 10 + 2 * 30 = 70.
        line->setPosition(COLUMNS[i % 2], FIRST_LINE + double(i / 2) * LINE_HEIGHT);
        list_->add(line);
    }
    list_->reset();
}

void MoneyTreeJoinListPopup::open(BasePanel& window) {
    window.addChildPanel(this);
    setPosition((StageLayers::WIN_WIDTH_MIN - width()) / 2, (StageLayers::WIN_HEIGHT_MIN - height()) / 2);
}

/*
 * Lays out one row of a fixed size and fills it with a player's name and level. The frame for a
 * long press is shared through SkinResources and only borrowed by the row.
 */
#include "game/features/mission/StageReportRow.h"

#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/Html.h"

namespace {

constexpr int WIDTH = 329;
constexpr int HEIGHT = 50;

} // namespace

StageReportRow::StageReportRow(bool hasGround)
    : name_(BaseTextField::styled("stage.challenge.name")), level_(BaseTextField::styled("stage.challenge.level")) {
    // The texts let the pointer through, and the drawn area makes the whole row answer, gaps
    // included.
    setChildrenTakePointer(false);
    DisplayUtil::drawHitByRect(this, {0, 0, WIDTH, HEIGHT});
    if (hasGround)
        add(SkinResources::getScaleBitmap("component_bg_select", WIDTH, HEIGHT));
    add(name_);
    add(level_);
}

void StageReportRow::setData(const StagePlayerRecord& player) {
    reportId_ = player.reportId;
    name_->singleLineHtml(ResourceStore::getHtmlLang("battleReportName", {Html::plain(player.name)}),
                          level_->x() - name_->x());
    level_->singleLineHtml(ResourceStore::getHtmlLang("battleReportLevel", {player.level}));
}

void StageReportRow::showLongPressTip() {
    const Ref<Bitmap> frame = SkinResources::overBorder;
    frame->setPosition(0, 0);
    frame->setWidth(WIDTH);
    frame->setHeight(HEIGHT);
    add(frame);
}

void StageReportRow::hideLongPressTip() {
    // Another row may hold the shared frame by now; then it is not this row's to remove.
    if (SkinResources::overBorder->parent() == this)
        remove(SkinResources::overBorder);
}

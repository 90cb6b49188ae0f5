/*
 * Fills the right side of the window with one of two contents: text lines under headings, or the
 * skill area. setData clears the old lines and headings, then chooses by whether a state was
 * passed. The lists grow upwards from the bottom, each block starting where the one below it
 * ended, so the gains have to be laid out before the needs.
 */
#include "game/features/beauty/BeautyDetailSidePanel.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/beauty/BeautyController.h"
#include "game/features/beauty/BeautySkillArea.h"
#include "game/frame/ControllerRegistry.h"

namespace {

constexpr double BOTTOM = 470; // where the lowest line begins
constexpr double LINE = 23, HEADING = 30;
constexpr double LEFT = 15, WIDTH = 262;

BeautyController& beauties() {
    return controllers().beauty();
}

} // namespace

BeautyDetailSidePanel::BeautyDetailSidePanel()
    : needLabel_(make<StyledLabel>("beautyRight_needLabel", "beautyRight_needLabel")),
      propLabel_(make<StyledLabel>("beautyRight_proplabel", "beautyRight_proplabel")),
      skillArea_(make<BeautySkillArea>()) {
    add(make<SkinBitmap>("beauty_right_bg", "beautyRight_bg"));
}

void BeautyDetailSidePanel::setData(const BeautyRecord& beauty, const BeautyStateRecord* state) {
    // lines_ holds the only record here of what was added, so the lines leave the display before
    // it is cleared; otherwise they would stay on screen with nothing left to remove them by.
    for (const Ref<BaseTextField>& line : lines_)
        line->removeFromParent();
    lines_.clear();
    needLabel_->removeFromParent();
    propLabel_->removeFromParent();
    if (state)
        return showSkillArea(beauty.beautyId);
    skillArea_->stopCountdown();
    skillArea_->removeFromParent();
    const BeautyController::RecruitLines lines = beauties().getRecruitLines(beauty);
    // The inner call runs first and its result is the bottom of the needs.
    addLines(lines.needs, addLines(lines.gains, BOTTOM, *propLabel_, true), *needLabel_, false);
}

// The first line stands lowest, and the heading above them all. Gives back where the next line above would stand.
double BeautyDetailSidePanel::addLines(const std::vector<std::string>& lines, double bottom, BaseTextField& heading,
                                       bool isPlain) {
    // An empty list shows no heading either and gives its place to the next block.
    if (lines.empty())
        return bottom;
    double y = bottom;
    for (const std::string& html : lines) {
        const Ref<BaseTextField> line = make<BaseTextField>();
        line->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_NORMAL, QualityColors::WHITE));
        line->setPosition(LEFT, y);
        line->singleLineHtml(html, WIDTH);
        if (isPlain)
            line->setTextColor(QualityColors::WHITE);
        add(line);
        lines_.push_back(line);
        y -= LINE;
    }
    // With bottom 470 and two lines, these stand at 470 and 447 and y ends at 424; the heading
    // goes to 417 and the result is 387.
    heading.setY(y + LINE - HEADING);
    add(&heading);
    return heading.y() - HEADING;
}

void BeautyDetailSidePanel::showSkillArea(int beautyId) {
    const BeautySkillLevelRecord* learned = beauties().getSkill(beautyId);
    if (!learned) {
        skillArea_->stopCountdown();
        return skillArea_->removeFromParent();
    }
    skillArea_->update(*learned);
    add(skillArea_);
}

void BeautyDetailSidePanel::stopSkillCountdown() {
    skillArea_->stopCountdown();
}

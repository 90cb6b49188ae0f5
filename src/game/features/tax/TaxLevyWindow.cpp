/*
 * Holds the widgets of the levy and the setters that fill them, and sends no request itself. A
 * press of the button calls buttonCallBack(), a choice of grade gradeCallBack(), and chosenType()
 * tells which grade is chosen. The widgets lie in content_, which blocks taps. show() puts the
 * window in front with zeros that stand until setYields(); hide() takes it away, stops the effect
 * and reports with closed().
 */
#include "game/features/tax/TaxLevyWindow.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/tab/CheckBox.h"
#include "core/ui/tab/RadioGroup.h"
#include "core/ui/txt/NarrowText.h"
#include "core/utils/DisplayUtil.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/generals/PetHeadStrip.h"
#include "game/frame/FeatureGate.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/IconHeadItem.h"

namespace {

constexpr int OVERLAP = 30; // so much of the window lies below the strip of heads

// Row i is the grade of type TAX_GENERAL + i, so the order here is that of the types, though the
// numbers in the styles go 1, 3, 2, 4.
const struct {
    const char* key;
    const char* style;
} GRADES[] = {{"tax_common", "tax_radioBtn1"},
              {"tax_silver", "tax_radioBtn3"},
              {"tax_gold", "tax_radioBtn2"},
              {"tax_diamond", "tax_radioBtn4"}};

} // namespace

// Keeps taps on the window from closing it.
class TaxLevyWindow::Content : public Sprite, public IMouseBlocker {};

TaxLevyWindow::TaxLevyWindow()
    : content_(make<Content>()), gradeGroup_(make<RadioGroup>()),
      head_(make<IconHeadItem>("component_grid_bg88", "", "component_grid_border88")) {
    add(content_);
    content_->add(make<SkinBitmap>("tax_taxBg"));
    addFrame(*content_, "tax_bgleft");
    addFrame(*content_, "tax_bgright");
    addText(*content_, "tax_descStyle1", "tax_desc1");
    end_ = addText(*content_, "tax_endStyle", "tax_end");
    end_->setVisible(false);
    addText(*content_, "tax_label_crop", "tax_lbl_crop");
    addText(*content_, "tax_label_desc1", "tax_lbl_desc1");
    crop_ = addNumber("tax_input_crop");
    addText(*content_, "tax_label_exp", "tax_lbl_exp");
    experience_ = addNumber("tax_input_exp");
    taxBtn_ =
        addButton(*content_, "tax_taxBtn", "tax_title", {this, [this] { buttonCallBack(); }}, ButtonLook::WIDE_PLAIN);
    head_->setStyleName("tax_headbg");
    content_->add(head_);
    name_ = addText(*content_, "tax_petName");
    state_ = addText(*content_, "tax_taxStateTxt");
    away_ = addText(*content_, "tax_petTaxStateTxt2", "tax_petTaxStateTxt");
    count_ = addText(*content_, "tax_count");
    // Moves from content_ into gradeBlock_, so that setAway() hides the count together with the
    // grades.
    gradeBlock_->add(count_);
    addGrades();
}

Ref<BaseTextField> TaxLevyWindow::addNumber(const std::string& style) {
    const StyleRecord place = ResourceStore::getStyle(style);
    const Ref<SkinBitmap> bar = make<SkinBitmap>("component_bg_numBg");
    bar->setPosition(place.x - 5, place.y);
    bar->setWidth(place.w);
    // The bar goes in before the number, so the number is drawn over it.
    content_->add(bar);
    return addText(*content_, style);
}

void TaxLevyWindow::addGrades() {
    for (const auto& [key, style] : GRADES) {
        // Only the first box starts ticked and visible; the others wait for showGrades().
        const bool isFirst = gradeGroup_->checkBoxes.empty();
        const Ref<CheckBox> box =
            make<CheckBox>(ResourceStore::getLang(key), isFirst, "component_btn_down5", "component_btn_up5");
        box->setStyleName(style);
        box->addBackground();
        box->setVisible(isFirst);
        gradeGroup_->add(box);
        gradeBlock_->add(box);
    }
    gradeGroup_->onClick = {this, [this] { gradeCallBack(); }};
    content_->add(gradeBlock_);
}

void TaxLevyWindow::show() {
    crop_->setText("0000000");
    experience_->setText("000000");
    DisplayUtil::bringToFront(&StageLayers::panel(), this);
    layout();
}

void TaxLevyWindow::hide() {
    removeFromParent();
    // effect_ is emptied before destroy(), and closed() comes last, when the window has already
    // left its parent.
    if (const Ref<Effect> effect = std::exchange(effect_, nullptr))
        effect->destroy();
    closed();
}

void TaxLevyWindow::layout() {
    DisplayUtil::drawRect(this, StageLayers::window(), 0.5);
    const double heads = views().petHeadStrip().height();
    // With a height of 640, a strip of 100 and content of 400, y is 640 - 100 - 400 + 30 = 170.
    // The content then ends at 570, 30 below the strip's upper edge at 540.
    content_->setPosition((StageLayers::WIN_WIDTH - content_->width()) / 2,
                          StageLayers::WIN_HEIGHT - heads - content_->height() + OVERLAP);
}

void TaxLevyWindow::showGrades(const std::vector<TaxFactorRecord>& grades) {
    for (const TaxFactorRecord& grade : grades) {
        // A type of TAX_GENERAL + 2 belongs to box 2. Box 0 is passed over and stays visible, and
        // types outside the boxes are ignored, which keeps the index in range.
        const int index = grade.type - FunctionRightIds::TAX_GENERAL;
        if (index > 0 && index < int(gradeGroup_->checkBoxes.size()))
            FeatureGate::setVisable(grade.type, *gradeGroup_->checkBoxes[index]);
    }
    // The feature gate may just have hidden the chosen grade; the choice then falls back to box 0,
    // which stays visible.
    if (const int chosen = gradeGroup_->selectedIndex(); chosen > 0 && !gradeGroup_->checkBoxes[chosen]->visible())
        gradeGroup_->setSelectedIndex(0);
}

int TaxLevyWindow::chosenType() const {
    // A negative index counts as the first grade.
    return FunctionRightIds::TAX_GENERAL + std::max(gradeGroup_->selectedIndex(), 0);
}

void TaxLevyWindow::setYields(int crop, int experience) {
    crop_->setText(std::to_string(crop));
    experience_->setText(std::to_string(experience));
}

void TaxLevyWindow::setCount(const std::string& text) {
    count_->fitText(text);
    centre(*count_, "tax_bgright");
}

void TaxLevyWindow::setPet(const std::string& head, const std::string& name, int level) {
    head_->setHeadIcon(head);
    name_->fitText(ResourceStore::getLang("tax_petName", {level, name}));
    // First narrowed to the panel with 10 to spare, then centred, as the place depends on the
    // final width.
    narrow(*name_, ResourceStore::getStyle("tax_bgleft").w - 10);
    centre(*name_, "tax_bgleft");
}

void TaxLevyWindow::setAway(bool away) {
    state_->singleLineHtml(ResourceStore::getHtmlLang(away ? "tax_taxing" : "tax_free"));
    centre(*state_, "tax_bgleft");
    away_->setVisible(away);
    gradeBlock_->setVisible(!away);
}

void TaxLevyWindow::setButton(const std::string& text) {
    taxBtn_->setText(text);
}

void TaxLevyWindow::setButtonDisabled(bool disabled) {
    taxBtn_->setDisabled(disabled);
}

void TaxLevyWindow::setUsedUp(bool usedUp) {
    taxBtn_->setVisible(!usedUp);
    end_->setVisible(usedUp);
}

void TaxLevyWindow::playEffect() {
    // A running effect is not started again; its end empties effect_, so that the next call can
    // play it.
    if (!effect_)
        effect_ = Effect::play(*content_, ResourcePaths::RESEARCH_UPGRADE, head_->position() + Point{40, 40},
                               {this, [this] { effect_ = nullptr; }});
}

/*
 * Shows a summary of the player's eudemons: two labelled lines of text, a button and a row for
 * each kind of soul. The constructor builds all the parts once, and the setters only change their
 * texts and colours. The rows are stored as jing, qi, shen, and setHunValues relies on that order.
 */
#include "game/features/eudemon/EudemonPropertyArea.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "game/features/eudemon/EudemonLabelValueRow.h"

EudemonPropertyArea::EudemonPropertyArea() : count_(make<BaseTextField>()), deployed_(make<BaseTextField>()) {
    add(make<SkinBitmap>("eudemon_propertyBG"));
    // Puts the text 6 pixels behind the label as drawn, so the text width is scaled first: a label
    // at 10, 50 wide at scale 0.8, puts it at 56. The style is set before the position, so the
    // computed place is the one that stands.
    const auto addLine = [this](const std::string& label, const std::string& style, const Ref<BaseTextField>& text) {
        const auto title = make<StyledLabel>(label, label);
        text->setStyleName(style);
        text->setPosition(title->x() + title->textWidth() * title->scaleX() + 6, title->y());
        add(title);
        add(text);
    };
    addLine("EudemonPropertyUI_emptyPosLabel", "EudemonPropertyUI_emptyPosNumTxt", count_);
    addLine("EudemonPropertyUI_chuzhanLabel", "EudemonPropertyUI_chuzhanTxt", deployed_);

    addButton(*this, "EudemonPropertyUI.showBtn", "EudemonPropertyUI_showBtn",
              {this, [this](Button&) { showCallBack(); }});

    // Needs one entry for each element of souls_, in the same order, because the loop uses one
    // index for both.
    const struct {
        const char *style, *icon, *label, *tip;
        uint32_t color;
    } rows[] = {
        {"EudemonPropertyUI_hpHun", "jingHunIcon", "jingHun", "Eudemon_jingHunTips", QualityColors::GREEN},
        {"EudemonPropertyUI_qiHun", "qiHunIcon", "qiHun", "Eudemon_qiHunTips", QualityColors::BLUE},
        {"EudemonPropertyUI_shenHun", "shenHunIcon", "shenHun", "Eudemon_shenHunTips", QualityColors::RED},
    };
    for (size_t i = 0; i < souls_.size(); ++i) {
        souls_[i] = make<EudemonLabelValueRow>("hunLabel", "hunValue2", rows[i].icon);
        souls_[i]->setStyleName(rows[i].style);
        souls_[i]->setLabel(Html::coloured(ResourceStore::getHtmlLang(rows[i].label), rows[i].color));
        souls_[i]->tip = ResourceStore::getHtmlLang(rows[i].tip);
        add(souls_[i]);
    }
}

void EudemonPropertyArea::setHunValues(int jing, int qi, int shen) {
    souls_[0]->setValue(std::to_string(jing));
    souls_[1]->setValue(std::to_string(qi));
    souls_[2]->setValue(std::to_string(shen));
}

void EudemonPropertyArea::setEmptyPos(int eudemons, int openPlaces) {
    // Passes both numbers on as they are: nothing is subtracted to get the empty places.
    count_->fitText(ResourceStore::getLang("EudemonPropertyUI_emptyPosNumTxt", {eudemons, openPlaces}));
}

// With an empty name the text says that there is none, and colour type 0 is used whatever the
// caller passed. The width in the style is the limit for the text.
void EudemonPropertyArea::setChuzhanName(const std::string& name, int color) {
    deployed_->fitText(name.empty() ? ResourceStore::getLang("convoyboattip_none") : name,
                       ResourceStore::getStyle("EudemonPropertyUI_chuzhanTxt").w);
    deployed_->setTextColor(QualityColors::getColorByType(name.empty() ? 0 : color));
}

/*
 * Builds the parts of the tip once and refills them for each set that is shown. `showLayinTip`
 * writes the texts, judges the set over all pieces and makes a new row for each piece. `layout`
 * has to come last, since the places of the lower parts and the height of the background follow
 * from the heights of the texts.
 */
#include "game/features/gems/GemStoneInlayTip.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/features/gems/JewelKindRecord.h"
#include "game/features/role/RoleInfoPage.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

namespace {

constexpr int WIDTH = 440;
constexpr int MARGIN = 14;
constexpr int LIST_WIDTH = 415, LIST_HEIGHT = 240;
constexpr int GAP = 5; // between two parts of the tip, or twice as much

// Adds the text to its sprite at once, so the members below can be made in the initialiser list
// and are already on display.
Ref<BaseTextField> label(const Ref<Sprite>& on, const std::string& styleName, const std::string& key = "") {
    const auto text = make<StyledLabel>(key, styleName);
    on->add(text);
    return text;
}

// A piece of equipment, its gems, and whether they are good enough for the set of this colour.
class InlayPositionRow : public Sprite {
public:
    InlayPositionRow(const std::string& name, const GemInlayData& piece, int color);
};

// The title is filled first, because the place of the gems depends on its width.
InlayPositionRow::InlayPositionRow(const std::string& name, const GemInlayData& piece, int color) {
    const auto title = label(this, "EquitLayinRender_txt"), gems = label(this, "EquitLayinRender_layinTxt"),
               state = label(this, "EquitLayinRender_activeTxt");
    title->fitText(name);
    // The content is empty when no gem of a known colour is in the piece; a word in white then
    // stands in for the gems.
    const std::string content = piece.content();
    gems->singleLineHtml(
        content.empty() ? Html::coloured(ResourceStore::getLang("PropertyView.defaultteamskill"), QualityColors::WHITE2)
                        : content);
    // The gap is 5 after the title when there are gems, and 10 before the word that replaces them.
    gems->setX(title->x() + title->width() + (content.empty() ? 2 * GAP : GAP));
    state->singleLineHtml(ResourceStore::getHtmlLang(piece.isOpen(color) ? "EquitLayinRender_activedStr"
                                                                         : "EquitLayinRender_unactivedStr"));
}

} // namespace

GemStoneInlayTip::GemStoneInlayTip()
    : name_(label(this, "GemStoneInLayTipUI_nameTxt")),
      propLabel_(label(this, "GemStoneInLayTipUI_propLabel", "GemStoneInLayTipUI_propLabel")),
      props_(label(this, "GemStoneInLayTipUI_propTxt")), active_(label(this, "GemStoneInLayTipUI_propActiveTxt")),
      desc_(label(this, "GemStoneInLayTipUI_desc")), lines_{make<SkinBitmap>("component_tip_line"),
                                                            make<SkinBitmap>("component_tip_line")},
      list_(make<ScrollList>("", this, false, true, true, Rect{MARGIN, 0, LIST_WIDTH, LIST_HEIGHT})) {
    for (const Ref<SkinBitmap>& line : lines_) {
        line->setSize(WIDTH, 1);
        add(line);
    }
    const auto close = make<Button>("", "component_close_up2", "component_close_down2");
    close->setPosition(WIDTH - close->width(), 0);
    // Takes the tip off its parent but leaves its contents, which the next `showLayinTip`
    // overwrites.
    close->clickCallBack = {this, [this](Button&) { removeFromParent(); }};
    add(close);
}

void GemStoneInlayTip::showLayinTip(const JewelKindRecord& kind, const std::vector<GemInlayData>& pieces) {
    const uint32_t colour = QualityColors::getColorByType(kind.colorType);
    const std::string digits = hexText(colour), colourName = QualityColors::getColorNameByColorType(kind.colorType);
    name_->singleLineHtml(Html::coloured(Html::plain(kind.name), colour, FontSizes::FONT_SIZE_NORMAL));
    // The text takes the colour and its name twice, hence the repeated arguments.
    desc_->fitHtml(ResourceStore::getHtmlLang("GemStoneInLayTipUI_desc", {digits, colourName, digits, colourName}));

    std::string given;
    // Gives one line for each property, with no line break after the last. Spaces within the name
    // are dropped, so "Max HP" with the value "50" becomes "MaxHP 50".
    for (const PropertyPair& property : kind.properties) {
        const std::string name = ResourceStore::getLang("prop_" + std::to_string(property.key));
        given += (given.empty() ? "" : "\n") + StringUtil::replace(name, " ", "") + " " + property.value;
    }
    props_->fitText(given);
    // The values start where the label ends, whatever its width is in the current language.
    props_->setX(propLabel_->x() + propLabel_->width());

    // A single piece without good enough gems on both sides makes the whole set inactive. With no
    // pieces at all `all_of` yields true.
    const bool isActive =
        std::ranges::all_of(pieces, [&](const GemInlayData& piece) { return piece.isOpen(kind.colorType); });
    active_->singleLineHtml(
        ResourceStore::getHtmlLang(isActive ? "GemStoneInLayTipUI_active" : "GemStoneInLayTipUI_unactive"));

    // The rows of the set shown before have to go, or the new ones would be added to them.
    list_->clearList();
    list_->removeAll();
    // Names and pieces are matched by index alone, so `pieces` must follow the order of `tipList`
    // and may not be longer.
    for (size_t i = 0; i < pieces.size(); ++i)
        list_->addListItem(make<InlayPositionRow>(RoleInfoPage::tipList()[i], pieces[i], kind.colorType));
    list_->layoutRows();
    list_->reset();
    layout();
}

// Stacks the parts from top to bottom, each placed from the one above. If the properties end at
// 100, the first line is at 105, the list at 115, the second line at 355, just where the list
// ends, and the description at 365.
void GemStoneInlayTip::layout() {
    lines_[0]->setY(props_->y() + props_->height() + GAP);
    list_->setViewportY(int(lines_[0]->y()) + 2 * GAP);
    lines_[1]->setY(lines_[0]->y() + LIST_HEIGHT + 2 * GAP);
    desc_->setY(lines_[1]->y() + 2 * GAP);
    // The background reaches 5 below the description: one that starts at 365 and is 30 high gives
    // a height of 400.
    SkinResources::drawByScaleBitmap("component_bg_rect", drawing(), WIDTH, int(desc_->y() + desc_->height()) + GAP);
}

/*
 * Shows one item as a panel with a fixed header and a column of sections below it. show()
 * remembers the item and asks for its template; render() runs when that is there, fills header_
 * and body_, and lets layoutContent() stack the sections and size the background. Gems whose
 * templates are not known yet are noted in awaitedGems_, and the arrival of the last one starts
 * render() again. Each new fill has to begin with clearContent(), which also frees the pooled text
 * fields for reuse.
 */
#include "game/widgets/ItemTipView.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/StringUtil.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/draug/DraugStarBar.h"
#include "game/features/items/EquipMergeConstants.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemTypes.h"
#include "game/features/skillstones/SkillStoneWeaponUtil.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/widgets/ItemTipManager.h"
#include "game/widgets/ItemTipSections.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

namespace {

constexpr int MARGIN = 10;
constexpr int HEADER_HEIGHT = 84;
constexpr double BAND = 80; // what of it is coloured
constexpr int HEADING_HEIGHT = 22;
constexpr int BOTTOM = 20;
constexpr int OUTSIDE = 120; // of the window's height, above and below the longest tip
constexpr int SECTION_GAP = 2;
constexpr int ROW_GAP = 5;
constexpr double NAME_HEIGHT = 60; // a taller name is written smaller

std::string lang(const std::string& key, const Value::List& args = {}) {
    return ResourceStore::getLang(key, args);
}

// A small picture with a text beside it, below what the section has already.
void addRow(Sprite& section, const std::string& skin, const std::string& says, uint32_t colour, int size) {
    // Taken before the picture goes in, since the section's height grows with each child. The
    // first row starts at 0, without a gap.
    const double y = section.childCount() ? section.height() + ROW_GAP : 0;
    const Ref<SkinBitmap> picture = make<SkinBitmap>(skin);
    picture->setY(y);
    section.add(picture);
    const Ref<BaseTextField> text = make<BaseTextField>();
    // The position comes before the width, because the width is what remains to the right of x:
    // with a picture 20 wide, 260 - 20 - 22 = 218.
    text->setPosition(picture->width() + 2, y);
    text->setWidth(ItemTipView::TIP_WIDTH - 2 * MARGIN - text->x());
    text->fitHtml(StringUtil::styleStr(says, colour, size));
    section.add(text);
}

// The better equipment of one colour.
bool isExtended(const ItemTemplateRecord& kind) {
    // The test for emptiness must stay ahead of front(), which may not be called on an empty list.
    // A first value of 11 qualifies, 10 does not.
    return kind.type == ItemTypes::EQUIP && kind.color == EquipMergeConstants::EQUIP_BLUE && !kind.specProps.empty() &&
           toInt(kind.specProps.front().value) > 10;
}

} // namespace

ItemTipView::ItemTipView(const std::string& heading)
    : name_(BaseTextField::styled("ItemTipUI.name")), stars_(make<DraugStarBar>()),
      closeButton_(make<Button>("", "component_close_btn_light", "component_close_btn_up")),
      scrollList_(
          make<ScrollList>("", this, false, true, false, Rect{0, HEADER_HEIGHT, TIP_WIDTH - 4, HEADER_HEIGHT})) {
    header_->setX(MARGIN);
    add(header_);
    // body_ gets no parent here; layoutContent() puts it into the panel or into the scroll list,
    // depending on its height.
    body_->setX(MARGIN);
    // Counted inside header_, which itself starts at MARGIN, so the right edge of the button ends
    // up 10 short of the panel's edge.
    closeButton_->setPosition(TIP_WIDTH - 2 * MARGIN - closeButton_->width(), (BAND - closeButton_->height()) / 2);
    DisplayUtil::drawHitBySpace(closeButton_, 30);
    closeButton_->clickCallBack = &ItemTipManager::stillHide;
    // A panel with a heading never shows the button, even when layoutContent() adds it to the
    // header of a long tip.
    closeButton_->setVisible(heading.empty());
    if (heading.empty())
        return;
    const Ref<BaseTextField> above = make<BaseTextField>();
    above->setPosition(MARGIN, 4);
    above->fitHtml(StringUtil::styleStr(heading, QualityColors::GRAY, FontSizes::FONT_SIZE_SMALLL_BEST));
    // Added to the panel itself and not to header_, so that clearContent() leaves it in place.
    add(above);
    header_->setY(HEADING_HEIGHT);
    name_->setWidth(TIP_WIDTH - 2 * MARGIN); // there is no button
}

void ItemTipView::show(ItemInstanceRecord* item, int bagId, const std::string& ownerName) {
    clearContent();
    // The item, bag and owner must be set before the template is asked for, as render() reads all
    // three. The item may not be null.
    item_ = item;
    bagId_ = bagId;
    ownerName_ = ownerName;
    StageLayers::tip().add(this);
    controllers().item().getItemTemplate(item->templateId, {this, &ItemTipView::render});
}

void ItemTipView::hide() {
    removeFromParent();
    clearContent();
    // Without an item, a template that arrives after hiding is dropped by render().
    item_ = nullptr;
}

void ItemTipView::clearContent() {
    header_->removeAll();
    body_->removeAll();
    // The fields themselves stay in texts_; addText() hands them out again from the first one.
    usedTexts_ = 0;
    // Once this is empty, a late gem changes nothing, and gemArrived() does not touch an item_
    // that may be null by then.
    awaitedGems_.clear();
    layoutContent();
}

void ItemTipView::render(const Ref<ItemTemplateRecord>& kind) {
    // Another item may have been shown, or the panel hidden, since the request was sent.
    if (!item_ || item_->templateId != kind->templateId)
        return; // it has come too late
    // Needed here as well as in show(): when gems arrive, this runs a second time over a filled
    // panel and would otherwise double each section.
    clearContent();
    showName(*kind);
    for (const std::string& text : ItemTipSections::texts(*item_, *kind))
        addText(text);
    addSkillStone(*kind);
    addGems();
    addText(ItemTipSections::hint(*kind, bagId_, ownerName_));
    layoutContent();
}

void ItemTipView::showName(const ItemTemplateRecord& kind) {
    const int oilLevel = kind.type == ItemTypes::EQUIP ? ItemTipSections::oilLevel(*item_) : 0;
    // An oiled item gives up its quality colour for yellow, and the suffix for better equipment
    // along with it.
    const uint32_t colour = oilLevel ? QualityColors::YELLOW2 : QualityColors::getColorByType(kind.color);
    const std::string name = kind.name + (isExtended(kind) && !oilLevel ? lang("itemTip_ItemName_Extends") : "");
    name_->fitHtml(StringUtil::styleStr(name, colour, FontSizes::FONT_SIZE_BIG));
    if (name_->height() > NAME_HEIGHT)
        name_->fitHtml(StringUtil::styleStr(name, colour, FontSizes::FONT_SIZE_NORMAL));
    stars_->update(oilLevel - 1);
    const double starsHeight = oilLevel ? stars_->height() + 2 : 0;
    // Centres the name, with its stars if there are any, in what the header has of the coloured
    // band. A text 24 high without stars lands at (80 - 24) / 2 - 2 = 26, or at 15 when a heading
    // has moved the header down by 22.
    name_->setY((BAND - header_->y() - name_->textHeight() - starsHeight) / 2 - 2);
    header_->add(name_);
    if (!oilLevel)
        return;
    stars_->setPosition(name_->x() + 3, name_->y() + name_->textHeight() + 4);
    header_->add(stars_);
}

void ItemTipView::addText(const std::string& html) {
    // An empty text would still take a field and a gap in the column.
    if (html.empty())
        return;
    // usedTexts_ never passes the size of texts_, so at most one new field is needed per call.
    if (usedTexts_ == texts_.size()) {
        texts_.push_back(BaseTextField::styled("ItemTipUI.text"));
    }
    const Ref<BaseTextField> text = texts_[usedTexts_++];
    text->fitHtml(html);
    body_->add(text);
}

void ItemTipView::addSkillStone(const ItemTemplateRecord& kind) {
    if (!FeatureGate::isVisable(FunctionRightIds::SKILL_STONE) || !SkillStoneWeaponUtil::isWeaponItem(item_, &kind))
        return;
    const std::string stone = ItemInstanceRecord::getAddonProByKey(item_, GamePropertyKeys::WEAPON_SKILL_NAME);
    const Ref<Sprite> section = make<Sprite>();
    if (stone.empty())
        addRow(*section, "weaponskill_tag", lang("skillStone_weaponTipNoStone"), QualityColors::GRAY,
               FontSizes::FONT_SIZE_NORMAL);
    else
        addRow(*section, "weaponskill_tagWithStone", lang("skillStone_weaponTipWithStone", {stone}),
               QualityColors::PURPLE, FontSizes::FONT_SIZE_NORMAL);
    body_->add(section);
}

void ItemTipView::addGems() {
    if (!FeatureGate::isVisable(FunctionRightIds::GEMSTONE))
        return;
    // The row number also picks the title and the gem picture in addSockets().
    addSockets("0", ItemInstanceRecord::getSpecProByKey(item_, GamePropertyKeys::SKY_JEWEL));
    addSockets("1", ItemInstanceRecord::getSpecProByKey(item_, GamePropertyKeys::LAND_JEWEL));
}

// Each socket has a number: 0 or -1 while it is closed, 1 while it is empty, else the gem's template.
void ItemTipView::addSockets(const std::string& row, const std::string& sockets) {
    const Ref<Sprite> section = make<Sprite>();
    for (const std::string& socket : split(sockets, ",")) {
        const int gemId = toInt(socket);
        if (gemId == 1)
            addRow(*section, "gem_noGemStone", lang("GemStone_weaponTipNoStone"), QualityColors::GRAY,
                   FontSizes::FONT_SIZE_SMALLL_BEST);
        // Leaves out closed sockets, and the empty one that has just got its row. Of "0,1,305" the
        // first gives nothing, the second a gray row and the third a gem.
        if (gemId <= 1)
            continue;
        const Ref<ItemTemplateRecord> gem =
            controllers().item().getItemTemplate(gemId, {this, &ItemTipView::gemArrived});
        // Until the template is here the row stands without a name, in white. As a set, this holds
        // a gem that sits in two sockets only once.
        if (!gem)
            awaitedGems_.insert(gemId);
        addRow(*section, "gem_gemStone" + row, lang("skillStone_weaponTipWithStone", {gem ? gem->name : ""}),
               gem ? QualityColors::getColorByType(gem->color) : QualityColors::WHITE,
               FontSizes::FONT_SIZE_SMALLL_BEST);
    }
    // The title waits until the rows are known, so that a row with nothing but closed sockets gets
    // none. It still stands above them, as the section is added after it.
    if (!section->childCount())
        return;
    addText(StringUtil::styleStr(lang("GemStone_title_" + row), QualityColors::ORANGE, FontSizes::FONT_SIZE_NORMAL));
    body_->add(section);
}

void ItemTipView::gemArrived(const Ref<ItemTemplateRecord>& gem) {
    // Only a gem that was awaited counts, and only the last of them redraws: with 305 and 410
    // open, the first arrival changes nothing and the second renders everything anew.
    if (awaitedGems_.erase(gem->templateId) && awaitedGems_.empty())
        controllers().item().getItemTemplate(item_->templateId, {this, &ItemTipView::render});
}

void ItemTipView::layoutContent() {
    double height = 0;
    for (const Ref<DisplayObject>& section : body_->children()) {
        section->setY(height);
        height += section->height() + SECTION_GAP;
    }
    // Takes off the gap behind the last section: heights of 40 and 20 give 64 - 2 = 62. With no
    // sections the result would be -2, hence the lower bound.
    height = std::max(height - SECTION_GAP, 0.0);
    const double room = StageLayers::WIN_HEIGHT - HEADER_HEIGHT - OUTSIDE;
    // Must be decided before the height is cut to the room, after which it could never exceed it.
    isPinned_ = height > room;
    height = std::min(height, room);
    scrollList_->setVisible(isPinned_);
    if (isPinned_) {
        scrollList_->add(body_);
        scrollList_->setViewportSize(TIP_WIDTH - 4, int(height));
        scrollList_->reset();
        // The scroll list already starts below the header, so the body sits at 0 in it, but at
        // HEADER_HEIGHT when it hangs in the panel.
        body_->setY(0);
        header_->add(closeButton_);
    } else {
        add(body_);
        body_->setY(HEADER_HEIGHT);
    }
    SkinResources::drawByScaleBitmap("component_bg_tips", drawing(), TIP_WIDTH, int(HEADER_HEIGHT + height + BOTTOM));
}

#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/data/ItemInstanceRecord.h"
#include "runtime/display/Sprite.h"

#include <cstdint>
#include <set>

class BaseTextField;
class Button;
class DraugStarBar;
class ScrollList;
struct ItemTemplateRecord;
struct PetInfoRecord;

// The panel that describes an item, and its lines of rich text for windows that show a part of it. To show an item
// where the finger is, call the ItemTipManager.
class ItemTipView : public Sprite, public IMouseBlocker {
public:
    static constexpr int TIP_WIDTH = 260;

    explicit ItemTipView(const std::string& heading = ""); // a line above the name

    // As for ItemTipManager::show. Until the server has told about its kind, the panel is empty.
    void show(ItemInstanceRecord* item, int bagId, const std::string& ownerName = "");
    void hide();
    bool pinned() const { return isPinned_; } // too long for the window: it is scrolled, and closed with a button

    // ---- Lines of text

    using Props = std::vector<PropertyPair>;
    using Keys = std::vector<int>; // which properties to show; all when it is empty

    // "name:value" for each property, in their order. What the player does not meet yet is red; `general` is the one
    // who would use the item, by default the selected one. Without keys the last line ends with a "<br>" too.
    static std::string getPropertyText(const Props& props, const Keys& keys = {},
                                       const PetInfoRecord* general = nullptr, int bagId = -1);
    // Of a template. Properties without a name are left out here and below.
    static std::string getTmpSpecAttrs(const Props& props, uint32_t colour = 0xFFFFFF, int kind = 0, int bagId = -1);
    static std::string getAddonAttrs(const Props& props, const Keys& keys = {});

    // One line of a draug, empty where it has none. With `percent` the value counts hundredths of a percent.
    static std::string getDraugBaseAttStr(const ItemInstanceRecord* item, int index, bool percent);
    static std::string getDraugAttrByAttInfoData(const PropertyPair& prop, const std::string& draugType,
                                                 uint32_t colour, bool percent);

private:
    void render(const Ref<ItemTemplateRecord>& kind);
    void showName(const ItemTemplateRecord& kind);
    void addText(const std::string& html);
    void addSkillStone(const ItemTemplateRecord& kind);
    void addGems();
    void addSockets(const std::string& row, const std::string& sockets); // of the sky ("0") or of the land ("1")
    void gemArrived(const Ref<ItemTemplateRecord>& gem);
    void clearContent();
    void layoutContent();

    Ref<ItemInstanceRecord> item_;
    int bagId_ = 0;
    std::string ownerName_;
    std::set<int> awaitedGems_; // whose names are still to come
    bool isPinned_ = false;

    const Ref<Sprite> header_ = make<Sprite>();
    const Ref<BaseTextField> name_;
    const Ref<DraugStarBar> stars_;
    const Ref<Button> closeButton_;
    const Ref<Sprite> body_ = make<Sprite>(); // the sections, from the top down
    const Ref<ScrollList> scrollList_;
    std::vector<Ref<BaseTextField>> texts_; // for the sections; there are as many as an item has ever needed
    size_t usedTexts_ = 0;
};

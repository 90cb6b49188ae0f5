/*
 * Sets up what tests of item displays share: styles, texts, pictures, and records made in one
 * line. The constructor registers the resources and empties the item controller; the destructor
 * empties the controllers that tests write to. A test can hand a cell an item whose kind is still
 * unknown, by item() alone, or make the kind known before or after with know().
 */
#include "tests/game/widgets/ItemFixture.h"

#include "core/res/SkinResources.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"

// A test's own texts are appended to the dialog texts, so it can add labels without repeating
// these.
ItemFixture::ItemFixture(const std::string& texts)
    : resources("<ItemTipUI.name w='180' size='28'/><ItemTipUI.text w='240' size='20'/><Menu.text size='20'/>"
                "<alertui.content w='600' h='30'/><alertui.yesBtn x='300' y='150'/><alertui.noBtn x='500' y='150'/>",
                "<alertyes text='Yes'/><alertno text='No'/>" + texts),
      items(controllers().item()) {
    // Pictures are made up by size alone. The 88 of the grid matters: tests count on it for the
    // width of a cell and for the points they tap.
    Resources::addPicture("component_grid_bg", 88, 88);
    Resources::addPicture("component_grid_lock", 88, 88);
    Resources::addPicture("component_grid_depress", 88, 88);
    Resources::addPicture("component_bg_tips", 264, 390);
    Resources::addPicture("component_tip_tipbg", 166, 192);
    Resources::addPicture("alert_bg", 960, 200);
    Resources::addPicture("component_btn_up1", 120, 40);
    Resources::addPicture("component_btn_up3", 120, 40);
    Resources::addPicture("component_close_btn_light", 50, 50);
    SkinResources::init();
    // The controller is shared, and a kind still known from elsewhere would let a cell show its
    // item too early.
    items.clear();
}

// These objects outlive the fixture, so levels, rights and dimmed slots would otherwise reach the
// next test. The rights go back to a full-length set, as a test may have replaced it with a
// shorter one.
ItemFixture::~ItemFixture() {
    controllers().item().clear();
    controllers().pet().clear();
    controllers().playerProps().playerPropMap.clear();
    controllers().right().rightFlags = BitSet(FunctionRightIds::_SIZE);
    BagPackIds::NEED_LEVEL_ITEM.clear();
}

// Only builds the record and tells nobody, so a test can choose when it arrives. The name follows
// from the id: 7 gives "Kind 7".
Ref<ItemTemplateRecord> ItemFixture::kind(int id, int type, const Props& specProps) {
    const auto made = make<ItemTemplateRecord>();
    made->templateId = id;
    made->type = type;
    made->name = "Kind " + std::to_string(id);
    made->specProps = specProps;
    return made;
}

Ref<ItemTemplateRecord> ItemFixture::know(int id, int type, const Props& specProps) {
    const Ref<ItemTemplateRecord> known = kind(id, type, specProps);
    // Goes in by the same call that tests use for a late arrival, so cells already waiting for
    // this kind are served too.
    items.addItemTemplates({known});
    return known;
}

// The item names its kind by id only, which need not be known yet.
Ref<ItemInstanceRecord> ItemFixture::item(int kindId, int amount, const Props& specProps, const Props& addonProps) {
    const auto made = make<ItemInstanceRecord>();
    made->templateId = kindId;
    made->amount = amount;
    made->specProps = specProps;
    made->addonProps = addonProps;
    return made;
}

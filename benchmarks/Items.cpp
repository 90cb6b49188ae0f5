/*
 * Measures how fast a bag page takes new items and how fast the tip of an item is shown. BagPage
 * registers templates, makes an instance of each and puts sixty cells on the stage. Its two
 * actions then alternate between halves of the items, so that a run does not repeat the item shown
 * just before.
 */
#include "benchmarks/Figures.h"
#include "core/res/PackedImages.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/StageLayers.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/BagItemCell.h"
#include "game/widgets/ItemTipManager.h"
#include "runtime/display/Stage.h"

namespace {

using Keys = GamePropertyKeys;

Ref<Picture> square(uint32_t colour) {
    const Ref<Picture> picture = make<Picture>(88, 88);
    picture->fill(picture->area(), colour);
    return picture;
}

// A page of 60 items, all of which change.
struct BagPage {
    BagPage() {
        ResourceStore::readResData(PackedImages::write({{"component_grid_bg", square(0xFF302010)},
                                                        {"component_grid_depress", square(0x20FFFFFF)},
                                                        {"component_bg_tips", square(0xFF100804)}}));
        SkinResources::init();
        // Twice as many kinds as cells, so the two halves have no item in common.
        for (int kind = 0; kind < 120; ++kind) {
            const auto known = make<ItemTemplateRecord>();
            known->templateId = kind;
            known->type = ItemTypes::EQUIP;
            known->name = "Sword of the river";
            known->specProps = {{Keys::EQUIP_NEED_LEVEL, "1"}, {Keys::EQUIP_NEED_JOB, "0"}};
            items.addItemTemplates({known});
            const auto item = make<ItemInstanceRecord>();
            item->templateId = kind;
            // Starts at two and differs for each kind, so the amounts change along with the items.
            item->amount = kind + 2;
            item->baseProps = {{Keys::PHY_ATTACK, "320"}, {Keys::PHY_DEFENCE, "120"}, {Keys::CRIT, "40"}};
            held.push_back(item);
        }
        for (int i = 0; i < 60; ++i) {
            const auto cell = make<BagItemCell>();
            // Ten columns and six rows, 92 apart for pictures of 88. The last cell ends at 916 by
            // 548, inside the stage.
            cell->setPosition(i % 10 * 92, i / 10 * 92);
            cell->setState(ItemTypes::OPEN);
            cells.push_back(cell);
            stage.add(cell);
        }
    }
    // The controller is shared and outlives the page, so the templates have to be taken out again
    // for the next one.
    ~BagPage() { items.clear(); }

    void fill() {
        // Switches between 0 and 60: cell 5 gets item 65, then item 5, then 65 again. The highest
        // index is 59 + 60 = 119, the last item held.
        turn = 60 - turn;
        for (int i = 0; i < 60; ++i)
            cells[i]->setData(held[i + turn]);
        stage.paintFrame();
    }
    void showTip() {
        turn = 60 - turn;
        // Shows items 60 and 0 by turns.
        ItemTipManager::show(held[turn], BagPackIds::STORE);
        stage.paintFrame();
    }

    Stage stage{960, 640};
    const Ref<StageLayers> layers = make<StageLayers>(&stage);
    ItemBagController& items = controllers().item();
    std::vector<Ref<ItemInstanceRecord>> held;
    std::vector<Ref<BagItemCell>> cells;
    int turn = 0;
};

const Figure itemPage("item-page", "ms", atMost(5), [] {
    BagPage page;
    return milliseconds([&] { page.fill(); });
});

const Figure itemTip("item-tip", "ms", atMost(2), [] {
    BagPage page;
    return milliseconds([&] { page.showTip(); });
});

} // namespace

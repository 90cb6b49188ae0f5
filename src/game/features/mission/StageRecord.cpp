/*
 * Reads a stage from a server message and looks up its bonus items among the item kinds known so
 * far. The stage keeps only ids, so a kind that arrives later shows up at the next call without a
 * change to the record.
 */
#include "game/features/mission/StageRecord.h"

#include "core/config/QualityColors.h"
#include "core/utils/Html.h"
#include "game/data/PropertyPair.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"

#include <algorithm>

namespace {

const std::map<int, Ref<ItemTemplateRecord>>& kinds() {
    return controllers().item().itemTmplMap;
}

} // namespace

Ref<StageRecord> StageRecord::read(ByteReader& body) {
    const Ref<StageRecord> stage = make<StageRecord>();
    stage->id = body.readInt();
    stage->name = body.readUTF();
    stage->costPhy = body.readInt();
    stage->state = body.readInt();
    stage->stars = body.readInt();
    stage->icon = body.readUTF();
    // Values without a use still have to be read, here and in the last list, or whatever follows
    // in the message would be read from the wrong place.
    body.readShort(); // without a use, as the next one
    body.readShort();
    stage->bonusItemIds = body.readList(&ByteReader::readInt);
    body.readList(PropertyPair::read);
    return stage;
}

// A stage without bonus items counts as known.
bool StageRecord::knowsBonus() const {
    return std::ranges::all_of(bonusItemIds, [](int id) { return kinds().contains(id); });
}

void StageRecord::askForBonus(const ItemBagController::TemplateAnswer& later) const {
    for (const int id : bonusItemIds)
        if (!kinds().contains(id))
            controllers().item().getItemTemplate(id, later);
}

std::vector<std::string> StageRecord::bonusNames(int size) const {
    std::vector<std::string> names;
    for (const int id : bonusItemIds) {
        const auto kind = kinds().find(id);
        if (kind == kinds().end())
            continue;
        const std::string name =
            Html::coloured(Html::plain(kind->second->name), QualityColors::getColorByType(kind->second->color), size);
        // Compares the finished rich text: two ids with the same name and colour give one entry,
        // the same name in two colours gives two.
        if (std::ranges::find(names, name) == names.end())
            names.push_back(name);
    }
    return names;
}

/*
 * Answers what the panel, the card and the price want to know of a draug from two sources. Its own
 * item record holds the lines that are awake, the lock bits and the id, while the template of its
 * kind holds type, name and colour. Lines are counted from 0. The texts are built on isActive, so
 * a sleeping line gives an empty string before its property is read.
 */
#include "game/features/draug/DraugInfo.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/draug/DraugController.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/ItemTipView.h"
#include "runtime/base/Numbers.h"

using Keys = GamePropertyKeys;

namespace {

Ref<ItemTemplateRecord> kindOf(const ItemInstanceRecord* draug) {
    return draug ? controllers().item().getItemTemplate(draug->templateId) : nullptr;
}

// The lookup key joins type and property, so property 15 of type 2 is asked for as "type2prop15".
bool isPercent(const ItemInstanceRecord& draug, int line) {
    return controllers().draug().isPercentProp("type" + DraugInfo::typeOf(&draug) + "prop" +
                                               std::to_string(draug.baseProps[size_t(line)].key));
}

// Reads baseProps without a check, so the caller must know that the line is active. Without a
// known range, or with the value at its maximum, nothing is added.
std::string rangeOf(const ItemInstanceRecord& draug, int line) {
    const PropertyPair& prop = draug.baseProps[size_t(line)];
    const DraugRefreshValueRecord* range = controllers().draug().getRefreshValue(DraugInfo::typeOf(&draug), prop.key);
    if (!range || toInt(prop.value) == range->maxValue)
        return "";
    // Percent bounds come in hundredths: 250 and 1000 are shown as 2.5 and 10.
    return isPercent(draug, line)
               ? ResourceStore::getLang("draugSuccintItem_pro1", {range->minValue / 100, range->maxValue / 100})
               : ResourceStore::getLang("draugSuccintItem_pro2", {range->minValue, range->maxValue});
}

} // namespace

std::string DraugInfo::typeOf(const ItemInstanceRecord* draug) {
    return ItemTemplateRecord::getSpecProByKey(kindOf(draug), Keys::DRAUG_TYPE);
}

std::string DraugInfo::nameOf(const ItemInstanceRecord* draug) {
    const Ref<ItemTemplateRecord> kind = kindOf(draug);
    return kind ? Html::coloured(Html::plain(kind->name), QualityColors::getColorByType(kind->color)) : "";
}

std::string DraugInfo::idOf(const ItemInstanceRecord* draug) {
    return ItemInstanceRecord::getSpecProByKey(draug, Keys::ITEM_UUID);
}

// Only awake lines have an entry in baseProps. A negative line becomes a huge size_t and counts as
// asleep.
bool DraugInfo::isActive(const ItemInstanceRecord* draug, int line) {
    return draug && size_t(line) < draug->baseProps.size();
}

bool DraugInfo::isLocked(const ItemInstanceRecord* draug, int line) {
    return toInt(ItemInstanceRecord::getAddonProByKey(draug, Keys::DRAUG_LOCK_VALUE)) & 1 << line;
}

int DraugInfo::countLocks(const ItemInstanceRecord* draug) {
    int locks = 0;
    for (int line = 0; line < MOST; ++line)
        locks += isLocked(draug, line);
    return locks;
}

bool DraugInfo::canLock(const ItemInstanceRecord* draug, int line) {
    // The line's own lock is left out, so a locked line can be opened again. With three active
    // lines and one other lock, 1 + 1 < 3 allows it; with two other locks, 2 + 1 < 3 fails.
    const int others = countLocks(draug) - isLocked(draug, line);
    return isActive(draug, line) && size_t(others) + 1 < draug->baseProps.size();
}

std::string DraugInfo::text(const ItemInstanceRecord* draug, int line) {
    return isActive(draug, line) ? ItemTipView::getDraugBaseAttStr(draug, line, isPercent(*draug, line)) : "";
}

std::string DraugInfo::textWithRange(const ItemInstanceRecord* draug, int line) {
    return isActive(draug, line) ? text(draug, line) + Html::coloured(rangeOf(*draug, line), QualityColors::WHITE2)
                                 : "";
}

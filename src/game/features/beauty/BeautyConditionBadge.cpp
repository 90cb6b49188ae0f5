/*
 * Builds a badge from three pictures, centred on the ground picture: the ground itself, the words
 * of the condition, and a fixed line below them.
 */
#include "game/features/beauty/BeautyConditionBadge.h"

#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"

BeautyConditionBadge::BeautyConditionBadge(const std::string& condition) {
    const Ref<SkinBitmap> ground = make<SkinBitmap>("beauty_act_conditiongetbg");
    const Ref<SkinBitmap> words = make<SkinBitmap>(condition);
    const Ref<SkinBitmap> get = make<SkinBitmap>("beauty_act_conditionget");
    words->setY(14);
    get->setY(60);
    // The ground comes first so that the words are drawn over it.
    for (const Ref<SkinBitmap>& part : {ground, words, get}) {
        centre(*part, *ground);
        add(part);
    }
}

/*
 * Reads a tavern hero from the server's bytes and answers questions about him from the fields
 * read. Whatever has no field of its own, such as the id of his template, is looked up in props by
 * key at each call.
 */
#include "game/features/tavern/TavernCollectionHeroRecord.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "runtime/base/Numbers.h"

int TavernCollectionHeroRecord::templateId() const {
    return toInt(getExtAttrInfo(GamePropertyKeys::TEMPLATE_ID));
}

std::string TavernCollectionHeroRecord::nameText(int size) const {
    // The kind picks the sentence, so a hero of kind FOOD uses the text tavernPetItem_heroName2.
    return ResourceStore::getHtmlLang("tavernPetItem_heroName" + std::to_string(kind),
                                      {Html::coloured(Html::plain(name), QualityColors::getColorByType(color), size)});
}

void TavernCollectionHeroRecord::readHero(ByteReader& body) {
    name = body.readUTF();
    // Not kept, but it must be read, or kind and all that follows would be taken one byte too
    // early.
    body.readByte(); // man or woman
    kind = body.readByte();
    icon = body.readUTF();
    color = body.readByte();
    props = body.readList(PropertyPair::read);
}

Ref<TavernCollectionHeroRecord> TavernCollectionHeroRecord::read(ByteReader& body) {
    const auto hero = make<TavernCollectionHeroRecord>();
    hero->readHero(body);
    return hero;
}

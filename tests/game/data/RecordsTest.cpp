/*
 * Writes messages field by field, as the server sends them, and reads them back through the record
 * classes. Reading a whole message has to leave no byte over, since the next record starts right
 * there. Messages cut short and lists with untrue counts are tried as well, and so is the search
 * for a property by its key.
 */
#include "core/Host.h"
#include "game/config/GamePropertyKeys.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/data/PetInfoRecord.h"
#include "game/data/PlayerListRowRecord.h"
#include "game/data/ShopGoodsRecord.h"

#include <gtest/gtest.h>

namespace {

// A list is a short count followed by a short key and a text for each pair. The same writer is
// returned, so a call can be chained.
ByteWriter& writeProps(ByteWriter& message, const std::vector<PropertyPair>& props) {
    message.writeShort(static_cast<int>(props.size()));
    for (const PropertyPair& prop : props)
        message.writeShort(prop.key).writeUTF(prop.value);
    return message;
}

Bytes itemMessage() {
    ByteWriter message;
    // Index, template, amount and price come first, followed by the special, the base and the
    // addon properties. The last list is empty but still has its count.
    message.writeShort(3).writeInt(70'001).writeShort(12).writeInt(450);
    writeProps(message, {{GamePropertyKeys::ITEM_UUID, "00000001000000ff"}, {GamePropertyKeys::ENHANCE_LEVEL, "20"}});
    writeProps(message, {{GamePropertyKeys::HP_MAX, "300"}});
    return writeProps(message, {}).bytes();
}

} // namespace

TEST(Records, AreReadInTheOrderOfTheirFields) {
    const Bytes message = itemMessage();
    ByteReader body(message);
    const Ref<ItemInstanceRecord> item = ItemInstanceRecord::read(body);
    EXPECT_EQ(body.remaining(), 0);
    EXPECT_EQ(item->index, 3);
    EXPECT_EQ(item->templateId, 70'001);
    EXPECT_EQ(item->amount, 12);
    EXPECT_EQ(item->price, 450);
    EXPECT_EQ(ItemInstanceRecord::getSpecProByKey(item, GamePropertyKeys::ITEM_UUID), "00000001000000ff");
    EXPECT_EQ(item->baseProps, (std::vector<PropertyPair>{{GamePropertyKeys::HP_MAX, "300"}}));
    EXPECT_TRUE(item->addonProps.empty());
}

TEST(Records, EndWithTheirMessage) {
    const Bytes message = itemMessage();
    // Tries each length from nothing to one byte short of the whole. None may yield a half-filled
    // record.
    for (size_t length = 0; length < message.size(); ++length) {
        ByteReader cut(ByteView(message).first(length));
        EXPECT_THROW(ItemInstanceRecord::read(cut), DataError) << length;
    }
}

TEST(Records, ListsDoNotBelieveTheirCount) {
    const Bytes negative = ByteWriter().writeShort(-1).writeShort(7).bytes();
    ByteReader none(negative);
    EXPECT_TRUE(none.readList(PropertyPair::read).empty());
    // A count of -1 is an empty list that takes up only its own two bytes, so the 7 comes next.
    EXPECT_EQ(none.readShort(), 7);

    // Promises 32,767 pairs but holds one.
    const Bytes lying = ByteWriter().writeShort(32'767).writeShort(1).writeUTF("a").bytes();
    ByteReader tooMany(lying);
    EXPECT_THROW(tooMany.readList(PropertyPair::read), DataError);
}

TEST(Records, GeneralsAndPlayersOfTheOwnServerHaveShortNames) {
    ByteWriter message;
    message.writeInt(1).writeInt(2).writeByte(1).writeByte(0).writeUTF("Zhao.s12").writeShort(30).writeUTF("11001");
    // The later numbers are pairs of halves, high one first: 0 and 900 make the 900 of levelUpExp.
    message.writeByte(2).writeInt(80).writeInt(100).writeInt(0).writeInt(500).writeInt(0).writeInt(900);
    message.writeUTF("Thrust").writeUTF("hits a row").writeInt(10).writeInt(20).writeInt(30);
    writeProps(message, {{GamePropertyKeys::HERO_COLOR, "4"}});
    // The row of a player follows in the same message, so it is read rightly only if the general
    // before it took exactly his own bytes.
    message.writeInt(1).writeInt(3).writeUTF("Liu.s13").writeShort(31).writeByte(2);
    writeProps(message, {});

    Host::instance().ownServerId = "s12";
    ByteReader body(message);
    const Ref<PetInfoRecord> pet = PetInfoRecord::read(body);
    const Ref<PlayerListRowRecord> player = PlayerListRowRecord::read(body);
    // Cleared before the checks, so the names must have been shortened while reading. "Zhao.s12"
    // loses its ending, while "Liu.s13" belongs to another server and keeps it.
    Host::instance().ownServerId.clear();

    EXPECT_EQ(body.remaining(), 0);
    EXPECT_EQ(pet->name, "Zhao");
    EXPECT_EQ(pet->hpMax, 100);
    EXPECT_EQ(pet->levelUpExp.toNumber(), 900);
    EXPECT_EQ(pet->intellect, 20);
    EXPECT_EQ(pet->uniqueSkill, 30);
    EXPECT_EQ(GamePropertyKeys::getPropByKey(pet->props, GamePropertyKeys::HERO_COLOR), "4");
    EXPECT_EQ(player->roleName, "Liu.s13");
    EXPECT_EQ(player->sex, 2);
}

TEST(Properties, AreFoundByTheirFirstPair) {
    const std::vector<PropertyPair> props = {{1, "a"}, {2, "b"}, {2, "c"}};
    // Key 2 is there twice, and the first pair wins. A missing key gives an empty text.
    EXPECT_EQ(PropertyPair::getProByKey(props, 2), "b");
    EXPECT_EQ(PropertyPair::getProByKey(props, 3), "");

    const Bytes number = ByteWriter().writeInt(5'001).writeInt(-120).bytes();
    ByteReader body(number);
    // Here key and value are both sent as whole ints, and the value is turned into text.
    EXPECT_EQ(PropertyPair::readNumber(body), (PropertyPair{GamePropertyKeys::LEVEL, "-120"}));

    const Ref<ShopGoodsRecord> goods = make<ShopGoodsRecord>();
    goods->specProps = props;
    // Goods of the shop can be searched with the same function as items.
    EXPECT_EQ(ItemInstanceRecord::getSpecProByKey(goods, 1), "a");
    // A missing record is searched like an empty one, so callers need no check of their own.
    EXPECT_EQ(ItemInstanceRecord::getBaseProByKey(nullptr, 1), "");
    EXPECT_EQ(ItemTemplateRecord::getSpecProByKey(nullptr, 1), "");
}

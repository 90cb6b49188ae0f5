#pragma once
#include "game/data/ItemTemplateRecord.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemTypes.h"
#include "tests/support/GameServer.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

// For tests of what shows items: a server that is asked about them, and items made in a line.
class ItemFixture : public LayersFixture {
protected:
    explicit ItemFixture(const std::string& texts = "");
    ~ItemFixture() override;

    using Props = std::vector<PropertyPair>;
    static Ref<ItemTemplateRecord> kind(int id, int type, const Props& specProps = {});
    Ref<ItemTemplateRecord> know(int id, int type, const Props& specProps = {}); // the client knows it, too
    static Ref<ItemInstanceRecord> item(int kindId, int amount = 1, const Props& specProps = {},
                                        const Props& addonProps = {});

    const Resources resources;
    ItemBagController& items;
    GameServer server;
};

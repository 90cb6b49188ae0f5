#pragma once
#include "core/ui/core/PromptPopup.h"
#include "game/data/ShopGoodsRecord.h"

class BaseTextField;
class IconHeadItem;
struct ItemTemplateRecord;

// Asks how many of one kind of goods the player wants to buy, up to what the player's gold is enough for.
class SingleGoodsBuyDialog : public PromptPopup {
public:
    explicit SingleGoodsBuyDialog(const Ref<ShopGoodsRecord>& goods);

    void hide() override;

private:
    void onTemplateLoaded(const Ref<ItemTemplateRecord>& kind);

    int getMaxNum() const;
    int count() const; // an empty field counts as 1
    void changeCallBack();
    void focusOutCallBack();
    void showTotal();
    void buy();

    const Ref<ShopGoodsRecord> goods_;
    const Ref<Sprite> content_;
    const Ref<IconHeadItem> icon_;
    const Ref<BaseTextField> name_, desc_, total_, count_;
};

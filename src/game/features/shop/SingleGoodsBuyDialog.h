#pragma once
#include "core/ui/core/PromptPopup.h"
#include "game/data/ShopGoodsRecord.h"

class BaseTextField;
class IconHeadItem;
struct ItemTemplateRecord;

// One kind of goods, and how many of them the player wants: not more than his gold is enough for.
class SingleGoodsBuyDialog : public PromptPopup {
public:
    explicit SingleGoodsBuyDialog(const Ref<ShopGoodsRecord>& goods);

    void hide() override;

private:
    Ref<BaseTextField> addText(const std::string& styleName, const std::string& key = "");
    void onTemplateLoaded(const Ref<ItemTemplateRecord>& kind);

    int getMaxNum() const;
    int count() const; // nothing typed is 1
    void changeCallBack();
    void focusOutCallBack();
    void showTotal();
    void buy();

    const Ref<ShopGoodsRecord> goods_;
    const Ref<Sprite> content_;
    const Ref<IconHeadItem> icon_;
    const Ref<BaseTextField> name_, desc_, total_, count_;
};

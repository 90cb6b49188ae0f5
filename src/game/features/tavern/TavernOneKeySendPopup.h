#pragma once
#include "game/features/tavern/TavernHeroData.h"
#include "game/features/tavern/TavernOneKeyPopupBase.h"

class BaseTextField;
struct Offer;

// Lets all teachers of the ticked values teach one general. Shows before what that brings and costs.
class TavernOneKeySendPopup : public TavernOneKeyPopupBase {
public:
    TavernOneKeySendPopup();

    void setData(const TavernHeroData& general, const std::vector<Ref<TavernHeroRecord>>& heroes);

protected:
    void onChange() override;
    void confirm() override;

private:
    Offer lessons() const;

    const Ref<BaseTextField> petName_;
    const Ref<BaseTextField> sendMaxLimit_;
    const Ref<BaseTextField> payCostText_;
    std::array<Ref<BaseTextField>, BOXES> attributes_;
    std::array<Ref<BaseTextField>, BOXES> gains_;
    std::optional<TavernHeroData> general_;
    std::vector<Ref<TavernHeroRecord>> heroes_;
    int64_t cost_ = 0; // of all lessons that are ticked, in coins
};

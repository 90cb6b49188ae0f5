#pragma once
#include "game/features/tavern/TavernHeroData.h"
#include "game/features/tavern/TavernOneKeyPopupBase.h"

// Lets all teachers of some values teach one general, and reckons before what that brings and costs.
class TavernOneKeySendPopup : public TavernOneKeyPopupBase {
public:
    TavernOneKeySendPopup();

    void setData(const TavernHeroData& general, const std::vector<Ref<TavernHeroRecord>>& heroes);

protected:
    void onChange() override;
    void confirm() override;

private:
    const Ref<BaseTextField> petName_;
    const Ref<BaseTextField> sendMaxLimit_;
    const Ref<BaseTextField> payCostText_;
    std::array<Ref<BaseTextField>, BOXES> attributes_;
    std::array<Ref<BaseTextField>, BOXES> gains_;
    std::optional<TavernHeroData> general_;
    std::vector<Ref<TavernHeroRecord>> heroes_;
};

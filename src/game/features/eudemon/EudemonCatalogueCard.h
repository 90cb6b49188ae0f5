#pragma once
#include "core/ui/core/TipArea.h"
#include "game/features/eudemon/EudemonTemplateRecord.h"

class Effect;

// A kind of eudemon in the catalogue. Holding the card shows a tip about its souls.
class EudemonCatalogueCard : public TipArea {
public:
    explicit EudemonCatalogueCard(const Ref<EudemonTemplateRecord>& kind);
    ~EudemonCatalogueCard() override;

    void play();
    void stop();

private:
    const Ref<EudemonTemplateRecord> kind_;
    const Ref<Sprite> stage_ = make<Sprite>();
    Ref<Effect> effect_;
};

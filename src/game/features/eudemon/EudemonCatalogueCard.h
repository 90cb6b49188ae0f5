#pragma once
#include "core/ui/core/TipArea.h"
#include "game/features/eudemon/EudemonTemplateRecord.h"

class Effect;

// A kind of eudemon in the catalogue. It explains its souls while it is held.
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

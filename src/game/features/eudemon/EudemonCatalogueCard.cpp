/*
 * Builds one card of the catalogue: a background, a layer for the moving effect, a mark near the
 * upper right corner, and the name above the description. Texts and tip are made once in the
 * constructor. The effect comes and goes with play() and stop(), so a card can be kept without one
 * while it is out of sight.
 */
#include "game/features/eudemon/EudemonCatalogueCard.h"

#include "core/ani/Effect.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"

#include <utility>

namespace {

constexpr double MARK_EDGE = 10;

std::string line(const std::string& key, const std::string& html) {
    return ResourceStore::getHtmlLang("EudemonShowPanel_" + key, {html});
}

} // namespace

EudemonCatalogueCard::EudemonCatalogueCard(const Ref<EudemonTemplateRecord>& kind) : kind_(kind) {
    const auto ground = make<SkinBitmap>("eudemon_EudemonShowPanel_BG");
    add(ground);
    stage_->setPosition(ResourceStore::getStyle("EudemonItem_effectLayout").place());
    add(stage_);
    const auto mark = make<SkinBitmap>("eudemon_recommend");
    // With a background 300 wide and a mark 60 wide, x is 300 - 60 - 10 = 230.
    mark->setPosition(ground->width() - mark->width() - MARK_EDGE, MARK_EDGE);
    add(mark);

    const Point place = ResourceStore::getStyle("EudemonItem_txtLayout").place();
    double y = place.y;
    const std::string name = Html::plain(kind->name);
    for (const std::string& html :
         {line("eudemonName", Html::coloured(name, QualityColors::getColorByType(kind->color))),
          line("desc", kind->desc)}) {
        const auto text = BaseTextField::styled("EudemonItem_itemcolor");
        text->fitHtml(html);
        text->setPosition(place.x, y);
        add(text);
        // The next text starts where this one ends, so a name that takes more height pushes the
        // description down.
        y += text->height();
    }
    tip = line("eudemonName", name) + "<br>" + line("jingHun", kind->jingSoul) + "<br>" + line("qiHun", kind->qiSoul) +
          "<br>" + line("shenHun", kind->shenSoul);
}

EudemonCatalogueCard::~EudemonCatalogueCard() {
    stop();
}

void EudemonCatalogueCard::play() {
    // A running effect is left alone, so a page that was already previewed can be shown without
    // starting its effects again.
    if (effect_)
        return;
    effect_ = Effect::fetch();
    stage_->add(effect_);
    effect_->load(kind_->img);
}

void EudemonCatalogueCard::stop() {
    // The exchange empties effect_ before destroy() runs. A second stop() then finds nothing to
    // do, and a later play() fetches a new effect.
    if (const Ref<Effect> playing = std::exchange(effect_, nullptr))
        playing->destroy();
}

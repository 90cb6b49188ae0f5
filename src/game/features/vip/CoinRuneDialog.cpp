/*
 * Lays out the prompt for coin runes and passes on its taps, but decides nothing about prices or
 * rights. Its owner sets `used` and `batchUsed`, hands in numbers and rights through the setters,
 * and asks autoUseTicked what a tap is meant to use.
 */
#include "game/features/vip/CoinRuneDialog.h"

#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/tab/CheckBox.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/StringUtil.h"

namespace {

constexpr int BESIDE_BATCH = 330, ALONE = 400; // where the button for one stands

std::string inYellow(int amount) {
    return StringUtil::styleStr(std::to_string(amount), QualityColors::YELLOW, 0);
}

} // namespace

CoinRuneDialog::CoinRuneDialog()
    : times_(BaseTextField::styled("coinrune_times")), cost_(BaseTextField::styled("coinrune_cost")),
      gain_(BaseTextField::styled("coinrune_get")),
      autoUse_(make<CheckBox>(ResourceStore::getLang("coinruneCheckBox1"))),
      use_(make<Button>(ResourceStore::getLang("coinruneuse"))), useBatch_(make<Button>()) {
    const Ref<Sprite> content = make<Sprite>();
    // The content is moved by half of what the window has beyond its least width: 100 more make it
    // 50.
    content->setX((StageLayers::WIN_WIDTH - StageLayers::WIN_WIDTH_MIN) / 2.0);
    add(content);
    const Ref<LoadImage> rune = make<LoadImage>();
    rune->setStyleName("coinrune_embed");
    rune->load(ResourcePaths::getTalentIcon("coinrune"));
    autoUse_->setStyleName("coinrune_check");
    use_->setStyleName("coinrune_use");
    // `used` is read at the tap and not here, so the owner can set it after construction.
    use_->clickCallBack = {this, [this](Button&) { used(); }};
    useBatch_->setStyleName("coinrune_usebatch");
    useBatch_->clickCallBack = {this, [this](Button&) { batchUsed(); }};
    for (DisplayObject* child :
         std::initializer_list<DisplayObject*>{rune, times_, cost_, gain_, autoUse_, use_, useBatch_})
        content->add(child);
}

// `batch` is only the number on the button. CoinRunePanel passes at most 10, and with 7 left it
// passes 7.
void CoinRuneDialog::setTimes(int left, int total, int batch) {
    times_->fitHtml(ResourceStore::getLang("coinrune_times", {left, total}));
    useBatch_->setText(ResourceStore::getLang("coinruneusebatch", {batch}));
}

void CoinRuneDialog::setCostAndGain(int cost, int gain) {
    cost_->fitHtml(ResourceStore::getLang("coinrune_cost", {inYellow(cost)}));
    gain_->fitHtml(ResourceStore::getLang("coinrune_get", {inYellow(gain)}));
}

void CoinRuneDialog::setUseRights(bool batchAllowed, bool autoAllowed) {
    useBatch_->setVisible(batchAllowed);
    use_->setX(batchAllowed ? BESIDE_BATCH : ALONE);
    autoUse_->setVisible(autoAllowed);
}

// A hidden box does not count, even if its tick is still set from a time when it was allowed.
bool CoinRuneDialog::autoUseTicked() const {
    return autoUse_->visible() && autoUse_->selected();
}

void CoinRuneDialog::untickAutoUse() {
    autoUse_->setSelected(false);
}

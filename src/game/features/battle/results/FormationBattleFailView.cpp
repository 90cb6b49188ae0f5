/*
 * Adds one fixed rich text to the common formation window, 30 below the word of defeat and 50 to
 * the left of its edge.
 */
#include "game/features/battle/results/FormationBattleFailView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"

FormationBattleFailView::FormationBattleFailView() : FormationBattleResultView(false) {
    const auto tip = BaseTextField::styled("matrix_battleFailText");
    tip->fitHtml(ResourceStore::getHtmlLang("matrix_battleFailText"));
    addLine(tip, -50, 30);
}

/*
 * Builds a panel around one scrolling text field; the text is read once, in the constructor, and
 * stays the same afterwards.
 */
#include "game/features/divineweapons/ShenbingIntroView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/txt/ScrollTextArea.h"
#include "game/config/PanelIds.h"

ShenbingIntroView::ShenbingIntroView() {
    panelId = PanelIds::WEAPONFALLDOWNINTRO_UI;
    add(make<ScrollTextArea>(ResourceStore::getHtmlLang("weaponFallDownIntroUI_introText2"),
                             "WeaponFallDownIntroUI_arenTxt"));
}

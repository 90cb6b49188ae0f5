/*
 * Builds the page with the two sound switches, the links to web pages, the version and the list of
 * payment questions. The page reads the stored choices itself in showSettings but does not write
 * them: each switch goes out through a callback. The question boxes, their texts and their keys
 * are tied together by their index in LocalSettingKeys::checkBoxArr, so confirms_ must keep that
 * order. The box for all questions follows the single ones through showAll, and drives them
 * through switchAll.
 */
#include "game/features/settings/SettingsOptionsPage.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/sound/SoundManager.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/tab/ScrollSafeCheckBox.h"
#include "game/boot/PlatformRegistry.h"
#include "game/features/settings/GameSettingsData.h"
#include "game/features/settings/LocalSettingKeys.h"

#include <algorithm>

namespace {

constexpr int ROW = 40;
constexpr int VERSION_WIDTH = 400; // of the column in whose middle the version stands
constexpr int EDITION_X = 20;

// The key serves twice, as the text of the button and as the title that webOpened receives.
const struct {
    const char* page;
    const char* key;
    const char* style;
} WEB_PAGES[] = {{"web_home", "url_home", "SettingUI_b1"},
                 {"web_forum", "url_bbs", "SettingUI_b2"},
                 {"web_notice", "url_notice", "SettingUI_b3"},
                 {"web_about", "url_about", "SettingUI_b6"}};

} // namespace

SettingsOptionsPage::SettingsOptionsPage() {
    addFrame(*this, "setting_leftBg", "component_bg_embed");
    addFrame(*this, "setting_rightBg", "component_bg_embed");
    addText(*this, "SettingUI_title", "SettingUI_title");
    const auto addSwitch = [this](const char* key, const char* style, Callback<void(bool)>& switched) {
        const Ref<CheckBox> box = make<CheckBox>(ResourceStore::getLang(key));
        box->setStyleName(style);
        // switched is captured by reference and refers to the page's own member, not to a local of
        // the constructor. The tap therefore finds whatever callback the owner has set by then.
        box->clickCallBack = {this, [&switched](CheckBox& tapped) { switched(tapped.selected()); }};
        add(box);
        return box;
    };
    music_ = addSwitch("setting_soundCB", "SettingUI_SoundSetLabel1", musicSwitched);
    audio_ = addSwitch("setting_audioCB", "SettingUI_SoundSetLabel2", audioSwitched);
    versionLabel_ = addText(*this, "setting_verDesc", "setting_verdesc");
    version_ = addText(*this, "setting_verTitle");

    const bool hasWebPages = !PlatformRegistry::curPlatform().hideWebLinks();
    if (hasWebPages)
        for (const auto& [page, key, style] : WEB_PAGES)
            addButton(*this, style, key, {this, [=, this] { webOpened(page, key); }});
    // The third line is drawn only along with the web buttons; the names count from
    // setting_leftHline1.
    for (int line = 1; line <= (hasWebPages ? 3 : 2); ++line)
        add(make<SkinBitmap>("component_bg_line3", "setting_leftHline" + std::to_string(line)));
    addConfirms();
}

void SettingsOptionsPage::addConfirms() {
    addText(*this, "setting_payTitle", "setting_payTitle");
    all_ = make<CheckBox>(ResourceStore::getLang("setting_payCheckAll"));
    all_->setStyleName("setting_payCheckAll");
    all_->clickCallBack = {this, [this](CheckBox& box) { switchAll(box.selected()); }};
    add(all_);
    list_ = make<ScrollList>("setting_payScroller", this, false, true, true);
    for (size_t i = 0; i < LocalSettingKeys::checkBoxArr.size(); ++i) {
        // The text follows the place in the array and not the number in the key: index 9 is
        // MISTERY_FRESH, with the key "ck11" but the text "setting_checkBox10".
        const std::string text = ResourceStore::getLang("setting_checkBox" + std::to_string(i + 1));
        const Ref<CheckBox> box = make<ScrollSafeCheckBox>(text, "setting_payRow");
        box->setSelectedTextColor(ResourceStore::getStyle("setting_payCheckBoxColor").textColor());
        box->setNormalTextColor(QualityColors::GRAY);
        // The key is copied into the lambda, because i is gone when the tap comes. showAll follows
        // since one tap can complete or break the full set.
        box->clickCallBack = {this, [this, key = LocalSettingKeys::checkBoxArr[i]](CheckBox& tapped) {
                                  confirmSwitched(key, tapped.selected());
                                  showAll();
                              }};
        confirms_.push_back(box);
        list_->addListItem(box);
    }
    list_->layoutRows(ROW);
}

void SettingsOptionsPage::showSettings() {
    music_->setSelected(GameSettingsData::isMusicOn());
    audio_->setSelected(GameSettingsData::isAudioOn());
    // Both boxes still show the stored choices when sound is not open. Nothing on this page
    // enables them again.
    if (!SoundManager::isOpenSound()) {
        music_->setDisabled(true);
        audio_->setDisabled(true);
    }
    for (size_t i = 0; i < confirms_.size(); ++i)
        confirms_[i]->setSelected(GameSettingsData::isConfirmOn(LocalSettingKeys::checkBoxArr[i]));
    showAll();
}

void SettingsOptionsPage::switchAll(bool ask) {
    // Only boxes that differ are changed and reported: with 18 of 20 ticked, switching all on
    // calls confirmSwitched twice. The box for all needs no update here, as ask is its own state
    // and the others now agree with it.
    for (size_t i = 0; i < confirms_.size(); ++i)
        if (confirms_[i]->selected() != ask) {
            confirms_[i]->setSelected(ask);
            confirmSwitched(LocalSettingKeys::checkBoxArr[i], ask);
        }
}

void SettingsOptionsPage::showAll() {
    all_->setSelected(std::ranges::all_of(confirms_, [](const Ref<CheckBox>& box) { return box->selected(); }));
}

void SettingsOptionsPage::setVersion(const std::string& text) {
    version_->fitText(text);
    // Centres the version in its column: a width of 100 shifts it by (400 - 100) / 2 = 150. It
    // starts from the x of the style and not from the present one, so repeated calls do not add
    // up. The text must be set first, since the width depends on it.
    version_->setX(ResourceStore::getStyle("setting_verTitle").x + (VERSION_WIDTH - version_->width()) / 2);
}

// Replaces the label as well as the version and moves both to the same left edge. A later
// setVersion would centre its own text again but leave the label as it is here.
void SettingsOptionsPage::showEditionInfo() {
    versionLabel_->fitHtml(ResourceStore::getHtmlLang("setting_editionCompany"));
    version_->fitHtml(ResourceStore::getHtmlLang("setting_editionTitle"));
    versionLabel_->setX(EDITION_X);
    version_->setX(EDITION_X);
}

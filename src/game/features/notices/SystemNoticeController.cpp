/*
 * Takes decoded announcements and routes each to a banner, the chat, a dialog, the news box or the
 * settings window. Tips are sorted by their kind, popup notices by their displayMode. A question
 * from the server goes out as a dialog that carries the server's id, and clickHandler() returns
 * that id with the button. The assistant's options live in the settings panel, not here, so that
 * panel decides whether a list is the first one.
 */
#include "game/features/notices/SystemNoticeController.h"

#include "core/config/SceneTypeIds.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/utils/StringUtil.h"
#include "game/config/OpcodeTable.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/chat/ChatController.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/notices/FloatingNoticeBanner.h"
#include "game/features/notices/HelperHintDialog.h"
#include "game/features/notices/NewsBox.h"
#include "game/features/notices/SystemMessages.h"
#include "game/features/settings/SettingsPanel.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/base/Text.h"

namespace {

// Kinds of tips, each with its place. Tips of any other kind are shown in a dialog.
enum TipKind {
    // These numbers arrive in the message, so they must not be renumbered. Kinds without a name,
    // such as 2 or 5, end in the default case of showSystemTip().
    TIP_SYS_COMMON = 0,
    TIP_NOTICE = 1,
    TIP_SYS_IMPORTANT = 3,
    TIP_SYS_FAIL = 4,
    TIP_GM_NOTICE = 6,
    TIP_ACT_NOTICE = 7,
};

// Banners are held back during a story scene.
bool isStoryShown() {
    return views().curSceneType == SceneTypeIds::STROY;
}

void showInChat(const std::string& line) {
    controllers().chat().appendMessage(line, ChatConfig::CHANNEL_ALL, true);
}

void showInChat(const std::string& titleKey, const std::string& text) {
    showInChat(StringUtil::styleStr(ResourceStore::getLang(titleKey), 0xF76221) + StringUtil::styleStr(text));
}

// The chat has letters of one size, so every "size" in the markup is spoilt.
std::string withoutSizes(const std::string& text) {
    // The search runs on a lower-case copy while the pieces are cut from the original, so both
    // must have the same length. "a SIZE=9" is found at 2 and becomes "a size*=9"; text outside
    // the matches keeps its case.
    const std::string word = "size", lower = lowerCase(text);
    std::string changed;
    size_t begin = 0;
    for (size_t at; (at = lower.find(word, begin)) != std::string::npos; begin = at + word.size())
        changed += text.substr(begin, at - begin) + word + "*";
    return changed + text.substr(begin);
}

} // namespace

void SystemNoticeController::showSystemTip(const std::string& tip, int kind) {
    // Links are converted once, before the kinds part, so every place shows the same form.
    const std::string text = ChatConfig::formatLinkForClient(tip);
    switch (kind) {
    case TIP_SYS_COMMON:
        return showInChat(controllers().chat().formatChannelLine(ChatConfig::CHANNEL_ALL, text));
    case TIP_NOTICE:
        return showInChat("notice_tong", text);
    case TIP_SYS_IMPORTANT:
    case TIP_ACT_NOTICE:
        if (!isStoryShown())
            FloatingNoticeBanner::show(text);
        return;
    case TIP_SYS_FAIL:
        // PriceQuestion hears of the refusal before the tip appears. The default case and
        // askServerQuestion() tell it as well.
        PriceQuestion::onRefusal();
        return FloatingNotice::showFailTip(text);
    case TIP_GM_NOTICE:
        // A story scene suppresses only the banner; the line in the chat is written in either
        // case.
        if (!isStoryShown())
            FloatingNoticeBanner::showSys(text);
        return showInChat("notice_sys", withoutSizes(text));
    default:
        PriceQuestion::onRefusal();
        return AlertDialog::confirm(text);
    }
}

void SystemNoticeController::askServerQuestion(int dialogId, const std::string& text, const std::string& yesLabel,
                                               const std::string& noLabel) {
    PriceQuestion::onRefusal();
    // The dialog hands dialogId back to clickHandler(), so no question has to be remembered here.
    AlertDialog::askshow(text, {this, &SystemNoticeController::clickHandler}, dialogId, yesLabel, noLabel);
}

void SystemNoticeController::clickHandler(int dialogId, uint32_t button) {
    SystemMessages::CG_CONFIRM_DIALOG(dialogId, static_cast<int>(button));
}

void SystemNoticeController::showPopupNotice(const Ref<PopupNoticeRecord>& notice) {
    // A notice with any other mode is not shown.
    if (notice->displayMode == PopupNoticeRecord::NEWS_BOX)
        NewsBox::show(notice);
    if (notice->displayMode == PopupNoticeRecord::HELPER_HINT)
        views().mainHud().helperHint().showHint(notice);
}

void SystemNoticeController::showAssistantChecks(const std::vector<AssistantCheckRecord>& options) {
    // This is asked before the panel is used and remembered for the end: a late list still fills
    // the panel but does not open it.
    const bool isLate = AwaitedWindow<OpcodeTable::CG_ASSISTANT_PANEL>::takeLate(views().settings);
    SettingsPanel& settings = views().settings();
    // A panel that has its options only updates them; it is neither rebuilt nor shown by a further
    // list.
    if (!settings.assistantChecks.empty())
        return settings.updateAssistantChecks(options);
    settings.assistantChecks = options; // the server tells them once
    settings.buildAssistantChecks();
    if (!isLate && !settings.isOpen()) // the player may have begun to type there
        settings.show();
}

void SystemNoticeController::setAssistantCheckState(int checkId, int state) {
    views().settings.tell(&SettingsPanel::setAssistantCheck, checkId, state);
}

void SystemNoticeController::clear() {
    NewsBox::clear();
    FloatingNoticeBanner::clear();
}

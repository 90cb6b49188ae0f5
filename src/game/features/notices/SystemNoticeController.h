#pragma once
#include "core/mvc/IController.h"

#include <cstdint>
#include <string>
#include <vector>

struct AssistantCheckRecord;
struct PopupNoticeRecord;

// Shows what the server announces, each kind in its place: a floating line, the chat, a dialog or the news box.
class SystemNoticeController : public IController {
public:
    void showSystemTip(const std::string& text, int kind);
    void askServerQuestion(int dialogId, const std::string& text, const std::string& yesLabel,
                           const std::string& noLabel);
    void showPopupNotice(const Ref<PopupNoticeRecord>& notice);

    // The options of the settings' assistant. The first list opens the window.
    void showAssistantChecks(const std::vector<AssistantCheckRecord>& options);
    void setAssistantCheckState(int checkId, int state);

    void clear() override;

private:
    void clickHandler(int dialogId, uint32_t button);
};

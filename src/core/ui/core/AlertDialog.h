#pragma once
#include "runtime/base/Callback.h"

#include <cstdint>
#include <string>

struct AlertType {
    static constexpr int ASK = 1, CONFIRM = 2, INFO = 3, CHECK_ASK = 4; // kinds
    static constexpr uint32_t YESBTN = 0, NOBTN = 1, CANCELBTN = 2;     // buttons
};

// The one question on the screen. Others wait their turn, and nobody but the player or whoever has asked takes one
// away.
class AlertDialog {
public:
    using Answer = Callback<void(int tag, uint32_t button)>;

    // Notices say that the player has to wait, and have no button. Whoever shows one closes it with its number:
    //
    //   notice_ = AlertDialog::info(ResourceStore::getLang("login"));
    //   AlertDialog::close(notice_);
    //
    // Closing one that has gone already does nothing, so what the player is asked meanwhile stays.
    static int info(const std::string& text);        // in the dialog's place: a question replaces it, or keeps it away
    static int waittingTxt(const std::string& text); // on a dark mask, behind any question
    static void close(int notice);

    static void confirm(const std::string& text, const Answer& answer = {});
    static void askshow(const std::string& text, const Answer& answer = {}, int tag = 0, const std::string& yes = "",
                        const std::string& no = "");
    // With a box "do not ask again" for the settings' key (LocalSettingKeys). When it was ticked before, the answer is
    // yes at once.
    static void askCheckShow(const std::string& text, const std::string& key, const Answer& answer = {}, int tag = 0,
                             const std::string& yes = "", const std::string& no = "");
    static void withdraw(const Answer& answer); // the question that this would have answered
    static void withdrawQuestions();            // a yes would have no effect any more; what only wants to be read stays
    static void clearAll();                     // and nothing waits any more: for the way back to the start screen
};

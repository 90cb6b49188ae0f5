#pragma once
#include "runtime/base/Callback.h"

#include <cstdint>
#include <string>

struct AlertType {
    static constexpr int ASK = 1, CONFIRM = 2, INFO = 3, CHECK_ASK = 4; // kinds
    static constexpr uint32_t YESBTN = 0, NOBTN = 1, CANCELBTN = 2;     // buttons
};

// The one question on the screen. Others wait their turn; messages without a button do not.
class AlertDialog {
public:
    using Answer = Callback<void(int tag, uint32_t button)>;

    static void info(const std::string& text); // no button: stays until closed or replaced
    static void confirm(const std::string& text, const Answer& answer = {});
    static void askshow(const std::string& text, const Answer& answer = {}, int tag = 0, const std::string& yes = "",
                        const std::string& no = "");
    // With a box "do not ask again" for the settings' key (LocalSettingKeys). When it was ticked before, the answer is
    // yes at once.
    static void askCheckShow(const std::string& text, const std::string& key, const Answer& answer = {}, int tag = 0,
                             const std::string& yes = "", const std::string& no = "");
    static void waittingTxt(const std::string& text); // a dark mask while the server is asked
    static void close();                              // no answer is given
    static void withdraw(const Answer& answer);       // the question that this would have answered
    static void withdrawQuestions(); // a yes would have no effect any more; what only wants to be read stays
    static void clearAll();          // and nothing waits any more: for the way back to the start screen
};

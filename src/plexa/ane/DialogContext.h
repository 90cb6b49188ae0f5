#pragma once
#include "plexa/ane/AbstractContext.h"

// The phone's own alerts.
class DialogContext : public AbstractContext {
public:
    DialogContext() : AbstractContext("DialogContext") {}

    void showAlert(const std::string& title, const std::string& message, const std::string& closeLabel,
                   const std::string& otherLabels = "");

    Signal<const std::string&> alertClosed; // by the button of this index; "0" is the first

private:
    void onStatus(const NativeExtension::Status& status) override { alertClosed(status.level); }
};

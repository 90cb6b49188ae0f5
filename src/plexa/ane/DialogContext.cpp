/*
 * Hands an alert's texts to the phone's extension; without one, nothing is shown or reported back.
 */
#include "plexa/ane/DialogContext.h"

void DialogContext::showAlert(const std::string& title, const std::string& message, const std::string& closeLabel,
                              const std::string& otherLabels) {
    if (NativeExtension* extension = initExtension())
        extension->call("showAlert", {title, message, closeLabel, otherLabels});
}

#include "game/boot/AccountRegistration.h"

#include "core/load/LoadItem.h"
#include "core/log/DebugLogConsole.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/FloatingNotice.h"
#include "game/boot/AccountServiceReply.h"
#include "game/boot/IRegistrationForm.h"
#include "mobile/MobileConfig.h"
#include "runtime/base/Text.h"

namespace {

// The lines of the form.
constexpr int NAME = 1;
constexpr int PASSWORD = 2;
constexpr int AGAIN = 3;

void showFailTip(const std::string& languageKey) {
    FloatingNotice::showFailTip(ResourceStore::getLang(languageKey));
}

} // namespace

void AccountRegistration::checkUserName(const std::string& name) {
    const std::string typed = trim(name);
    name_ = USR_LENGTH_ERROR;
    checkedName_.clear();
    const int length = textLength(typed);
    if (form_->wantsAddress() && (!hasPart(typed, "@") || length < 6))
        return showError("moblie_n12", NAME);
    if (length < 6 || length > 50)
        return showError("moblie_n4", NAME);

    showRight("moblie_n1", NAME);
    name_ = USR_CHECKING;
    checkedName_ = name;
    if (!MobileConfig::curRegion())
        return;
    const auto isCurrent = [this, name] { return name == checkedName_; }; // the player may have changed it meanwhile
    const auto replied = [=, this](LoadItem& reply) {
        if (isCurrent())
            checkComp(reply);
    };
    const auto failed = [=, this] {
        if (isCurrent())
            checkFailed();
    };
    MobileConfig::load(MobileConfig::getVerifyPath(name), {this, replied}, {this, failed});
}

void AccountRegistration::checkComp(const LoadItem& item) {
    if (!isSent_)
        AlertDialog::close(notice_);
    DebugLogConsole::info(textOf(item.bytes));
    const AccountServiceReply reply(item);
    if (!reply.isReadable()) // a page of a hotspot says nothing about the name
        return checkFailed();
    const bool isWanted = name_ == USR_REG;
    name_ = USR_CHECK_ERROR;
    if (reply.isNameFree()) {
        name_ = USR_OK;
        showRight("moblie_n1", NAME);
        if (isWanted && !isSent_)
            form_->submitRegister();
        return;
    }
    DebugLogConsole::info("checkComp", reply.reason());
    showError(reply.isNameTaken() ? "moblie_n8" : "moblie_n4", NAME);
}

void AccountRegistration::checkFailed() {
    name_ = USR_NET_ERROR;
    showError("moblie_n9", NAME);
    if (!isSent_)
        AlertDialog::close(notice_);
    DebugLogConsole::error("checkError");
}

void AccountRegistration::checkPassword(const std::string& password, const std::string& again) {
    password_ = PSW_LENGTH_ERROR;
    const bool isShort = textLength(password) < 6 || hasPart(password, " ");
    if (!password.empty() && isShort)
        return showError("moblie_n6", PASSWORD);
    if (textLength(password) > 20)
        return showError("moblie_n8_tip", PASSWORD);
    password_ = PSW_OK;
    showRight("moblie_n2", PASSWORD);
    if (again.empty() || password.empty() || password == again)
        return showRight("moblie_n3", AGAIN);
    password_ = PSW_EQUAL_ERROR;
    showError("moblie_n7", AGAIN);
}

std::string AccountRegistration::refusal(const std::string& password, const std::string& again) const {
    if (name_ == USR_LENGTH_ERROR && form_->wantsAddress())
        return "moblie_e1_tip";
    if (name_ == USR_LENGTH_ERROR || name_ == USR_CHECK_ERROR)
        return "moblie_n4_tip";
    if (name_ == USR_NET_ERROR)
        return "moblie_e2_tip";
    if (password_ == PSW_LENGTH_ERROR || password.empty())
        return "moblie_n6_tip";
    if (password_ == PSW_EQUAL_ERROR || password != again)
        return "moblie_n7_tip";
    return "";
}

void AccountRegistration::reg(const std::string& userName, const std::string& password, const std::string& again) {
    if (isSent_)
        return;
    if (userName != checkedName_) // the form has been emptied since
        name_ = USR_LENGTH_ERROR;
    if (const std::string reason = refusal(password, again); !reason.empty()) {
        if (name_ == USR_NET_ERROR)
            checkUserName(userName);
        return showFailTip(reason);
    }
    if (!MobileConfig::curRegion()) // without a region nobody can be asked, and no answer would end the waiting
        return showFailTip("moblie_n11");
    notice_ = AlertDialog::info(ResourceStore::getLang("reging"));
    if (name_ == USR_CHECKING) {
        name_ = USR_REG;
        return;
    }
    isSent_ = true;
    const auto replied = [=, this](LoadItem& reply) {
        if (std::exchange(isSent_, false))
            regComp(reply, userName, password);
    };
    const auto failed = [this] {
        if (!std::exchange(isSent_, false))
            return;
        AlertDialog::close(notice_);
        showFailTip("moblie_n11");
    };
    MobileConfig::load(MobileConfig::getRegPath(userName, password), {this, replied}, {this, failed}, false,
                       LoadConstants::LONG_PATIENCE);
}

void AccountRegistration::regComp(const LoadItem& item, const std::string& userName, const std::string& password) {
    const bool isMade = AccountServiceReply(item).isMade();
    DebugLogConsole::info("regComp", isMade);
    AlertDialog::close(notice_);
    if (!isMade)
        return showFailTip("moblie_n10");
    FloatingNotice::showImportantTip(ResourceStore::getLang("regOk"));
    clear();
    form_->resetRegister();
    registered(userName, password);
}

void AccountRegistration::clear() {
    name_ = USR_LENGTH_ERROR;
    password_ = PSW_LENGTH_ERROR;
    checkedName_.clear();
    isSent_ = false;
    AlertDialog::close(notice_);
}

void AccountRegistration::showError(const std::string& languageKey, int line) {
    form_->setNotice(languageKey, line, IRegistrationForm::ERROR_COLOR);
}

void AccountRegistration::showRight(const std::string& languageKey, int line) {
    form_->setNotice(languageKey, line, IRegistrationForm::RIGHT_COLOR);
}

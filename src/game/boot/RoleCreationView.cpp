/*
 * Leads the player through making a role: it opens the form, loads lists of names for suggestions
 * and sends the chosen name and template to the server. The form lives from show to close, while
 * the file may arrive at any time, so the callbacks of the loader test ui_ before they touch it.
 * close takes the content off the stage before clear lets go of the form. It forgets the names as
 * well, and the next show loads them again.
 */
#include "game/boot/RoleCreationView.h"

#include "core/config/ResourcePaths.h"
#include "core/load/ResourceLoader.h"
#include "core/load/WantedFiles.h"
#include "core/log/DebugLogConsole.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/StringUtil.h"
#include "game/boot/CreateRoleView.h"
#include "game/boot/LoginMessages.h"
#include "game/frame/NetworkFacade.h"
#include "game/frame/ViewManager.h"
#include "runtime/files/Json.h"

#include <nlohmann/json.hpp>

namespace {

const std::string& oneOf(const std::vector<std::string>& names) {
    // The list must not be empty, or the range would run from 0 to -1; readNames sees to that.
    return names[size_t(StringUtil::randRange(0, int(names.size()) - 1))];
}

// Three lists of names, none of them empty.
std::vector<std::vector<std::string>> readNames(ByteView file) {
    std::vector<std::vector<std::string>> lists;
    for (const Json& list : parseJson(textOf(file))) {
        lists.emplace_back();
        // Entries that are not strings are passed over, so a list of nothing but numbers counts as
        // empty and the whole file is refused.
        for (const Json& name : list)
            if (name.is_string())
                lists.back().push_back(name.get<std::string>());
        if (lists.back().empty())
            throw DataError("a list of names is empty");
    }
    // getRandomCharName uses the indices 0, 1 and 2 without a test of its own.
    if (lists.size() != 3)
        throw DataError("there are not three lists of names");
    return lists;
}

} // namespace

void RoleCreationView::show() {
    // While the form exists, another show only puts it on the layer again, with its handlers and
    // input kept.
    if (!ui_) {
        ui_ = make<CreateRoleView>();
        ui_->onStart({this, &RoleCreationView::startGameHandler});
        ui_->onRandomName({this, &RoleCreationView::setCharNameHandler});
        loadNames();
    }
    views().stageLayers->ui().add(&ui_->content());
}

void RoleCreationView::loadNames() {
    const auto failed = [this](LoadItem& file) {
        if (ui_)
            WantedFiles::askAgain(ui_->content(), file, {this, &RoleCreationView::loadNames});
    };
    ResourceLoader::Instance().loadFile(ResourcePaths::getCharNamePath(), {this, &RoleCreationView::onNames}, {},
                                        {this, failed});
}

void RoleCreationView::close() {
    if (ui_)
        ui_->content().removeFromParent();
    clear();
    names_.clear();
}

void RoleCreationView::clear() {
    // The member is null before the form is cleared, so whatever that sets off already finds the
    // form gone.
    if (ui_)
        std::exchange(ui_, nullptr)->clear();
}

void RoleCreationView::onNames(LoadItem& file) {
    if (!ui_)
        return;
    try {
        // When readNames throws, nothing is assigned and names_ stays as it was.
        names_ = readNames(file.bytes);
    } catch (const DataError& error) {
        DebugLogConsole::error(file.fileName, error.what());
    }
    if (ui_->roleName().empty()) // else the player has typed one already
        setCharNameHandler();
}

void RoleCreationView::setCharNameHandler() {
    ui_->setRoleName(getRandomCharName());
}

std::string RoleCreationView::getRandomCharName() const {
    if (names_.empty())
        return "";
    // The second part depends on the role: an even id takes list 2 and an odd one list 1, so id 4
    // gives list 2 and id 3 gives list 1. An id of -1 has the remainder -1 and also takes list 1.
    return oneOf(names_[0]) + oneOf(names_[ui_->selectedRoleId() % 2 == 0 ? 2 : 1]);
}

void RoleCreationView::startGameHandler(const std::string& name, int templateId) {
    // Trimming serves this test alone; the name is sent as it was typed.
    if (StringUtil::trim(name).empty())
        return AlertDialog::confirm(ResourceStore::getLang("selectNameError"));
    if (templateId == -1)
        return AlertDialog::confirm(ResourceStore::getLang("selectCharError"));
    if (NetworkFacade::instance().isWaiting())
        return; // the same name once more would be refused, and that would end the login of the first
    LoginMessages::CG_CREATE_ROLE(name, templateId);
}

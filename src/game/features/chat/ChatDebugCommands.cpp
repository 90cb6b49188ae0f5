/*
 * Runs a typed command by looking up its first word in a table of functions.
 * ChatController::sendMsg has already cut off the prefix, put the rest in lower case and split it
 * at blanks. The chosen function gets all the words, its own name included, and acts directly on
 * the client's shared objects and settings.
 */
#include "game/features/chat/ChatDebugCommands.h"

#include "core/ani/Effect.h"
#include "core/interactive/MouseDispatcher.h"
#include "core/load/LocalFileCache.h"
#include "core/load/ResourceLoader.h"
#include "core/log/DebugLogConsole.h"
#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "game/boot/LoginMemory.h"
#include "game/boot/PatchDownloadPanel.h"
#include "game/boot/PlatformRegistry.h"
#include "game/features/chat/MainChatBox.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/tutor/TutorialController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/base/Numbers.h"

#include <cmath>
#include <map>

namespace {

using Words = std::vector<std::string>;

// The first argument, since words[0] is the command itself. A missing one becomes empty text
// instead of a read past the end.
std::string second(const Words& words) {
    return words.size() > 1 ? words[1] : "";
}

// Keys must be in lower case, or no typed word can match them. The functions capture nothing,
// which lets them stand here as plain pointers.
const std::map<std::string, void (*)(const Words&)> COMMANDS = {
    {"dbgshow", [](const Words&) { DebugLogConsole::setDebugMode(true); }},
    {"logclose", [](const Words&) { DebugLogConsole::setDebugMode(false); }},
    {"effect", [](const Words&) { DebugLogConsole::ios("Effect length:", Effect::getLength()); }},
    {"cache", [](const Words&) { ResourceLoader::Instance().printCache(); }},
    {"debug", [](const Words&) { ResourceStore::DEBUG_STATE = 1; }},
    {"dir", [](const Words& words) { LocalFileCache::setDir(toInt(second(words))); }},
    {"clearquick", [](const Words&) { LoginMemory::clear(); }},
    {"p", [](const Words&) { views().patch().load(); }},
    {"n",
     [](const Words& words) {
         // Six words are the command and its five arguments; any other number prints the server's
         // time and the usage.
         if (words.size() != 6) // a whole reminder is taken, but no phone shows it
             DebugLogConsole::ios(ServerClock::server, "~~!n notificationID time repeatType alertBody alertAction");
     }},
    {"call",
     [](const Words& words) {
         PlatformRegistry::curPlatform().call(toInt(second(words)));
         DebugLogConsole::info("call ", second(words));
     }},
    {"scrolltime",
     [](const Words& words) {
         const std::string stall = second(words);
         // Every ordered comparison with NAN is false, so no distance can exceed such a limit.
         MouseDispatcher::SCROLL_CLICKSTALL = isNumber(stall) ? toNumber(stall) : NAN; // then no drag swallows a tap
         DebugLogConsole::info("scrolltime ", second(words));
     }},
    {"msg19",
     [](const Words&) {
         controllers().tutor().startMsgBoxTutor(19);
         views().mainHud().chatBox().close();
     }},
};

} // namespace

// An empty list is looked up as "", which is no key, so words[0] is read only where it exists.
void ChatDebugCommands::run(const Words& words) {
    if (const auto command = COMMANDS.find(words.empty() ? "" : words[0]); command != COMMANDS.end())
        command->second(words);
}

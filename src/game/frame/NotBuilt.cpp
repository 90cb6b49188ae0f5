/*
 * Logs each missing operation once, however often it is called, by remembering its name for as
 * long as the program runs.
 */
#include "game/frame/NotBuilt.h"

#include "core/log/DebugLogConsole.h"

#include <cxxabi.h>
#include <set>
#include <typeinfo>

void notBuilt(const std::string& operation) {
    static std::set<std::string> known;
    if (known.insert(operation).second)
        DebugLogConsole::error("not built yet: " + operation);
}

void UnbuiltView::show() {
    // typeid gives the derived view's class because IView is polymorphic. The demangled name comes
    // from malloc, hence free as the deleter.
    const std::unique_ptr<char, void (*)(void*)> name(
        abi::__cxa_demangle(typeid(*this).name(), nullptr, nullptr, nullptr), std::free);
    notBuilt(std::string(name.get()) + "::show");
}

/*
 * Fills the handler table so that each listed opcode, when its message arrives, hands its own name
 * to notBuilt.
 */
#include "game/frame/UnbuiltHandlers.h"

#include "game/frame/NotBuilt.h"
#include "runtime/base/Text.h"

UnbuiltHandlers::UnbuiltHandlers(const std::vector<int>& opcodes, const std::string& names) {
    // The names are the macro's own arguments as text, so entry i belongs to opcode i.
    const std::vector<std::string> list = split(names, ",");
    for (size_t i = 0; i < opcodes.size(); ++i)
        handlerTable[opcodes[i]] = {this, [name = trim(list[i])] { notBuilt(name); }};
}

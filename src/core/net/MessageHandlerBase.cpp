/*
 * Collects handlers by opcode until they are moved into the table of a connection, where each
 * replaces the handler that its opcode had before.
 */
#include "core/net/MessageHandlerBase.h"

#include "core/utils/StringUtil.h"

MessageHandlerBase::MessageHandlerBase() = default;
MessageHandlerBase::~MessageHandlerBase() = default;

void MessageHandlerBase::add(int opcode, const Handler& handler) {
    handlerTable[opcode] = handler;
}

void MessageHandlerBase::registerInto(Table& table) {
    for (const auto& [opcode, handler] : std::exchange(handlerTable, {}))
        table[opcode] = handler;
}

std::string MessageHandlerBase::cleanPlayerName(const std::string& name) {
    return StringUtil::getPlayerName(name);
}

#pragma once
#include "core/net/MessageHandlerBase.h"
#include "game/config/OpcodeTable.h"

#include <vector>

// The handlers of a feature that is still to be built: each message says its name in the log, once, and is passed over.
// Whoever builds the feature replaces the whole file; its line says which messages the class has to read.
#define UNBUILT_HANDLERS(Class, ...)                                                                                   \
    class Class : public UnbuiltHandlers {                                                                             \
    public:                                                                                                            \
        Class() : UnbuiltHandlers({__VA_ARGS__}, #__VA_ARGS__) {}                                                      \
    }

class UnbuiltHandlers : public MessageHandlerBase, protected OpcodeTable {
protected:
    UnbuiltHandlers(const std::vector<int>& opcodes, const std::string& names); // separated by commas
};

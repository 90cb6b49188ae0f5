#pragma once
#include "core/net/MessageHandlerBase.h"
#include "game/config/OpcodeTable.h"

#include <vector>

// The handlers of a feature that is still to be built: each message says its name in the log, once, and is passed over.
// Whoever builds the feature replaces the whole file; its line says which messages the class has to read.
#define UNBUILT_HANDLERS(Class, ...)                                                                                   \
    class Class : public UnbuiltHandlers {                                                                             \
    public:                                                                                                            \
        Class() : UNBUILT_MESSAGES(__VA_ARGS__) {}                                                                     \
    }

// Where only some of them are built, the class names the others, and each that is built leaves this list:
//
//   class ShopMessageHandlers : public UnbuiltHandlers {
//   public:
//       ShopMessageHandlers() : UNBUILT_MESSAGES(GC_MISTERYSHOP_GOODS, GC_SINGLE_INFO) {
//           on(OpcodeTable::GC_CARRYSHOP_GOODS, &ShopMessageHandlers::GC_CARRYSHOP_GOODS);
//       }
//
// Where several windows share the messages, read all of them first, into records, and let the controller hand them to
// the views: then nobody who builds a window has to touch what the others need. See GuildController.
#define UNBUILT_MESSAGES(...) UnbuiltHandlers({__VA_ARGS__}, #__VA_ARGS__)

class UnbuiltHandlers : public MessageHandlerBase, protected OpcodeTable {
protected:
    UnbuiltHandlers(const std::vector<int>& opcodes, const std::string& names); // separated by commas
};

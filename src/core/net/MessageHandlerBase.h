#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/base/Callback.h"

#include <map>
#include <string>

// Reads the messages of one feature. A handler bears the name of its message, reads all fields in their order, and only
// then tells its controller, so that a damaged message changes nothing.
//
//   StaminaPriceMessageHandlers::StaminaPriceMessageHandlers() {
//       on(OpcodeTable::GC_STAMINA_PRICE, &StaminaPriceMessageHandlers::GC_STAMINA_PRICE);
//   }
class MessageHandlerBase : public Object {
public:
    using Handler = Callback<void(ByteReader& body)>;
    using Table = std::map<int, Handler>;

    MessageHandlerBase();
    ~MessageHandlerBase() override;

    void registerInto(Table& table); // to be called once, since it empties `handlerTable`

protected:
    template <class T> void on(int opcode, void (T::*handler)(ByteReader&)) {
        add(opcode, {static_cast<T*>(this), handler});
    }
    void add(int opcode, const Handler& handler);
    // A player's name as it is shown.
    static std::string cleanPlayerName(const std::string& name);

    Table handlerTable;
};

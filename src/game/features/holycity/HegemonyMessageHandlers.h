#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of the holy city.
class HegemonyMessageHandlers : public MessageHandlerBase {
public:
    HegemonyMessageHandlers();

private:
    void GC_HEGEMONY_CITY_INFO(ByteReader& body);
    void GC_HEGEMONY_CITY_PLAYERS(ByteReader& body);
    void GC_HEGEMONY_CITY_PLAYER_ENTER(ByteReader& body);
    void GC_HEGEMONY_CITY_PLAYER_EXIT(ByteReader& body);
    void GC_HEGEMONY_GUILD_LIST_CLOSE(ByteReader& body);

    void passOver(ByteReader& body); // the war for the city, for which there is no window yet
};

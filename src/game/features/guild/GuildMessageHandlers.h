/*
 * Declares a message handler class with a private handler for each guild message it covers. Every
 * handler takes the body of its message as a ByteReader and returns nothing, so what it reads has
 * to be passed on from within. Being private, the handlers cannot be called by other classes
 * directly.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

// The messages of the server about guilds and their activities, for GuildController.
class GuildMessageHandlers : public MessageHandlerBase {
public:
    GuildMessageHandlers();

private:
    void GC_GUILD_LIST(ByteReader& body);
    void GC_GUILD_ID_LIST(ByteReader& body);
    void GC_GUILD_DETAIL(ByteReader& body);
    void GC_GUILD_INFO(ByteReader& body);
    void GC_GUILD_MEMBERS(ByteReader& body);
    void GC_GUILD_LOGS(ByteReader& body);
    void GC_GUILD_APPLYS(ByteReader& body);

    void GC_GUILD_ACTIVITY_LIST(ByteReader& body);
    void GC_GUILD_ACTIVITY_STATES(ByteReader& body);
    void GC_GUILD_ACTIVITY_START(ByteReader& body);
    void GC_GUILD_ACTIVITY_END(ByteReader& body);
    void GC_GUILD_PRAY_INFO(ByteReader& body);
    void GC_GUILD_BOSS_TIME(ByteReader& body);
    void GC_SEVEN_STAR_MEMBERS(ByteReader& body);
    void GC_MONEY_TREE_INFO(ByteReader& body);
    void GC_MONEY_TREE_GUILDS(ByteReader& body);
};

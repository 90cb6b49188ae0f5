/*
 * Turns each request of the client about guilds into one message and sends it at once through the
 * NetworkFacade. A function picks its opcode and, where there are arguments, appends them to a
 * fresh ByteWriter. The order and the width of those writes are the layout of the message, so both
 * sides have to change together. No state is kept between calls and nothing is returned; a caller
 * cannot learn the outcome here.
 */
#include "game/features/guild/GuildMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

// The page goes out as a short, while the id of CG_QUERY_GUILD_INFO goes out as an int, so the two
// bodies are not interchangeable.
void GuildMessages::CG_QUERY_GUILD_LIST(int page) {
    NetworkFacade::instance().send(OpcodeTable::CG_QUERY_GUILD_LIST, ByteWriter().writeShort(page));
}

void GuildMessages::CG_QUERY_APPLY_GUILD_LIST() {
    NetworkFacade::instance().send(OpcodeTable::CG_QUERY_APPLY_GUILD_LIST);
}

// Both strings are written even when one is empty, so the chair's name is always the second string
// of the body.
void GuildMessages::CG_SEARCH_GUILD(const std::string& guildName, const std::string& chairName) {
    NetworkFacade::instance().send(OpcodeTable::CG_SEARCH_GUILD, ByteWriter().writeUTF(guildName).writeUTF(chairName));
}

void GuildMessages::CG_GUILD_DETAIL(const Long64& guildId) {
    NetworkFacade::instance().send(OpcodeTable::CG_GUILD_DETAIL, ByteWriter().write(guildId));
}

void GuildMessages::CG_APPLY_GUILD(const Long64& guildId) {
    NetworkFacade::instance().send(OpcodeTable::CG_APPLY_GUILD, ByteWriter().write(guildId));
}

void GuildMessages::CG_CANCEL_APPLY(const Long64& guildId) {
    NetworkFacade::instance().send(OpcodeTable::CG_CANCEL_APPLY, ByteWriter().write(guildId));
}

void GuildMessages::CG_CREATE_GUILD(const std::string& name) {
    NetworkFacade::instance().send(OpcodeTable::CG_CREATE_GUILD, ByteWriter().writeUTF(name));
}

void GuildMessages::CG_INVITE_GUILD(const Long64& roleId) {
    NetworkFacade::instance().send(OpcodeTable::CG_INVITE_GUILD, ByteWriter().write(roleId));
}

// Both ids have the same type, so the compiler does not notice if a caller swaps them.
void GuildMessages::CG_DIRECT_ENTER_GUILD(const Long64& first, const Long64& second) {
    NetworkFacade::instance().send(OpcodeTable::CG_DIRECT_ENTER_GUILD, ByteWriter().write(first).write(second));
}

// The id is a plain int here, unlike the Long64 that the requests about other guilds write.
void GuildMessages::CG_QUERY_GUILD_INFO(int guildId) {
    NetworkFacade::instance().send(OpcodeTable::CG_QUERY_GUILD_INFO, ByteWriter().writeInt(guildId));
}

void GuildMessages::CG_QUERY_GUILD_MEMBERS() {
    NetworkFacade::instance().send(OpcodeTable::CG_QUERY_GUILD_MEMBERS);
}

void GuildMessages::CG_QUERY_GUILD_LOGS() {
    NetworkFacade::instance().send(OpcodeTable::CG_QUERY_GUILD_LOGS);
}

void GuildMessages::CG_QUERY_GUILD_APPLYS() {
    NetworkFacade::instance().send(OpcodeTable::CG_QUERY_GUILD_APPLYS);
}

void GuildMessages::CG_SELF_OPER(int kind) {
    NetworkFacade::instance().send(OpcodeTable::CG_SELF_OPER, ByteWriter().writeByte(kind));
}

// The kind comes first as one byte, then the member it applies to. CG_SELF_OPER sends only a kind,
// and CG_FUNC_OPER follows it with an int instead of a role id.
void GuildMessages::CG_PRIV_OPER(int kind, const Long64& roleId) {
    NetworkFacade::instance().send(OpcodeTable::CG_PRIV_OPER, ByteWriter().writeByte(kind).write(roleId));
}

void GuildMessages::CG_FUNC_OPER(int kind, int value) {
    NetworkFacade::instance().send(OpcodeTable::CG_FUNC_OPER, ByteWriter().writeByte(kind).writeInt(value));
}

// The message carries both notices each time, the inner one first. To change just one of them, the
// caller still has to pass the present text of the other.
void GuildMessages::CG_GUILD_SETTING(const std::string& innerNotice, const std::string& outerNotice) {
    NetworkFacade::instance().send(OpcodeTable::CG_GUILD_SETTING,
                                   ByteWriter().writeUTF(innerNotice).writeUTF(outerNotice));
}

void GuildMessages::CG_DISMISS_GUILD() {
    NetworkFacade::instance().send(OpcodeTable::CG_DISMISS_GUILD);
}

void GuildMessages::CG_QUERY_GUILD_FUNC() {
    NetworkFacade::instance().send(OpcodeTable::CG_QUERY_GUILD_FUNC);
}

void GuildMessages::CG_GUILD_FUNC_CLICK(int activityId) {
    NetworkFacade::instance().send(OpcodeTable::CG_GUILD_FUNC_CLICK, ByteWriter().writeShort(activityId));
}

void GuildMessages::CG_GUILD_PRAY(int incenseLevel) {
    NetworkFacade::instance().send(OpcodeTable::CG_GUILD_PRAY, ByteWriter().writeByte(incenseLevel));
}

// Each slot takes one byte, in the order of the parameters, so a slot number has to fit into a
// byte.
void GuildMessages::CG_GUILD_BOSS_SETTING(int firstSlot, int secondSlot) {
    NetworkFacade::instance().send(OpcodeTable::CG_GUILD_BOSS_SETTING,
                                   ByteWriter().writeByte(firstSlot).writeByte(secondSlot));
}

void GuildMessages::CG_JOIN_BLOCKADE_DEMON() {
    NetworkFacade::instance().send(OpcodeTable::CG_JOIN_BLOCKADE_DEMON);
}

void GuildMessages::CG_CALL_CELESTIAL() {
    NetworkFacade::instance().send(OpcodeTable::CG_CALL_CELESTIAL);
}

void GuildMessages::CG_CALL_MEMBER() {
    NetworkFacade::instance().send(OpcodeTable::CG_CALL_MEMBER);
}

void GuildMessages::CG_MONEY_TREE_JOIN() {
    NetworkFacade::instance().send(OpcodeTable::CG_MONEY_TREE_JOIN);
}

void GuildMessages::CG_MONEY_TREE_GETBONUS() {
    NetworkFacade::instance().send(OpcodeTable::CG_MONEY_TREE_GETBONUS);
}

void GuildMessages::CG_MONEY_TREE_JOIN_MEMBER() {
    NetworkFacade::instance().send(OpcodeTable::CG_MONEY_TREE_JOIN_MEMBER);
}

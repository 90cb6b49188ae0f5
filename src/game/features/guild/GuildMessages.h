#pragma once
#include "core/data/Long64.h"

#include <string>

// What the client asks about guilds. Where no guild is named, the player's own is meant.
struct GuildMessages {
    static void CG_QUERY_GUILD_LIST(int page); // from 1; 0 after a look at another guild's details
    static void CG_QUERY_APPLY_GUILD_LIST();   // guilds that the player has applied to
    static void CG_SEARCH_GUILD(const std::string& guildName, const std::string& chairName); // either may be empty
    static void CG_GUILD_DETAIL(const Long64& guildId);
    static void CG_APPLY_GUILD(const Long64& guildId);
    static void CG_CANCEL_APPLY(const Long64& guildId);
    static void CG_CREATE_GUILD(const std::string& name);
    static void CG_INVITE_GUILD(const Long64& roleId);
    // The two ids that an invitation carries, in its order.
    static void CG_DIRECT_ENTER_GUILD(const Long64& first, const Long64& second);

    static void CG_QUERY_GUILD_INFO(int guildId = 0); // always the player's own
    static void CG_QUERY_GUILD_MEMBERS();
    static void CG_QUERY_GUILD_LOGS();
    static void CG_QUERY_GUILD_APPLYS();
    static void CG_SELF_OPER(int kind);                       // 0: the player leaves the guild
    static void CG_PRIV_OPER(int kind, const Long64& roleId); // kinds of GuildConstants
    static void CG_FUNC_OPER(int kind, int value);            // no window offers it
    static void CG_GUILD_SETTING(const std::string& innerNotice, const std::string& outerNotice);
    static void CG_DISMISS_GUILD();

    static void CG_QUERY_GUILD_FUNC(); // the activities
    static void CG_GUILD_FUNC_CLICK(int activityId);
    static void CG_GUILD_PRAY(int incenseLevel);                      // 0 to 2
    static void CG_GUILD_BOSS_SETTING(int firstSlot, int secondSlot); // the hours of the guild's boss
    static void CG_JOIN_BLOCKADE_DEMON();
    static void CG_CALL_CELESTIAL(); // pays for a star on a free seat
    static void CG_CALL_MEMBER();    // asks the other members to come to the seven stars
    static void CG_MONEY_TREE_JOIN();
    static void CG_MONEY_TREE_GETBONUS();
    static void CG_MONEY_TREE_JOIN_MEMBER(); // asks who has watered the tree
};

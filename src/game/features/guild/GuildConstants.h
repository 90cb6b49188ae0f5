#pragma once
#include <array>

// The numbers by which the client and its server speak of guilds.
struct GuildConstants {
    // The tabs of the player's own guild.
    static constexpr int TAB_MEMBER = 0;
    static constexpr int TAB_LOG = 1;
    static constexpr int TAB_ACTIVE = 2;
    static constexpr int TAB_CHECK = 3; // applicants

    static constexpr int QUIT = 0; // CG_SELF_OPER

    // Kinds of CG_PRIV_OPER, which also names the player concerned.
    static constexpr int APPLYCATION_AGREE = 0; // an applicant becomes a member
    static constexpr int UP_RIGHT = 1;          // a member becomes an assistant
    static constexpr int DOWN_RIGHT = 2;        // an assistant becomes a member
    static constexpr int TI_EXIT = 3;           // a member is expelled
    static constexpr int IGNORE = 4;            // all applicants are turned away; no player is named
    static constexpr int IMPEACH = 5;           // the guild votes on its chair
    static constexpr int CHANGE = 6;            // an assistant becomes the chair

    // GUILDUI_BUTTON, and the buttons of the list of guilds.
    static constexpr int CHANGECHAIR = 1;
    static constexpr int DISMISS_GUILD = 2;
    static constexpr int GUILD_SETTING = 3; // notices
    static constexpr int GUILD_EXIT = 4;
    static constexpr int OTHERGUILDLIST = 5;
    static constexpr int APPLY_TO_GUILD = 9;
    static constexpr int CANCELAPPLY_GUILD = 10;
    static constexpr int SHOW_OTHERGUILD = 11;

    // Ranks in a guild: GamePropertyKeys::GUILDPRIV, GuildMemberRecord::privilege.
    static constexpr int PRIV_MEMBER = 0;
    static constexpr int PRIV_ASSITCHAIR = 1;
    static constexpr int PRIV_CHAIR = 2;

    // CG_GUILD_PRAY
    static constexpr int GUILDINCENSE_LEVEL1 = 0;
    static constexpr int GUILDINCENSE_LEVEL2 = 1;
    static constexpr int GUILDINCENSE_LEVEL3 = 2;

    // What a guild does together. The client knows no other activities than these.
    static constexpr int GUILDACTIVETY_INCENSE = 1;
    static constexpr int GUILDACTIVETY_BOSS = 2;
    static constexpr int GUILDACTIVETY_SEVENSTAR = 5;
    static constexpr int GUILDACTIVETY_MONEYTREE = 6;
    static constexpr std::array GUILD_ACTIVITYLIST = {GUILDACTIVETY_INCENSE, GUILDACTIVETY_BOSS,
                                                      GUILDACTIVETY_SEVENSTAR, GUILDACTIVETY_MONEYTREE};
};

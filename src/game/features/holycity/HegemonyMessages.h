#pragma once
#include "core/data/Long64.h"

#include <string>

// What the client asks about the holy city.
struct HegemonyMessages {
    static void CG_HEGEMONY_CITY_PLAYERS(int page); // from 1

    // The war for the city, for which there is no window yet.
    static void CG_APPLY_ATTACKER();
    static void CG_CHOOSE_BATTLE_FIELD(int field);
    static void CG_ENTER_HEGEMONY_SCENE();
    static void CG_QUIT_HEGEMONY_SCENE();
    static void CG_QUIT_BATTLE_FIELD();
    static void CG_HEGEMONY_HEARTEN_PANEL();
    static void CG_HEGEMONY_HEARTEN();
    static void CG_OPEN_INVITE_HELP_GUILDS(int value);
    static void CG_INVITE_HELP_GUILD(const Long64& guildId);
    static void CG_ACCEPT_HEGEMONY_INVITE();
    static void CG_VOTE_HEGEMONY(const std::string& text);
    static void CG_HEGEMONY_RECORD();
};

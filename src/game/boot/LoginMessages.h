/*
 * Offers the login requests as static functions without state; each sends its message at once and
 * returns nothing, so success shows only in the server's later messages.
 */
#pragma once
#include <string>

// The requests that lead into the game.
struct LoginMessages {
    static void CG_PLAYER_LOGIN(const std::string& userName, const std::string& password, int a = 0, int b = 0);
    static void CG_PLAYER_COOKIE_LOGIN(const std::string& cookie);
    static void CG_PLAYER_QUICK_LOGIN(const std::string& quickId);
    static void CG_CREATE_ROLE(const std::string& name, int role, const std::string& text = "");
    static void CG_START_GAME(const std::string& token);
    static void CG_BIND_ACCOUNT(const std::string& account, const std::string& password);
};

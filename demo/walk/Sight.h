#pragma once
#include <map>
#include <string>
#include <vector>

// Pictures, animations and texts that can be seen in windows and scenes, and how often; and what is missing anywhere,
// as "no PATH". Numbers, the chat and what the HUD shows change by themselves.
using Sight = std::map<std::string, int>;

Sight lookAround();
// What cannot be seen as often as on another day.
std::vector<std::string> lackingIn(const Sight& sight, const Sight& otherDay);

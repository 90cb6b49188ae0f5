#include "demo/server/DemoNeighbours.h"

#include <algorithm>

std::vector<DemoNeighbour>& DemoNeighbour::all() {
    static std::vector<DemoNeighbour> people = {
        {1,
         "Cai Yan",
         12002,
         46,
         {"I was just tuning my zither. :wx", "Eighteen songs, and each one longs for home.",
          "Come by in the evening, I shall play for you."}},
        {2,
         "Mi Zhu",
         13001,
         52,
         {"For a friend my stables are always open.", "Salt is cheap this week, silk is not. :gg",
          "A good name is worth more than a full cart."}},
        {3,
         "Xu Shu",
         11001,
         58,
         {"First look at the river, then at the map.", "Have you met the Sleeping Dragon? Ask three times. :wx",
          "I owe my mother a letter. Back soon!"}},
        {4,
         "Huang Yueying",
         13002,
         49,
         {"My wooden ox walks by itself now! :cy", "It only needs a little oil. And a hill.",
          "Bring me bamboo, and I build you a crane that flies."}},
        {5,
         "Lu Su",
         11001,
         55,
         {"I have two barns of rice. Take one!", "Wei is strong. So let us be two. :ku", "To the alliance!"}},
        {6,
         "Jian Yong",
         13001,
         41,
         {"I am lying down. Go on, I can hear you. :sj", "They say I joke too much. They are joking.",
          "Wake me when the wine is warm."}},
        {7,
         "Wang Yi",
         11002,
         57,
         {"The wall holds. :ku", "Nine plans I had, and all nine worked.", "Keep your bow dry!"}},
        {8,
         "Hua Tuo",
         12001,
         60,
         {"Show me your tongue. Ah. More sleep, less tea.", "Play like the five animals each morning. :wx",
          "A peach a day, my friend."}},
    };
    return people;
}

const std::vector<DemoNeighbour>& DemoNeighbour::novices() {
    static const std::vector<DemoNeighbour> people = {
        {101, "Guan Xing", 11001, 36, {"My father would have won."}},
        {102, "Zhang Bao", 13001, 30, {"Louder! I am standing beside a drum."}},
        {103, "Xiahou Ba", 12001, 25, {"Not now, I am practising."}},
        {104, "Zhou Cang", 13001, 21, {"I carry the halberd. That is an honour, and heavy."}},
        {105, "Lady Fan", 12002, 17, {"A good day to you, too. :wx"}},
        {106, "Liao Hua", 11001, 14, {"One day they will send me first."}},
        {107, "Ma Dai", 13001, 12, {"Somebody behind you? No, no. Look ahead!"}},
        {108, "Miss Dong", 11002, 11, {"My grandfather says that you cheat."}},
        {109, "Little Pei", 12001, 10, {"Again! Again!"}},
        {110, "Guan Ping", 11001, 9, {"Well fought. Shall we eat something?"}},
        {111, "Miller Tan", 13001, 8, {"I only came for the flour. :bz"}},
        {112, "Aunt Qiu", 13002, 7, {"Eat more, then you will win."}}};
    return people;
}

const DemoNeighbour* DemoNeighbour::find(const Long64& roleId) {
    for (const auto* people : std::initializer_list<const std::vector<DemoNeighbour>*>{&all(), &novices()})
        for (const DemoNeighbour& person : *people)
            if (person.roleId() == roleId)
                return &person;
    return nullptr;
}

const DemoNeighbour& DemoNeighbour::read(ByteReader& request) {
    const Long64 roleId = Long64::read(request);
    if (const DemoNeighbour* found = find(roleId))
        return *found;
    throw DataError("there is no player " + roleId.toHexString());
}

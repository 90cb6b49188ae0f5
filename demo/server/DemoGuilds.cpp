/*
 * Computes guilds and their people from plain numbers, without any randomness, so the same rank or
 * number gives the same result each time. found() builds the list of guilds once, when
 * DemoGuild::all() is first called, and find() searches it. Members aren't stored: people() makes
 * them anew on each call out of person(), which also supplies the applicants and the leaders of
 * guilds that aren't famous.
 */
#include "demo/server/DemoGuilds.h"

#include "demo/server/DemoNeighbours.h"
#include "game/features/guild/GuildConstants.h"
#include "runtime/base/Text.h"

#include <algorithm>
#include <set>

namespace {

// Twenty famous guilds leave 112 names to be made, just as many as 14 first words and 8 last words
// can form. More guilds than this would repeat names.
constexpr int GUILDS = 132;

// Guilds of their own, with who leads them; all others are named like "Jade Lantern".
const std::vector<std::pair<std::string, std::string>> FAMOUS = {
    {"Peach Garden", "Liu Bei"},
    {"Bronze Sparrow", "Cao Cao"},
    {"Red Cliffs", "Zhou Yu"},
    {"Sleeping Dragon", "Zhuge Liang"},
    {"Five Tigers", "Zhao Yun"},
    {"Wooden Ox", "Huang Yueying"},
    {"Eastern Wind", "Lu Su"},
    {"The Honourable Company of Late Breakfasts", "Jian Yong"},
    {"Crescent Blade", "Guan Yu"},
    {"Hundred Bells", "Gan Ning"},
    {"Iron Horsemen of the West", "Ma Chao"},
    {"Two Sisters", "Da Qiao"},
    {"Snake Spear", "Zhang Fei"},
    {"Seven Paces", "Cao Zhi"},
    {"Five Animals", "Hua Tuo"},
    {"Eighteen Songs", "Cai Yan"},
    {"Bow Without Equal", "Huang Zhong"},
    {"White Riders", "Gongsun Zan"},
    {"Fledgling Phoenix", "Pang Tong"},
    {"Jade Scales", "Mi Zhu"},
};
const char* const FIRST_WORDS[] = {"Jade",   "Silent", "Golden",  "Plum", "River",   "Cloud",  "Willow",
                                   "Winter", "Silver", "Scarlet", "Pine", "Thunder", "Autumn", "Lotus"};
const char* const LAST_WORDS[] = {"Lantern", "Banner", "Crane", "Gate", "Fan", "Sail", "Hill", "Drum"};

const std::string PEOPLE =
    "Guan Yu,Zhang Fei,Zhuge Liang,Zhao Yun,Huang Zhong,Ma Chao,Pang Tong,Fa Zheng,Wei Yan,Jiang Wei,Sun Shangxiang*,"
    "Guan Ping,Guan Xing,Zhang Bao,Zhou Cang,Liao Hua,Ma Dai,Ma Liang,Ma Su,Wang Ping,Fei Yi,Jiang Wan,Dong Yun,"
    "Yan Yan,Li Yan,Sun Qian,Yi Ji,Chen Dao,Huo Jun,Zhang Yi,Deng Zhi,Qin Mi,Qiao Zhou,Meng Huo,Zhu Rong*,Guan Suo,"
    "Bao Sanniang*,Ma Yunlu*,Lady Gan*,Lady Mi*,Liu Feng,Mi Fang,Zhang Song,Meng Da,Wu Yi,Wu Ban,Xiang Chong,"
    "Sun Ce,Sun Quan,Zhou Yu,Lu Meng,Lu Xun,Gan Ning,Taishi Ci,Huang Gai,Cheng Pu,Han Dang,Zhou Tai,Ling Tong,"
    "Xu Sheng,Ding Feng,Jiang Qin,Chen Wu,Dong Xi,Pan Zhang,Zhuge Jin,Zhuge Ke,Zhang Zhao,Zhang Hong,Gu Yong,Kan Ze,"
    "Bu Zhi,Lu Kang,Da Qiao*,Xiao Qiao*,Zhu Huan,Zhu Ran,Quan Cong,Lu Fan,Yu Fan,Sun Huan,He Qi,Zhou Fang,Lu Ji,"
    "Cao Cao,Cao Pi,Cao Zhi,Cao Ren,Cao Hong,Cao Zhang,Cao Chong,Cao Zhen,Cao Xiu,Xiahou Dun,Xiahou Yuan,Xiahou Ba,"
    "Zhang Liao,Xu Huang,Yu Jin,Yue Jin,Li Dian,Dian Wei,Xu Chu,Pang De,Guo Jia,Xun Yu,Xun You,Cheng Yu,Jia Xu,Liu Ye,"
    "Man Chong,Sima Yi,Sima Shi,Sima Zhao,Deng Ai,Zhong Hui,Guo Huai,Chen Qun,Wang Lang,Zhong Yao,Zhang He,Wen Pin,"
    "Zang Ba,Lady Zhen*,Wang Yuanji*,Zhang Chunhua*,Yang Xiu,Jiang Ji,Chen Tai,Hao Zhao,Lu Bu,Diao Chan*,Chen Gong,"
    "Gao Shun,Yuan Shao,Yan Liang,Wen Chou,Ju Shou,Tian Feng,Tao Qian,Kong Rong,Liu Biao,Liu Zhang,Ma Teng,Han Sui,"
    "Zhang Lu,Zuo Ci,Guan Lu,Sima Hui,Pang Degong,Qiao Xuan,Zhang Xiu,Wang Yun,Huangfu Song,Lu Zhi,Zhu Jun,Hua Xiong,"
    "Lu Lingqi*,Xin Xianying*,Xu Shi*,Chen Deng,Chen Lin,Wang Can,Ruan Yu,Ying Yang,Liu Zhen,Xu Gan";

const std::vector<std::string>& people() {
    static const std::vector<std::string> names = split(PEOPLE, ",");
    return names;
}

// Everything follows from number, which must not be negative. Names start over once the list is
// used up, but the role id keeps growing, so namesakes stay different people. Number 10, for
// example, has level 60 and rank 73, and is offline: 10 * 5 % 9 is 5, which isn't below 3.
DemoMember person(int number) {
    DemoMember member;
    member.name = people()[size_t(number) % people().size()];
    if (member.name.ends_with('*')) { // a woman
        member.name.pop_back();
        member.sex = 0;
    }
    member.roleId = {8, uint32_t(number) + 1};
    member.level = 70 - number % 47;
    member.rank = 3 + number * 7 % 960;
    member.isOnline = number * 5 % 9 < 3;
    member.given = 52'000 / (number + 3) + 41 * (number % 7);
    member.givenToday = member.isOnline ? 20 + number * 13 % 180 : 0;
    member.awayFor = member.isOnline ? 40 * (number % 50) : 3'600 * (1 + number * 11 % 500);
    return member;
}

std::vector<DemoGuild> found() {
    std::vector<DemoGuild> guilds;
    std::set<std::string> leaders;
    for (const auto& [name, leader] : FAMOUS)
        leaders.insert(leader);
    int next = 0; // of the people
    // Skips everybody who already leads a guild, the famous ones included. The first seven people
    // all lead famous guilds, so the first call returns the eighth, Fa Zheng. The loop ends only
    // while PEOPLE still has an unused name.
    const auto nextLeader = [&] {
        while (!leaders.insert(person(next).name).second)
            ++next;
        return person(next).name;
    };
    for (int rank = 1; rank <= GUILDS; ++rank) {
        const size_t place = size_t(rank) - 1;
        const int other = rank - int(FAMOUS.size()) - 1;
        const bool isFamous = place < FAMOUS.size();
        // Ranks 1 to 11 have level 10, each further dozen one level less, and from 108 on it stays
        // at 1.
        const int level = std::max(1, 10 - rank / 12);
        const int most = 15 + 15 * level;
        // Members are 1 to 13 fewer than the guild can hold, and experience stays below what
        // nextLevel() asks: rank 1 has 165 - 7 - 1 = 157 members and 10 * 2,931 experience. The
        // last word moves on by three with each round of 14 first words, so no pair of words
        // occurs twice.
        guilds.push_back({rank,
                          isFamous ? FAMOUS[place].first
                                   : std::string(FIRST_WORDS[other % 14]) + " " + LAST_WORDS[other * 3 / 14 % 8],
                          isFamous ? FAMOUS[place].second : nextLeader(), level, most - rank * 7 % 13 - 1, most,
                          level * (2'600 + rank * 331 % 1'200),
                          rank % 2 ? "Whoever brings a horse, a song or a jar of plums is welcome. We meet every "
                                     "evening at the river, and the beast fears us already."
                                   : "We look for brave people of level 30 and above. Incense every day, please!"});
    }
    return guilds;
}

} // namespace

const std::vector<DemoGuild>& DemoGuild::all() {
    static const std::vector<DemoGuild> guilds = found();
    return guilds;
}

// The pointer leads into the static list and stays valid; an unknown id gives nullptr.
const DemoGuild* DemoGuild::find(const Long64& id) {
    const auto found = std::ranges::find_if(all(), [&](const DemoGuild& guild) { return guild.id() == id; });
    return found == all().end() ? nullptr : &*found;
}

std::vector<DemoMember> DemoGuild::people() const {
    std::vector<DemoMember> all;
    DemoMember first = person(0);
    // Members get role ids from their number, which stays far below 5,000, so the leaders' 5,001
    // to 5,132 can't meet them.
    first.roleId = {8, 5'000 + uint32_t(rank)};
    first.name = leader;
    first.sex = leader == "Da Qiao" || leader == "Cai Yan" || leader == "Huang Yueying" ? 0 : 1;
    first.privilege = GuildConstants::PRIV_CHAIR;
    // A leader who is also a neighbour takes the neighbour's role id, so both lists mean the same
    // person.
    for (const DemoNeighbour& neighbour : DemoNeighbour::all())
        if (neighbour.name == leader)
            first.roleId = neighbour.roleId();
    all.push_back(first);
    // Guild 2 starts at person 34, guild 3 at 51, and the first guild at 0. Whoever bears the
    // leader's name is passed over without being counted, so the list still reaches its full size.
    for (int number = rank * 17; int(all.size()) < members; ++number) {
        DemoMember member = person(rank == 1 ? number - 17 : number);
        if (member.name == leader)
            continue;
        // The leader is in the list already, so the sizes 1 to 3 make three assistants.
        member.privilege = all.size() < 4 ? GuildConstants::PRIV_ASSITCHAIR : GuildConstants::PRIV_MEMBER;
        all.push_back(member);
    }
    return all;
}

DemoMember DemoGuild::applicant(int number) {
    return person(150 + number);
}

/*
 * Makes the list of other players once, in three blocks: those nearby, the people of the guilds,
 * and the novices. gather() numbers them by their place, rank() and isOnline() derive their
 * answers from that number, and nearby() and novices() cut their blocks from the two ends. Each
 * person carries the name of his guild, and DemoGuild::people() collects the members by comparing
 * it.
 */
#include "demo/server/DemoNeighbours.h"

#include "demo/server/GeneralsFeature.h"
#include "runtime/base/Text.h"

#include <algorithm>

namespace {

// The order matters: a person's number is his place here, and isOnline() recognizes one of them by
// it.
const std::vector<DemoNeighbour> NEARBY = {
    {"Cai Yan",
     12002,
     46,
     {"I was just tuning my zither. :wx", "Eighteen songs, and each one longs for home.",
      "Come by in the evening, I shall play for you."}},
    {"Mi Zhu",
     13001,
     52,
     {"For a friend my stables are always open.", "Salt is cheap this week, silk is not. :gg",
      "A good name is worth more than a full cart."}},
    {"Xu Shu",
     11001,
     58,
     {"First look at the river, then at the map.", "Have you met the Sleeping Dragon? Ask three times. :wx",
      "I owe my mother a letter. Back soon!"}},
    {"Lady Huang",
     13002,
     49,
     {"My wooden ox walks by itself now! :cy", "It only needs a little oil. And a hill.",
      "Bring me bamboo, and I build you a crane that flies."}},
    {"Lu Su",
     11001,
     55,
     {"I have two barns of rice. Take one!", "Wei is strong. So let us be two. :ku", "To the alliance!"}},
    {"Jian Yong",
     13001,
     41,
     {"I am lying down. Go on, I can hear you. :sj", "They say I joke too much. They are joking.",
      "Wake me when the wine is warm."}},
    {"Wang Yi", 11002, 57, {"The wall holds. :ku", "Nine plans I had, and all nine worked.", "Keep your bow dry!"}},
    {"Hua Tuo",
     12001,
     60,
     {"Show me your tongue. Ah. More sleep, less tea.", "Play like the five animals each morning. :wx",
      "A peach a day, my friend."}},
};

// The guilds, the best first, and who belongs to each: who leads it, his three assistants, and the others. Those nearby
// lead theirs, or have none. A star stands behind the names of women.
const std::vector<std::pair<std::string, std::string>> GUILDS = {
    {"Peach Garden",
     "Liu Bei,Guan Yu,Zhang Fei,Fa Zheng,Huang Zhong,Jiang Wei,Sun Shangxiang*,Ma Liang,Ma Su,Wang Ping,Fei Yi,"
     "Jiang Wan,Dong Yun,Yan Yan,Li Yan,Huo Jun,Zhang Yi,Qiao Zhou,Lady Gan*,Lady Mi*,Liu Feng,Zhang Song,Meng Da,"
     "Wu Yi,Wu Ban,Xiang Chong,Wei Yan,Deng Zhi,Yang Yi"},
    {"Bronze Tower",
     "Cao Cao,Cao Pi,Xun Yu,Xiahou Dun,Cao Ren,Cao Hong,Cao Zhang,Cao Zhen,Cao Xiu,Xiahou Yuan,Zhang Liao,Xu Huang,"
     "Yu Jin,Yue Jin,Li Dian,Dian Wei,Xu Chu,Guo Jia,Xun You,Cheng Yu,Jia Xu,Liu Ye,Man Chong,Chen Qun,Wang Lang,"
     "Zhong Yao,Zhang He,Wen Pin,Zang Ba"},
    {"Red Cliffs",
     "Zhou Yu,Lu Meng,Lu Xun,Huang Gai,Cheng Pu,Han Dang,Zhou Tai,Xu Sheng,Ding Feng,Jiang Qin,Chen Wu,Dong Xi,"
     "Pan Zhang,Zhang Zhao,Zhang Hong,Gu Yong,Bu Zhi,Lu Kang,Zhu Huan,Zhu Ran,Quan Cong,He Qi"},
    {"Calm Dragon", "Zhuge Liang,Pang Degong,Zhuge Jin,Zhuge Ke"},
    {"Five Tigers", "Chen Dao,Zhang Ren,Liu Zhang,Li Hui"},
    {"Wooden Ox", "Lady Huang*,Ma Jun,Pu Yuan"},
    {"Eastern Wind", "Lu Su,Kan Ze,Yu Fan,Lu Fan,Zhou Fang,Lu Ji"},
    {"The Honourable Company of Late Breakfasts", "Jian Yong,Sun Qian,Yi Ji,Qin Mi,Kong Rong"},
    {"Moon Blade", "Guan Suo,Bao Sanniang*,Zhao Lei"},
    {"Hundred Bells", "Gan Ning,Ling Tong,Su Fei"},
    {"Iron Riders", "Ma Chao,Ma Teng,Ma Yunlu*,Han Sui,Pang De"},
    {"Two Sisters", "Da Qiao*,Xiao Qiao*,Sun Ce,Qiao Xuan"},
    {"Snake Spear", "Zhang Xingcai*,Zhang Shao,Lei Tong"},
    {"Seven Paces", "Cao Zhi,Cao Chong,Yang Xiu,Lady Zhen*,Wang Can,Chen Lin"},
    {"Five Animals", "Hua Tuo,Wu Pu,Fan A"},
    {"Moon Zither", "Cai Yan*,Ruan Yu,Liu Zhen,Ying Yang,Xu Gan"},
    {"First Arrow", "Taishi Ci,Cao Xing,Pan Feng"},
    {"White Riders", "Gongsun Zan,Tian Yu,Yan Gang,Lu Zhi"},
    {"Red Phoenix", "Pang Tong,Xiang Lang,Sun Quan"},
    {"Jade Scales", "Mi Zhu,Mi Fang,Tao Qian,Chen Deng"},
    {"Jade Lantern", "Sima Yi,Zhang Chunhua*,Sima Shi,Sima Zhao,Wang Yuanji*"},
    {"Silent Banner", "Lu Bu,Diao Chan*,Chen Gong,Gao Shun,Lu Lingqi*"},
    {"Golden Crane", "Yuan Shao,Yan Liang,Wen Chou,Ju Shou,Tian Feng"},
    {"Plum Gate", "Zhu Rong*,Meng Huo"},
    {"River Fan", "Deng Ai,Zhong Hui,Guo Huai,Chen Tai,Hao Zhao,Jiang Ji"},
    {"Cloud Sail", "Xin Xianying*,Liu Biao,Zhang Xiu,Wang Yun,Huangfu Song,Zhu Jun"},
};
const std::vector<std::string> SMALL_TALK = {"Well said! :hx", "First the dumplings, then the beast.",
                                             "Who has my rope? :bz"};

const std::vector<DemoNeighbour> NOVICES = {
    {"Guan Xing", 11001, 36, {"My father would have won."}},
    {"Zhang Bao", 13001, 30, {"Louder! I am standing beside a drum."}},
    {"Xiahou Ba", 12001, 25, {"Not now, I am practising."}},
    {"Zhou Cang", 13001, 21, {"I carry the halberd. That is an honour, and heavy."}},
    {"Lady Fan", 12002, 17, {"A good day to you, too. :wx"}},
    {"Liao Hua", 11001, 14, {"One day they will send me first."}},
    {"Ma Dai", 13001, 12, {"Somebody behind you? No, no. Look ahead!"}},
    {"Miss Dong", 11002, 11, {"My grandfather says that you cheat."}},
    {"Little Pei", 12001, 10, {"Again! Again!"}},
    {"Guan Ping", 11001, 9, {"Well fought. Shall we eat something?"}},
    {"Miller Tan", 13001, 8, {"I only came for the flour. :bz"}},
    {"Aunt Qiu", 13002, 7, {"Eat more, then you will win."}}};

// Whoever is famous looks like himself.
int figureOf(const std::string& name, bool isWoman, size_t number) {
    // A figure from GeneralsFeature comes before the counted ones. Otherwise a man with number 14
    // gets 36001 + 14 % 12 = 36003, and a woman 36021 + 14 % 4 = 36023.
    const auto famous = std::ranges::find(GeneralsFeature::all(), name, &DemoGeneral::name);
    return famous != GeneralsFeature::all().end() ? famous->id
           : isWoman                              ? 36021 + int(number % 4)
                                                  : 36001 + int(number % 12);
}

std::vector<DemoNeighbour> gather() {
    // Those nearby come first, so that the guilds below find them by name and nearby() can take
    // them from the front.
    std::vector<DemoNeighbour> all = NEARBY;
    for (size_t rank = 1; rank <= GUILDS.size(); ++rank) {
        const auto& [guild, names] = GUILDS[rank - 1];
        // The best guild begins at level 59 and each next one a level lower. Every person newly
        // made gets one less than the one before: Liu Bei 59, Guan Yu 58.
        int level = 60 - int(rank);
        for (std::string name : split(names, ",")) {
            const bool isWoman = name.ends_with('*');
            // The star has to go before the search by name, since names already in the list have
            // none.
            if (isWoman)
                name.pop_back();
            // Somebody known keeps his figure, level and answers and only gets the guild, so no
            // second person of that name is made. He uses up no level either: Lady Huang leads the
            // Wooden Ox, and Ma Jun after her still gets 54.
            if (const auto known = std::ranges::find(all, name, &DemoNeighbour::name); known != all.end()) {
                known->guild = guild;
                continue;
            }
            std::vector<std::string> answers = SMALL_TALK; // each begins with another one
            // Liu Bei has 8 people before him, so his answers begin with the one at 8 % 3 = 2,
            // about the rope.
            std::ranges::rotate(answers, answers.begin() + ptrdiff_t(all.size() % answers.size()));
            all.push_back({name, figureOf(name, isWoman, all.size()), level--, answers, !isWoman, guild});
        }
    }
    // They have to stay at the very end, because novices() counts from there.
    all.insert(all.end(), NOVICES.begin(), NOVICES.end());
    // Numbers are given once the order is final. They start at 1, so those nearby have 1 to 8.
    for (size_t i = 0; i < all.size(); ++i)
        all[i].number = int(i) + 1;
    return all;
}

} // namespace

// People may be changed through the reference, but the list must not grow, shrink or be reordered:
// find(), nearby() and novices() hand out pointers and views into it, and numbers are places in
// it.
std::vector<DemoNeighbour>& DemoNeighbour::all() {
    static std::vector<DemoNeighbour> people = gather();
    return people;
}

std::span<const DemoNeighbour> DemoNeighbour::nearby() {
    return std::span(all()).first(NEARBY.size());
}

std::span<const DemoNeighbour> DemoNeighbour::novices() {
    return std::span(all()).last(NOVICES.size());
}

// Among those nearby the higher level wins: Hua Tuo with 60 has rank 1, Jian Yong with 41 has rank
// 8, and equals would share one. The others follow by number, one further on, so number 9 has rank
// 10 and nobody here has rank 9.
int DemoNeighbour::rank() const {
    if (number > int(NEARBY.size()))
        return number + 1;
    return 1 + int(std::ranges::count_if(nearby(), [this](const DemoNeighbour& who) { return who.level > level; }));
}

bool DemoNeighbour::isOnline() const {
    // His place in NEARBY, counted from 1, so it must follow when that list is reordered.
    constexpr int JIAN_YONG = 6; // he sleeps all day
    // Beyond those nearby, one in three is there: numbers 10, 13, 16 and so on.
    return number > int(NEARBY.size()) ? number % 3 == 1 : number != JIAN_YONG;
}

const DemoNeighbour* DemoNeighbour::find(const Long64& roleId) {
    const auto found = std::ranges::find(all(), roleId, &DemoNeighbour::roleId);
    return found == all().end() ? nullptr : &*found;
}

// Takes only the role id from the request. An id that nobody has throws a DataError where find()
// would give nullptr, so the caller gets a real person and needs no check of his own.
const DemoNeighbour& DemoNeighbour::read(ByteReader& request) {
    const Long64 roleId = Long64::read(request);
    if (const DemoNeighbour* found = find(roleId))
        return *found;
    throw DataError("there is no player " + roleId.toHexString());
}

const std::vector<DemoGuild>& DemoGuild::all() {
    static const std::vector<DemoGuild> guilds = [] {
        // The size before each push gives the rank, so Peach Garden gets 1.
        std::vector<DemoGuild> all;
        for (const auto& [name, people] : GUILDS)
            all.push_back({int(all.size()) + 1, name});
        return all;
    }();
    return guilds;
}

const DemoGuild* DemoGuild::find(const Long64& id) {
    const auto found = std::ranges::find(all(), id, &DemoGuild::id);
    return found == all().end() ? nullptr : &*found;
}

// The order is that of DemoNeighbour::all(), where those nearby come before everybody else. The
// leader is first only because nobody nearby is a mere member in GUILDS; a nearby assistant would
// move ahead of him. The pointers lead into the shared list.
std::vector<const DemoNeighbour*> DemoGuild::people() const {
    std::vector<const DemoNeighbour*> people;
    for (const DemoNeighbour& who : DemoNeighbour::all())
        if (who.guild == name)
            people.push_back(&who);
    return people;
}

std::string DemoGuild::notice() const {
    return rank % 2
               ? "Whoever brings a horse, a song or a jar of plums is welcome. We meet every evening at the river, "
                 "and the beast fears us already."
               : "We look for brave people, young and old. Incense every day, please!";
}

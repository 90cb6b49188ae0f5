#include "core/data/Long64.h"
#include "demo/server/DemoFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"

namespace {

// Who the player is, what he owns, and that every function of the game is open to him.
class PlayerFeature : public DemoFeature {
public:
    using DemoFeature::DemoFeature;

    void enter() override {
        using Keys = GamePropertyKeys;
        const std::string &name = player.account->role;
        const std::string picture = std::to_string(figure());
        const int level = player.number("level", 30);

        ByteWriter info;
        Long64(uint32_t(player.account->roleId >> 32), uint32_t(player.account->roleId)).write(info);
        info.writeInt(level).writeInt(figure() % 2).writeUTF(name).writeUTF(picture).writeUTF(picture);
        const std::map<int, int> numbers = {{Keys::LEVEL, level},
                                            {Keys::COIN, player.number("coin", 250'000)},
                                            {Keys::YUANBAO, player.number("yuanbao", 5'000)},
                                            {Keys::CURRENT_PHY, player.number("stamina", 120)},
                                            {Keys::VIP_LEVEL, 3},
                                            {Keys::BATTLE_FORCE, 18'640}};
        info.writeShort(int(numbers.size()));
        for (const auto &[key, value] : numbers)
            info.writeInt(key).writeInt(value);
        const std::map<int, std::string> texts = {{Keys::NAME, name}, {Keys::ROLEBASE_PASSPORT_ID, "demo"}};
        info.writeShort(int(texts.size()));
        for (const auto &[key, value] : texts)
            info.writeInt(key).writeUTF(value);
        player.send(OpcodeTable::GC_PLAYER_INFO, info);

        player.send(OpcodeTable::GC_FUNCTION_RIGHTS, ByteWriter().writeShort(15).writeBytes(Bytes(15, 0xFF)));
    }

private:
    // The body that belongs to the template which the player has chosen. Men have odd numbers.
    int figure() const {
        static const std::map<int, int> FIGURES = {{1, 11001}, {4, 11002}, {2, 12001},
                                                   {5, 12002}, {3, 13001}, {6, 13002}};
        const auto found = FIGURES.find(player.account->roleTemplate);
        return found == FIGURES.end() ? 11001 : found->second;
    }
};
const DemoFeature::Listed<PlayerFeature> listed(DemoFeature::FIRST);

} // namespace

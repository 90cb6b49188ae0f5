#pragma once
#include "core/net/MessageHandlerBase.h"
#include "demo/server/DemoPlayer.h"
#include "runtime/time/Clock.h"

#include <typeinfo>

// What the stand-in server knows of one feature, for one player from his connect on. A feature is a file in this folder
// and nothing else:
//
//   // The server sells stamina, dearer each time.
//   class StaminaFeature : public DemoFeature {
//   public:
//       explicit StaminaFeature(DemoPlayer& player) : DemoFeature(player) {
//           on(OpcodeTable::CG_BUY_STAMINA, &StaminaFeature::CG_BUY_STAMINA);
//       }
//       void enter() override { sendPrice(); }
//
//   private:
//       void CG_BUY_STAMINA(ByteReader &) {
//           if (!player.feature<PlayerFeature>().pay(price_)) // takes the gold, or tells him that he has too little
//               return;
//           player.number("stamina", 100) += 10;
//           price_ += 5;
//           sendPrice();
//       }
//       void sendPrice() {
//           player.send(OpcodeTable::GC_STAMINA_PRICE, ByteWriter().writeShort(price_).writeShort(10));
//       }
//
//       int price_ = 20;
//   };
//   const DemoFeature::Listed<StaminaFeature> staminaFeature;
//
// A handler reads all fields of its request: what is left over or missing counts as a fault of the client. The order of
// fields is written down here a second time, and not taken from the client's senders, so that a wrong one shows.
//
// What happens because the server says so, and not because the player asks, has a name beside the requests:
//
//       event("battle", &BattleFeature::fight); // void fight(), or void fight(int enemies)
//
// A walk calls `player.server.happen("battle 3")`, whoever plays by hand types "battle 3" into the terminal, and
// the walk "nonsense" damages whatever is said then. Without a number it is 1.
class DemoFeature : public MessageHandlerBase {
public:
    explicit DemoFeature(DemoPlayer& owner);
    ~DemoFeature() override;

    virtual void enter() {}  // the player enters the game: what the server tells unasked
    virtual void depart() {} // he has gone, perhaps in the middle of something, and can't be told anything any more

    using Event = Callback<void(int)>;
    std::map<std::string, Event> events;

    // Makes a feature known. Where it matters, it says whether it enters before or after the others.
    enum Turn { FIRST, MIDDLE, LAST };
    template <class T> struct Listed {
        explicit Listed(Turn turn = MIDDLE) {
            list(turn, typeid(T), [](DemoPlayer& player) -> Ref<DemoFeature> { return make<T>(player); });
        }
    };
    using Maker = Ref<DemoFeature> (*)(DemoPlayer&);
    using Makers = std::multimap<std::pair<Turn, std::string>, Maker>; // by name, which is the same in every build
    static void list(Turn turn, const std::type_info& feature, Maker maker);
    static const Makers& makers();

protected:
    template <class T, class... Number> void event(const std::string& name, void (T::*happening)(Number...)) {
        add(name, {static_cast<T*>(this), happening});
    }
    void add(const std::string& name, const Event& event);

    // In seconds since 1970, as the protocol counts all moments.
    static int now() { return int(Clock::wallMilliseconds() / 1000); }

    DemoPlayer& player;
};

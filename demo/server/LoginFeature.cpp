/*
 * Takes a player from the first request to the start of the game. A login by password or by device
 * ends in letIn(), which answers with a token if the account has a role and with an empty list of
 * roles if not. In the second case the client creates a role and passes through letIn() again.
 * CG_START_GAME then has to bring back the token before the player enters. Binding moves a player
 * over to a named account that has no role yet.
 */
#include "demo/server/DemoFeature.h"
#include "game/config/OpcodeTable.h"
#include "runtime/base/Text.h"

#include <openssl/rand.h>

namespace {

// Lets players in: with an account or as the guest of their device, after they have created a role.
class LoginFeature : public DemoFeature {
public:
    explicit LoginFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_PLAYER_LOGIN, &LoginFeature::CG_PLAYER_LOGIN);
        on(OpcodeTable::CG_PLAYER_QUICK_LOGIN, &LoginFeature::CG_PLAYER_QUICK_LOGIN);
        on(OpcodeTable::CG_CREATE_ROLE, &LoginFeature::CG_CREATE_ROLE);
        on(OpcodeTable::CG_START_GAME, &LoginFeature::CG_START_GAME);
        on(OpcodeTable::CG_BIND_ACCOUNT, &LoginFeature::CG_BIND_ACCOUNT);
        on(OpcodeTable::CG_PING, &LoginFeature::CG_PING);
    }

private:
    void CG_PLAYER_LOGIN(ByteReader& body) {
        // Each declarator is finished before the next begins, so the name is read before the
        // password. As two arguments of one call the order would be open.
        const std::string name = body.readUTF(), password = body.readUTF();
        // Values without a use are still read, since each read moves on to the next field.
        body.readInt();
        body.readInt();
        readDevice(body);
        body.readUTF(); // the channel
        if (!player.server.accounts.knows(name))
            return player.refuse("There is no account of that name.");
        DemoAccount* account = player.server.accounts.find(name, password);
        if (!account)
            return player.refuse("That is not the password.");
        letIn(*account);
    }

    void CG_PLAYER_QUICK_LOGIN(ByteReader& body) {
        const std::string deviceId = body.readUTF();
        body.readUTF(); // the channel
        readDevice(body);
        letIn(player.server.accounts.guest(deviceId));
    }

    void CG_CREATE_ROLE(ByteReader& body) {
        const std::string name = body.readUTF();
        const int figure = body.readInt();
        body.readUTF();
        if (!player.account)
            return player.refuse("Log in first.");
        if (!player.server.accounts.createRole(*player.account, name, figure))
            return player.refuse("Somebody else has that name.");
        letIn(*player.account);
    }

    void CG_START_GAME(ByteReader& body) {
        // Before a login token_ is empty, and an empty text would equal it, so that case is
        // refused too.
        if (body.readUTF() != token_ || token_.empty())
            return player.refuse("That is not your token.");
        player.enter();
    }

    void CG_BIND_ACCOUNT(ByteReader& body) {
        const std::string name = body.readUTF(), password = body.readUTF();
        DemoAccount* account = player.server.accounts.find(name, password);
        // The player must be logged in, the name and password must fit, and the target must have
        // no role that the binding would collide with.
        if (!player.account || !account || !account->role.empty())
            return player.refuse("This account cannot be bound.");
        player.server.accounts.bind(*player.account, *account);
        // Switched only after bind(), which needs the old account as its source.
        player.account = account;
        ByteWriter role;
        player.roleId().write(role);
        player.send(OpcodeTable::GC_BIND_ACCOUNT_OK, role);
    }

    void CG_PING(ByteReader&) { player.send(OpcodeTable::GC_PING_REPLY, ByteWriter().writeInt(now())); }

    // What the client tells of the device: twelve fields.
    static void readDevice(ByteReader& body) {
        // Only the number of fields is checked, so eleven bars must be there even if the fields
        // between them are empty.
        const std::string device = body.readUTF();
        if (split(device, "|").size() != 12)
            throw DataError("these are no facts about a device");
    }

    void letIn(DemoAccount& account) {
        // Set even without a role, because CG_CREATE_ROLE needs to know the account.
        player.account = &account;
        if (account.role.empty())
            return player.send(OpcodeTable::GC_ROLE_LIST, ByteWriter().writeShort(0));
        uint64_t random = 0;
        RAND_bytes(reinterpret_cast<uint8_t*>(&random), sizeof random);
        // Each pass through here replaces the token, so an earlier one no longer starts the game.
        token_ = std::to_string(random);
        player.send(OpcodeTable::GC_LOGIN_TOKEN, ByteWriter().writeUTF(token_).writeInt(now()));
    }

    std::string token_;
};
const DemoFeature::Listed<LoginFeature> loginFeature;

} // namespace

#include "core/log/DebugLogConsole.h"
#include "game/frame/UnbuiltHandlers.h"

#include <gmock/gmock.h>

using testing::HasSubstr;
using testing::Not;

namespace {

UNBUILT_HANDLERS(SomeHandlers, GC_SCENE_INFO, GC_SERVER_CONSTANTS);

// The base class gets the name that is passed over, and on() adds the one with a method of its
// own; registerInto() then enters both.
class HalfBuiltHandlers : public UnbuiltHandlers {
public:
    HalfBuiltHandlers() : UNBUILT_MESSAGES(GC_SCENE_INFO) {
        on(OpcodeTable::GC_SERVER_CONSTANTS, &HalfBuiltHandlers::GC_SERVER_CONSTANTS);
    }

private:
    void GC_SERVER_CONSTANTS(ByteReader& body) { body.readByte(); }
};

} // namespace

TEST(NotBuilt, MessagesArePassedOverAndNamed) {
    const auto handlers = make<SomeHandlers>();
    MessageHandlerBase::Table table;
    handlers->registerInto(table);
    ASSERT_EQ(table.size(), 2u);
    const Bytes bytes{1, 2, 3};
    ByteReader body(bytes);
    table.at(OpcodeTable::GC_SERVER_CONSTANTS)(body);
    EXPECT_THAT(DebugLogConsole::getLog(), HasSubstr("not built yet: GC_SERVER_CONSTANTS"));
    // The name is logged when the message arrives, not when the handlers are registered, so the
    // uncalled one must be absent.
    EXPECT_THAT(DebugLogConsole::getLog(), Not(HasSubstr("GC_SCENE_INFO")));
}

TEST(NotBuilt, SomeMessagesOfAClassCanBeBuilt) {
    const auto handlers = make<HalfBuiltHandlers>();
    MessageHandlerBase::Table table;
    handlers->registerInto(table);
    const Bytes bytes{1, 2, 3};
    ByteReader body(bytes);
    table.at(OpcodeTable::GC_SERVER_CONSTANTS)(body);
    // One of three bytes is gone, which shows that the class's own method ran.
    EXPECT_EQ(body.remaining(), 2u);
    table.at(OpcodeTable::GC_SCENE_INFO)(body);
    EXPECT_THAT(DebugLogConsole::getLog(), HasSubstr("not built yet: GC_SCENE_INFO"));
}

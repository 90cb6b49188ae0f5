#include "core/log/DebugLogConsole.h"
#include "game/frame/UnbuiltHandlers.h"

#include <gmock/gmock.h>

using testing::HasSubstr;
using testing::Not;

namespace {

UNBUILT_HANDLERS(SomeHandlers, GC_SCENE_INFO, GC_SERVER_CONSTANTS);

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
    EXPECT_THAT(DebugLogConsole::getLog(), Not(HasSubstr("GC_SCENE_INFO")));
}

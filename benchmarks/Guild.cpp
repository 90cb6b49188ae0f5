/*
 * Compares how long the guild panel takes to accept and paint a list of a thousand members with
 * the time for ten, so that a cost growing with the size of the guild shows up in the ratio.
 */
#include "benchmarks/Figures.h"
#include "core/ui/core/StageLayers.h"
#include "demo/gallery/ResourcePack.h"
#include "game/features/guild/GuildMainPanel.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/Stage.h"

namespace {

std::vector<Ref<GuildMemberRecord>> members(int count) {
    std::vector<Ref<GuildMemberRecord>> all;
    for (int i = 0; i < count; ++i) {
        const Ref<GuildMemberRecord> member = make<GuildMemberRecord>();
        // Counted from one, so that no two members share an id.
        member->memberId = {7, uint32_t(i) + 1};
        member->name = "Member " + std::to_string(i);
        member->level = i % 70;
        all.push_back(member);
    }
    return all;
}

// A guild of a thousand is shown as fast as one of ten.
const Figure largeGuild("large-guild", "", atMost(2), [] {
    readResourcePack();
    Stage stage{960, 640};
    views().stageLayers = make<StageLayers>(&stage);
    const auto show = [&](const std::vector<Ref<GuildMemberRecord>>& guild) {
        views().guild().updateMembers(guild);
        stage.paintFrame();
    };
    // Made beforehand, so that the ratio leaves out the building of the records.
    const std::vector<Ref<GuildMemberRecord>> large = members(1'000), small = members(10);
    return ratio([&] { show(large); }, [&] { show(small); });
});

} // namespace

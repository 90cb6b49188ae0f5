/*
 * Two walks cover the line-up of the generals. The first drags them between the list and the
 * positions, names a leader and changes the formation, and asks the server after each move who
 * stands where. The second fights before and after a change and compares who takes part. Positions
 * have no text to tap, so `middleOf` turns their numbers into points on the screen.
 */
#include "demo/server/FormationFeature.h"
#include "demo/walk/Walk.h"
#include "game/features/tutor/TutorTargets.h"

namespace {

// The middle of a position, or of a general in the list beside them.
Point middleOf(TutorTargets::Target kind, int index) {
    // Looks the target up at the moment of the call, so the window with the positions has to be
    // open by then.
    const Rect bounds = TutorTargets::find(kind, index)->bounds();
    // For example, a position at x 100 with a width of 60 gives 130.
    return {bounds.x + bounds.width / 2, bounds.y + bounds.height / 2};
}

// The player puts his generals where he wants them, and another formation to use.
const Walk formation("formation", [](Walker& player) {
    // A function and not a list of points, because the window is not open yet at this line.
    const auto place = [](int position) { return middleOf(TutorTargets::DEPLOY_PLACE, position); };
    const auto drop = [&](const std::string& who, Point where) {
        player.take(who, where);
        player.letGo();
    };
    // Waits until the server has the general at this position. A position of -1 stands for a
    // general who is not among the fighters at all.
    const auto standsAt = [&](int general, int position) {
        player.wait("general " + std::to_string(general) + " stands at " + std::to_string(position), [&] {
            for (const auto& fighter : player.server.player().feature<FormationFeature>().fighters())
                if (fighter.general == general)
                    return fighter.position == position;
            return position == -1;
        });
    };
    player.enterGame();
    player.openFeature("toolbar_deploy");
    player.see("Fish Scale, level 3");
    player.see("Guan Yu");
    player.picture("formation");

    player.take("small/21004", place(7)); // from the list to a free position
    player.picture("drawn-in");
    player.letGo();
    standsAt(21004, 7);
    player.see("Huang Zhong");
    drop("Guan Yu", place(7)); // they change places
    standsAt(21001, 7);
    // 3 is the position that Guan Yu has just left.
    standsAt(21004, 3);
    player.picture("swapped");
    drop("Zhang Fei", middleOf(TutorTargets::DEPLOY_HEAD, 1)); // back to the others
    standsAt(21002, -1);
    drop("Guan Yu", place(4));
    standsAt(21001, 4);
    drop("Zhuge Liang", place(0)); // a closed position
    standsAt(21003, -1);
    player.picture("moved");

    player.tap("Guan Yu");
    player.picture("chosen");
    player.tap("Let him lead");
    player.wait("there is a new leader",
                [&] { return player.server.player().feature<FormationFeature>().leader() == 21001; });
    player.picture("leads");

    player.tap("Crane's Wing");
    player.see("Use it");
    player.picture("another-one");
    player.tap("Use it");
    player.see("Crane's Wing, level");
    player.picture("in-use");
    // In Fish Scale he was put at 4, but in Crane's Wing he stands at 2: changing the formation
    // changes the places, too.
    standsAt(21001, 2);
    player.close();
    player.seeNoMore("Crane's Wing");
});

// Whoever stands in the formation in use fights in the next battle, and where he stands.
const Walk lineUp("line-up", [](Walker& player) {
    const auto fight = [&](const std::string& picture) {
        player.server.happen("battle 3");
        player.see("battle_txt_btn_skip_up");
        player.pass(0.3);
        player.picture(picture);
        // Has to be read while the battle is on the screen, before it is skipped.
        const bool isHuangThere = player.sees("Huang Zhong"), isZhangThere = player.sees("Zhang Fei");
        player.tap("battle_txt_btn_skip_up");
        player.close();
        player.seeCity();
        return std::pair(isHuangThere, isZhangThere);
    };
    player.enterGame();
    // The pair is Huang Zhong first, then Zhang Fei. At the start just Zhang Fei fights; after the
    // change below it must be the other way round.
    if (fight("fish-scale") != std::pair(false, true))
        throw std::runtime_error("others fight than those who stand in the formation");
    player.openFeature("toolbar_deploy");
    player.tap("Arrowhead");
    player.tap("Use it");
    player.see("Arrowhead, level");
    player.take("Zhang Fei", middleOf(TutorTargets::DEPLOY_HEAD, 1));
    player.letGo();
    player.pass(0.5);
    player.take("small/21004", middleOf(TutorTargets::DEPLOY_PLACE, 8));
    player.letGo();
    player.pass(1);
    player.picture("arrowhead");
    player.close();
    if (fight("another-line-up") != std::pair(true, false))
        throw std::runtime_error("the battle does not know of the new line-up");
});

} // namespace

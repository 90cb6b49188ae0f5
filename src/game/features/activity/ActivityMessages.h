#pragma once

struct ActivityMessages {
    static void CG_ENTER_ACTIVITY(int activityId);
    static void CG_DOLL_STATUS(); // asks to which activities the player has sent a double
    static void CG_VIP_DOLL_REGIST(int activityId, bool isOn);
    static void CG_DEBATE_ANSWER(int answer); // 1: the left one, 2: the right one
    static void CG_QUIT_DEBATE_ACTIVITY();
    static void CG_GIFT_RANK(); // asks for the ranking of the debate
};

#pragma once
#include "core/mvc/IController.h"
#include "core/mvc/Notification.h"
#include "game/features/beauty/BeautyRecords.h"

#include <map>
#include <vector>

class HeroAvatar;
class TopFunctionButton;

// Beauties are ladies known for what they paint, play, plant or build. The player meets them, brings them gifts and
// uses their skills, and one of them walks with his hero. Most come along when the player meets their conditions, and
// four others are won by visits.
class BeautyController : public IController {
public:
    BeautyController();
    ~BeautyController() override;

    const std::vector<BeautyRecord>& templates() const { return templates_; } // all beauties, in the server's order
    const BeautyRecord* templateOf(int beautyId) const;                       // nothing for an unknown id
    const BeautyStateRecord* stateOf(int beautyId) const;                     // nothing until she has come along
    const BeautySkillLevelRecord* getSkill(int beautyId) const;               // nothing until the server has told it

    // The beauties who are won by visits: their conditions, how far the player is with each, and the beauties
    // themselves. All three lists have the order of the cards. A list can be too short until the server has told
    // everything.
    const std::vector<BeautySignRecord>& actTemplates() const { return actTemplates_; }
    const std::vector<BeautyActionResultRecord>& acts() const { return acts_; }
    std::vector<BeautyRecord> getRightTemplateInfo() const;

    // Both ask for the beauties first when these are not known, and for the rest when the answer has come.
    void requestPanelInfo();
    void requestActPanel();

    bool canAppoint(const BeautyRecord& beauty) const; // whether the player has all that she asks for
    // Whether she takes another gift today.
    static bool canTouch(const BeautyStateRecord& state, const BeautyRecord& beauty);
    struct RecruitLines {
        std::vector<std::string> needs; // rich texts, green for what the player has and red for what he lacks
        std::vector<std::string> gains; // plain texts
    };
    RecruitLines getRecruitLines(const BeautyRecord& beauty) const;

    // The figure is the name of her animation; empty: nobody follows.
    void updateBeautyFollower(HeroAvatar* hero, const std::string& figure);
    void updateReceiveIcon(); // the HUD shows it as long as somebody can be won

    // ---- What the server says

    void receiveTemplateInfo(const std::vector<BeautyRecord>& beauties);
    void receiveActTemplateInfo(const std::vector<BeautySignRecord>& conditions);
    void receivePanelInfo(const std::vector<BeautyStateRecord>& states, const std::vector<BeautyResultRecord>& results);
    void receiveActPanel(const std::vector<BeautyActionResultRecord>& acts);
    void receiveActOpResult(int kind, int result);
    void receiveOpResult(int beautyId, int action);
    void receiveSkillInfo(const BeautySkillLevelRecord& learned);
    void receiveLevelUp();
    void receiveBeautyState(int state); // 0 hides the sign at the left edge of the HUD

    void clear() override;

private:
    struct Needs {
        std::vector<std::string> lines;
        bool areMet = true;
        void add(const std::string& text, const std::string& value, bool isMet);
    };
    Needs needsOf(const BeautyRecord& beauty) const;
    void addCondition(Needs& needs, int beautyId) const;
    void onRight(const Notification& opened);

    std::vector<BeautyRecord> templates_;
    std::vector<BeautyStateRecord> states_;
    std::vector<BeautyResultRecord> results_;
    std::map<int, BeautySkillLevelRecord> skills_; // by the ids of the beauties
    std::vector<BeautySignRecord> actTemplates_;
    std::vector<BeautyActionResultRecord> acts_;
    Ref<TopFunctionButton> receiveIcon_; // made when it is first needed
};

#pragma once
#include "core/mvc/IController.h"
#include "core/mvc/Notification.h"
#include "game/features/beauty/BeautyRecords.h"

#include <map>
#include <vector>

class HeroAvatar;
class TopFunctionButton;

// Beauties are ladies known for what they paint, play, plant or build. The player meets them, brings them gifts and
// learns from them; one of them walks with his hero. Some come along when he has what it takes, four others when he
// visits them often enough.
class BeautyController : public IController {
public:
    BeautyController();
    ~BeautyController() override;

    const std::vector<BeautyRecord>& templates() const { return templates_; } // all, in the server's order
    const BeautyRecord* templateOf(int beautyId) const;                       // none for a stranger
    const BeautyStateRecord* stateOf(int beautyId) const;                     // none until she has come along
    const BeautySkillLevelRecord* getSkill(int beautyId) const;               // none until the server has told it

    // Those who are won by visits: their conditions, how far the player is with each, and who they are. All in the
    // order of the cards; a list may be too short as long as the server has not said everything.
    const std::vector<BeautySignRecord>& actTemplates() const { return actTemplates_; }
    const std::vector<BeautyActionResultRecord>& acts() const { return acts_; }
    std::vector<BeautyRecord> getRightTemplateInfo() const;

    // Each asks for the beauties themselves first, if they are not known. The rest follows by itself then.
    void requestPanelInfo();
    void requestActPanel();

    bool canAppoint(const BeautyRecord& beauty) const; // the player has what she asks for
    static bool canTouch(const BeautyStateRecord& state, const BeautyRecord& beauty); // she takes another gift
    struct RecruitLines {
        std::vector<std::string> needs; // rich texts: green when he has it, red when not
        std::vector<std::string> gains; // plain ones
    };
    RecruitLines getRecruitLines(const BeautyRecord& beauty) const;

    void updateBeautyFollower(HeroAvatar* hero, const std::string& figure); // an effect's name, or nobody
    void updateReceiveIcon();                                               // on the HUD as long as somebody can be won

    // ---- What the server says

    void receiveTemplateInfo(const std::vector<BeautyRecord>& beauties);
    void receiveActTemplateInfo(const std::vector<BeautySignRecord>& conditions);
    void receivePanelInfo(const std::vector<BeautyStateRecord>& states, const std::vector<BeautyResultRecord>& results);
    void receiveActPanel(const std::vector<BeautyActionResultRecord>& acts);
    void receiveActOpResult(int kind, int result);
    void receiveOpResult(int beautyId, int action);
    void receiveSkillInfo(const BeautySkillLevelRecord& learned);
    void receiveLevelUp();
    void receiveBeautyState(int state); // of the sign at the left edge of the HUD; 0: none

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
    std::map<int, BeautySkillLevelRecord> skills_; // by beauty
    std::vector<BeautySignRecord> actTemplates_;
    std::vector<BeautyActionResultRecord> acts_;
    Ref<TopFunctionButton> receiveIcon_; // once it has been needed
};

#pragma once
#include "core/mvc/IController.h"
#include "core/mvc/Notification.h"
#include "game/features/formation/ArrayRecord.h"
#include "game/features/formation/ArrayTalentRecord.h"

// The player's formations and talents. What stands where is the server's decision: the client asks, and shows what
// comes back. A formation is named by its place in the list, as in all messages.
class ArrayTalentController : public IController {
public:
    std::vector<Ref<ArrayRecord>> arrayList;
    std::vector<Ref<ArrayTalentRecord>> talentList;
    int selectDeploy = -1; // the formation that the player looks at; -1 until there is one

    Ref<ArrayRecord> getArray(int index) const; // nothing when there is none such
    int arrayInUse() const;                     // in which the player fights; -1 while none is known

    // The next two do not ask again before the answer has come.
    void requestArrayList();
    void requestTalentList();
    void requestUseArray(int index); // not while another request is under way, and never the one in use
    // Answers DEPLOYDRAG: a general's id and the position that he takes in the formation looked at, -1 for none.
    void deployDragHandler(const Notification& note);

    // ---- What the server says

    void onArrayList(const std::vector<Ref<ArrayRecord>>& arrays);
    void onArrayUpdate(const Ref<ArrayRecord>& array); // a new one too
    void onUseArrayResult(int result);                 // 0: it stays as it was
    void onLeaderPosition(int index, int position);
    void onTalentList(const std::vector<Ref<ArrayTalentRecord>>& talents);
    void onTalentUpdate(const Ref<ArrayTalentRecord>& talent);

    void clear() override;

private:
    void showArrays();

    bool isDeploying_ = false; // the list of formations is on its way
    bool isTalenting_ = false; // the list of talents is on its way
    int requestedUse_ = -1;    // the formation that the player wants to use, until the server has answered
};

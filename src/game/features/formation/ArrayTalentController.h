#pragma once
#include "core/mvc/IController.h"
#include "core/mvc/Notification.h"
#include "game/features/formation/ArrayRecord.h"
#include "game/features/formation/ArrayTalentRecord.h"
#include "game/frame/PendingRequest.h"

// The player's formations and talents. What stands where is the server's decision: the client asks, and shows what
// comes back. A formation is named by its place in the list, as in all messages.
class ArrayTalentController : public IController {
public:
    std::vector<Ref<ArrayRecord>> arrayList;
    std::vector<Ref<ArrayTalentRecord>> talentList;
    int selectDeploy = -1; // the formation that the player looks at; -1 until there is one

    Ref<ArrayRecord> getArray(int index) const; // nothing when there is none such
    int arrayInUse() const;                     // in which the player fights; -1 while none is known

    // None of these asks again while the answer is on its way.
    void requestArrayList();
    void requestTalentList();
    void requestUseArray(int index); // never the one in use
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

    PendingRequest arrays_, talents_, use_;
    int requestedUse_ = -1; // the formation that the player wants to use, until the server has answered
};

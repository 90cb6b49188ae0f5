#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/role/RolePageBase.h"

#include <map>

// Two pages side by side. Each belongs into one half, and stays there until another one takes its place, also while the
// window is closed.
class RoleBagWindow : public WindowPanel {
public:
    RoleBagWindow();

    RolePageBase& page(int pageId); // made when it is first asked for; the role for a number that there is not
    int leftPageId() const { return left_.pageId; }
    int rightPageId() const { return right_.pageId; }
    void turnTo(int pageId);
    static int partnerOf(int pageId); // the page that mostly stands beside this one

    void openPages(); // the window has come onto the display
    void closePages();
    // The pages that can be seen.
    template <class Work> void eachPage(const Work& work) {
        if (!parent())
            return;
        for (const int pageId : {left_.pageId, right_.pageId})
            work(page(pageId));
    }
    void forgetPages(); // the next player gets new ones

    Callback<void(RolePageBase&)> pageOpened; // it waits for its general

private:
    struct Half {
        explicit Half(const char* styleName);
        const Ref<Sprite> place = make<Sprite>();
        int pageId = 0;
    };
    void open(int pageId);
    void introducePages(); // to each other

    Half left_{"roleinfo_left"};
    Half right_{"roleinfo_right"};
    std::map<int, Ref<RolePageBase>> pages_;
};

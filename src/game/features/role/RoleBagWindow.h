#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/role/RolePageBase.h"

#include <map>

// Two pages side by side. Each page belongs into one half of the window, and stays there until another one takes its
// place, also while the window is closed.
class RoleBagWindow : public WindowPanel {
public:
    RoleBagWindow();

    // The page with one of the ROLE_..._BOX of PanelIds, made when somebody first asks for it. An unknown number is
    // the general's page.
    RolePageBase& page(int pageId);
    int leftPageId() const { return left_.pageId; }
    int rightPageId() const { return right_.pageId; }
    void turnTo(int pageId);
    static int partnerOf(int pageId); // the page that mostly stands beside the named one

    // For the view, when the window has opened and when it has closed.
    void openPages();
    void closePages();
    // Does something with both pages that can be seen; nothing while the window is closed.
    template <class Work> void eachPage(const Work& work) {
        if (!parent())
            return;
        for (const int pageId : {left_.pageId, right_.pageId})
            work(page(pageId));
    }

    Callback<void(RolePageBase&)> pageOpened; // a page can be seen now, and does not know yet whom to show

private:
    struct Half {
        explicit Half(const char* styleName);
        const Ref<Sprite> place = make<Sprite>();
        int pageId = 0;
    };
    void open(int pageId);
    void introducePages(); // tells each page which one stands beside it

    Half left_{"roleinfo_left"};
    Half right_{"roleinfo_right"};
    std::map<int, Ref<RolePageBase>> pages_;
};

#pragma once
#include "core/ani/Effect.h"
#include "core/ui/img/LoadImage.h"
#include "game/boot/ICreateRoleUi.h"
#include "runtime/display/Sprite.h"

#include <vector>

class BaseTextField;
class CreateRoleBodyOption;
class JobNameStrip;
class PagedScrollBox;
class RoleStarRating;
class SkinBitmap;

// Six roles on three pages, one for each job, a man and a woman on each. The chosen one stands large in the middle.
class CreateRoleView : public Sprite, public ICreateRoleUi {
public:
    CreateRoleView();

    void onStart(const Callback<void(const std::string& name, int templateId)>& start) override { start_ = start; }
    void onRandomName(const Callback<void()>& draw) override { drawName_ = draw; }
    void setRoleName(const std::string& name) override;
    std::string roleName() const override;
    void clear() override;
    Sprite& content() override { return *this; }
    int selectedRoleId() const override { return curSelectId_; }

private:
    static constexpr int PER_PAGE = 2;
    static constexpr int ROLES = 6;
    static constexpr int PAGES = ROLES / PER_PAGE;

    void addLogo();
    void addJob();
    void addName();
    void addStart();
    void initChar();
    void showNextPage(int number); // shows the coming page beside the one that is being swiped away
    void showRolePage(int number);
    void selectHandler(CreateRoleBodyOption& role);
    void flashSelection();
    void startHandler();

    const Ref<LoadImage> bg_ = make<LoadImage>();
    const Ref<Sprite> main_ = make<Sprite>();
    const Ref<Sprite> right_ = make<Sprite>(); // keeps its distance to the right edge of the window
    Ref<LoadImage> charImg_;
    const Ref<SkinBitmap> charDesc_;
    const Ref<JobNameStrip> charJob_;
    const Ref<RoleStarRating> charProp_;
    const Ref<BaseTextField> userName_;
    const Ref<PagedScrollBox> page_;
    Ref<Effect> loginEffect_;

    std::vector<Ref<CreateRoleBodyOption>> roles_;
    Ref<CreateRoleBodyOption> curSelect_;
    int curSelectId_ = -1;
    Callback<void(const std::string& name, int templateId)> start_;
    Callback<void()> drawName_;
};

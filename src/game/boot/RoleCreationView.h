#pragma once
#include "core/mvc/IView.h"
#include "game/boot/ICreateRoleUi.h"

#include <vector>

class LoadItem;

// A new player's first choice. It ends when the server lets him into the game.
class RoleCreationView : public IView {
public:
    void show() override;
    void close() override;
    void clear() override;

private:
    void startGameHandler(const std::string& name, int templateId);
    void setCharNameHandler(); // a random one
    std::string getRandomCharName() const;
    void loadNames(); // again and again on a bad line, as long as the screen is there
    void onNames(LoadItem& file);

    Ref<ICreateRoleUi> ui_;
    std::vector<std::vector<std::string>> names_; // family names, given names of men, of women; empty until they load
};

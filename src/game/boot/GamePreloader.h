#pragma once
#include "core/load/ResourceListLoader.h"
#include "runtime/display/Bitmap.h"
#include "runtime/time/Timer.h"

#include <deque>
#include <set>
#include <string>
#include <vector>

class LatePack;
class LoadingScreen;
class Stage;

// Loads what the client needs next, behind the loading screen: the start-up settings, what the start screen shows, the
// game, and later each battle and story. One list loads at a time, the others wait.
//
// The start and the game need all their files: when one cannot be had, the loading screen says which and stays; a
// player who has logged in already is led back to the start screen. A battle or a story begins without what cannot be
// had, and also when nothing has arrived for a while: stand-ins show. Its files stay in memory until it is over.
class GamePreloader : public Object {
public:
    static GamePreloader& instance(); // not before the size of the window is known
    GamePreloader();

    void loadConfigRes(Stage& stage);                    // the start of everything
    void readAhead();                                    // the start screen is up: reads what only the game needs
    void loadGameRes(const Callback<void()>& enterGame); // stays covered until `hide`; loads once
    void loadBattleRes(const Callback<void()>& enterBattle, std::vector<std::string> paths);
    void loadStoryRes(const Callback<void()>& enterStory, const std::vector<std::string>& paths);

    bool isLoading() const { return loader_.isWorking() || !unread_.empty(); }
    bool isCovering() const; // the loading screen is above everything, questions too
    void hide();             // takes the loading screen away: the next scene is ready
    void giveWay();          // puts the loading screen behind a question about leaving the game
    void forget();           // the game has ended: what is still loading opens nothing any more
    void releaseScene();     // the battle or story is over: its files may leave the memory

    static constexpr double PATIENCE = 5'000; // ms without a byte, until a battle or story begins all the same

private:
    enum class Cover { NONE, START, SCENE };
    struct List {
        std::vector<std::string> paths;
        Callback<void()> done;
        Cover cover = Cover::NONE;
        std::string tip{}; // a language key
    };

    void loadLoginRes();
    void showLogo(); // the operator's, while the files of the start screen load
    void hideLogo();
    void enterLogin(); // shows the start screen, when its files are there and the logo has gone
    void readCommonPack();
    void onDamagedPack(LoadItem& item);

    void load(List list);
    void loadNext();
    void onFile(LoadItem& item);
    void onProgress(const std::string& fileName, int loaded, int total, int percent);
    void onRead(const std::string& animation);
    void onLoaded();
    void beginWithoutRest();
    void begin(); // calls whoever has wanted the files
    void onError(LoadItem& item);
    void leaveGame();

    Weak<Stage> stage_;
    const Ref<LoadingScreen> screen_;
    const Ref<Bitmap> logo_ = make<Bitmap>(); // the operator's
    Timer logoTime_{2000, 1, {this, &GamePreloader::hideLogo}};
    bool loginLoaded_ = false;
    Ref<LatePack> commonPack_; // the game's large pack of pictures, if the device has it
    // Meanwhile the start screen has the phone for itself.
    Timer screenComesIn_{300, 1, {this, &GamePreloader::readCommonPack}};
    std::set<std::string> gameFiles_; // files that have come, which no further login loads again

    ResourceListLoader loader_;
    List current_;
    Timer reading_{5000, 1, {this, &GamePreloader::leaveGame}}; // time to read which file is missing
    Timer stalled_{PATIENCE, 1, {this, &GamePreloader::beginWithoutRest}};
    std::deque<List> waiting_;
    std::vector<Ref<LoadItem>> sceneFiles_;
    std::set<std::string> unread_; // animations of the scene that have arrived and are still being read
};

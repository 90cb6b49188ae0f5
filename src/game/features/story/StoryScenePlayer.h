#pragma once
#include "core/ui/core/SceneBackground.h"

#include <map>

class StoryRoleAvatar;
class StorySpeakerBox;
class TypewriterText;
class VideoPlayer;
struct StoryStepData;

// The scene of a story: figures and effects on a background, and above them pictures, videos and the words of a
// speaker.
class StoryScenePlayer : public SceneBackground, public ITalkAnswer {
public:
    StoryScenePlayer();

    Callback<void(int kind)> tapped; // StoryStepTypes::CLICK_BG ...

    void resetStep(); // takes away all but the background, the figures and the effects

    // What a step shows, see StoryStepTypes.
    void playEffect(const StoryStepData& step);
    void playCg(const StoryStepData& step);
    void showScreenText(const StoryStepData& step);
    void startQuake(const StoryStepData& step);
    void showImage(const StoryStepData& step);
    void showBodyTalk(const StoryStepData& step);
    void showHeadTalk(const StoryStepData& step);
    void addRole(const StoryStepData& step);
    void moveRole(const StoryStepData& step);
    void playRoleAction(const StoryStepData& step);

    void show() override;
    void leave() override;
    void clear() override;
    void onClick() override;

private:
    StoryRoleAvatar* roleOf(const StoryStepData& step) const;
    void quake();
    void endQuake();

    const Ref<Sprite> imgSides_ = make<Sprite>(); // what is beside a picture on a wide screen
    const Ref<LoadImage> img_;
    const Ref<Sprite> cover_ = make<Sprite>();
    const Ref<TypewriterText> screenText_;
    const Ref<StorySpeakerBox> speaker_;
    Ref<VideoPlayer> video_; // made for the first video
    std::map<int, Ref<StoryRoleAvatar>> roles_;
    int swing_ = 0;
    double quakeStart_ = 0;
};

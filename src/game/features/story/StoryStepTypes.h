#pragma once

// The numbers and words of story files.
struct StoryStepTypes {
    // What a step shows.
    static constexpr int TYPE_BG = 0; // another background
    static constexpr int TYPE_EFFECT = 1;
    static constexpr int TYPE_CG = 3;               // a video
    static constexpr int TYPE_SCREEN_TEXT = 4;      // on black, over the whole screen
    static constexpr int TYPE_QUAKE = 5;            // the scene shakes
    static constexpr int TYPE_PLAY_IMG = 6;         // a picture over the whole scene
    static constexpr int TYPE_BODY_TALK = 21;       // somebody says something, with his portrait
    static constexpr int TYPE_HEAD_TALK = 22;       // the same, in a bubble over his figure
    static constexpr int TYPE_SHOW_ROLE = 41;       // a figure comes onto the scene
    static constexpr int TYPE_MOVE_ROLE = 42;       // a figure runs somewhere
    static constexpr int TYPE_PLAYACTION_ROLE = 43; // a figure does something, see PLAYACTION_...

    static constexpr int DIR_LEFT = 1;   // a figure looks as drawn, a speaker stands at the left
    static constexpr int DIR_RIGHT = -1; // a figure is mirrored, a speaker stands at the right

    static constexpr int CONDTION_LEFT_MOUSECLICK = 1; // any tap leads on
    static constexpr int CONDTION_CLICK_RECT = 2;      // only one inside the step's rectangle

    static constexpr const char* HERO = "hero"; // the player's own figure among the cast

    // What figures do.
    static constexpr const char* PLAYACTION_ATTACK = "attack";
    static constexpr const char* PLAYACTION_HIT = "hit";
    static constexpr const char* PLAYACTION_SCALE = "scale"; // the figure turns round
    static constexpr const char* PLAYACTION_DEAD = "dead";   // the figure goes

    // What the player has tapped.
    static constexpr int CLICK_BG = 0; // the scene, or the space key
    static constexpr int CLICK_SPEAKER = 1;
    static constexpr int CLICK_SKIP = 2;
    static constexpr int CLICK_CG = 3; // no tap: the video cannot be played
};

#pragma once
#include "demo/artist/Artwork.h"
#include "demo/artist/Words.h"

// How a person stands at one moment. Angles are degrees: 0 hangs down, positive swings forward (to the right).
struct Pose {
    double lift = 0; // of the body, in hundredths of the height
    double step = 0; // of the whole person to the right
    double lean = 0;
    double nod = 0;
    double nearArm = -4, nearElbow = 26;
    double farArm = 12, farElbow = 30; // the one that holds the weapon
    double nearLeg = -7, nearKnee = 4;
    double farLeg = 9, farKnee = 4;
    double weapon = 0; // turned in the hand
    double sway = 0;   // cape, hair and hems to the left
    double slash = 0;  // 0 to 1: how far the stroke's light has got

    Pose towards(const Pose& other, double way) const;
};

// A person of the Three Kingdoms, put together from a recipe:
//
//   armour|robe|dress|plain   what is worn
//   cloth=redsilk metal=steel trim=gold cape=redsilk|none skin=#ebbc93 hair=#2a1a14
//   hat=helmet|winged|lion|tiger|plumes|crown|scarf|cap|turban|band|feather|topknot|straw|cook|none
//       buns|phoenix|flowers|ponytail (of ladies)
//   beard=none|short|long|goatee|wild|three|moustache   brow=calm|stern|kind
//   eyes=open|happy|fine|sleepy|patch   mouth=smile|grin   blush
//   weapon=sword|spear|halberd|hammer|featherfan|bow|...|none (a symbol)   unarmed (it stays at home)
class Person {
public:
    explicit Person(const Words& words);

    // Facing right, the feet at a place, `size` px tall (without hat and weapon).
    void draw(Artwork& art, Point feet, double size, const Pose& pose) const;

private:
    void drawLeg(Artwork& art, Point hip, double thigh, double knee, bool far) const;
    Point drawArm(Artwork& art, Point shoulder, double upper, double elbow, bool far) const;
    void drawTorso(Artwork& art, const Pose& pose, Point nearFoot, Point farFoot) const;
    void drawCape(Artwork& art, const Pose& pose) const;
    void drawHead(Artwork& art, const Pose& pose) const;
    void drawEyes(Artwork& art, bool lady) const;
    void drawMouth(Artwork& art, bool lady) const;
    void drawBeard(Artwork& art, double sway) const;
    void drawHat(Artwork& art) const;
    void drawLadysHat(Artwork& art) const;
    void drawHood(Artwork& art, const Paint& fur, const Paint& brim, bool striped) const;
    void drawFlower(Artwork& art, Point at, double size) const;
    void drawWeapon(Artwork& art, Point hand, double angle) const;
    void lay(Artwork& art, const Stencil& shape, const Paint& paint, double relief = 3) const;
    void lay(Artwork& art, const std::string& outline, const Paint& paint, double relief = 3) const;
    Point footOf(Point hip, double thigh, double knee) const;

    std::string body_, hat_, beard_, brow_, eyes_, mouth_, weapon_;
    bool blush_;
    Paint cloth_, metal_, trim_, cape_, skin_, hair_;
    bool hasCape_;
    mutable double scale_ = 1; // px per hundredth
};

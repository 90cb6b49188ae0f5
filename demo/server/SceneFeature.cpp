#include "demo/server/DemoFeature.h"
#include "game/config/OpcodeTable.h"

namespace {

// The city in which the player arrives.
class SceneFeature : public DemoFeature {
public:
    explicit SceneFeature(DemoPlayer &owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_ENTER_SCENE, &SceneFeature::CG_ENTER_SCENE);
    }

    void enter() override { sendScene(CITY); }

private:
    static constexpr int CITY = 1;

    void CG_ENTER_SCENE(ByteReader &body) {
        const int scene = body.readInt();
        const bool isNew = body.readBoolean(); // the client does not know it yet
        if (isNew)
            sendScene(scene);
    }

    void sendScene(int id) {
        player.send(OpcodeTable::GC_SCENE_INFO, ByteWriter()
                                                    .writeInt(id)
                                                    .writeUTF("Peach Garden")
                                                    .writeUTF("10001")
                                                    .writeInt(0)
                                                    .writeShort(0)   // buildings
                                                    .writeShort(0)); // pictures of buildings
    }
};
const DemoFeature::Listed<SceneFeature> listed(DemoFeature::LAST);

} // namespace

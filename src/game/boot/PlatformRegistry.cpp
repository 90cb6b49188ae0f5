#include "game/boot/PlatformRegistry.h"

#include "game/frame/NotBuilt.h"

namespace {

class UnbuiltPlatform : public IPlatform {
public:
    void start() override { notBuilt("IPlatform::start"); }
    void login(const std::string &, const std::string &) override { notBuilt("IPlatform::login"); }
    void enterGame() override { notBuilt("IPlatform::enterGame"); }
    void quitApp() override { notBuilt("IPlatform::quitApp"); }
    bool useGameLogin() const override { return true; }
    void clear() override {}
};

} // namespace

IPlatform &PlatformRegistry::curPlatform() {
    static const Ref<IPlatform> platform = make<UnbuiltPlatform>();
    return *platform;
}

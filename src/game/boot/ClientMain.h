#pragma once

class Stage;

// The client, on a stage with or without a window. What kind of phone it runs on stands in Device, where its files are
// in Files::folders(); both are set before.
//
//   const Ref<Stage> stage = make<Stage>(960, 640);
//   ClientMain::start(*stage);
//   Loop::run();   // or, in a walk: Loop::advanceUntil(...)
struct ClientMain {
    static void start(Stage& stage);
};

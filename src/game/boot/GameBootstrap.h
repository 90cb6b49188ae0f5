#pragma once

class Stage;

// Brings the game up once its texts, layouts and pictures are there, and ends at the start screen.
struct GameBootstrap {
    static void init(Stage& stage);
};

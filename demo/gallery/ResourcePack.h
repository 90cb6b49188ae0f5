#pragma once

// Gives the client the demonstration's styles, texts and common pictures, for programs that show parts of it without
// starting it. They run in the project's folder. Throws where the build has not made the pack yet.
void readResourcePack();

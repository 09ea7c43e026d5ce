#pragma once

// The tutorials that the tables describe.
namespace TutorialManager {

void Clear();      // before the tables are loaded
void Initialize(); // afterwards

} // namespace TutorialManager

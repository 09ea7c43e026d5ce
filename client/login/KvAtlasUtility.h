#pragma once

// Sprite atlases that arrive after the images that need them.
namespace KvAtlasUtility {

void Initialize();

} // namespace KvAtlasUtility

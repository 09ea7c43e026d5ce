/*
 * Records the paths reported through onAssetLoad, and at the next Hold() loads them by their file
 * ending to keep shared references.
 */
#include "tests/troubles/AssetHolder.h"

#include "engine/audio/AudioClip.h"
#include "engine/content/AssetLoads.h"
#include "engine/model/Model.h"
#include "engine/render/SpriteAtlas.h"

namespace {

Shared<Asset> Load(const std::string& path) {
    if (path.ends_with(".glb")) return Content::Load<Model>(path);
    if (path.ends_with(".spriteatlas")) return Content::Load<SpriteAtlas>(path);
    if (path.ends_with(".png")) return Content::Load<Sprite>(path);
    if (path.ends_with(".ogg")) return Content::Load<AudioClip>(path);
    return nullptr;
}

} // namespace

// The listener holds a pointer to this object, so it has to go first.
AssetHolder::~AssetHolder() { onAssetLoad = nullptr; }

void AssetHolder::Hold() {
    // Without a listener, the loads below can't add to _read again.
    onAssetLoad = nullptr;
    for (const std::string& path : std::exchange(_read, {}))
        if (Shared<Asset> asset = Load(path)) _held.push_back(std::move(asset));
    onAssetLoad = [this](const std::string& path) { _read.push_back(path); };
}

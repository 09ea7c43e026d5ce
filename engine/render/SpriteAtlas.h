#pragma once

#include "engine/content/Content.h"
#include "engine/render/Sprite.h"

// Many sprites in one picture, so that they are drawn together. "UI/Icons.spriteatlas" lies beside "UI/Icons.png":
//
//     <SpriteAtlas>
//         <sprites>
//             <Item key="close" rect="0 0 64 64"/>
//             <Item key="frame" rect="64 0 48 48" border="16 16 16 16"/>
//         </sprites>
//     </SpriteAtlas>
class SpriteAtlas : public Asset, public std::enable_shared_from_this<SpriteAtlas> {
public:
    RECORD(SpriteAtlas)
    // None when there is no such sprite. Whoever holds one keeps the whole atlas.
    Shared<Sprite> GetSprite(std::string_view name);

private:
    static std::shared_ptr<Asset> Load(const std::string& bytes, const std::string& path);
    static const bool isRegistered;

    Shared<Texture> _texture; // the picture beside the file when the file names none
    std::map<std::string, Sprite, std::less<>> _sprites;
};

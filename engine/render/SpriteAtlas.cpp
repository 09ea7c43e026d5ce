/*
 * Reads an atlas file into a map of sprites that share one texture, filling in the texture and the
 * rectangles that the file leaves out.
 */
#include "engine/render/SpriteAtlas.h"

#include "engine/scene/TemplateReader.h"

DESCRIBE(SpriteAtlas, (_texture, Key("texture")), (_sprites, Key("sprites")))

const bool SpriteAtlas::isRegistered = Content::RegisterLoader(typeid(SpriteAtlas), {".spriteatlas"}, Load);

std::shared_ptr<Asset> SpriteAtlas::Load(const std::string& bytes, const std::string& path) {
    auto atlas = std::make_shared<SpriteAtlas>();
    TemplateReader(bytes, path).ReadRecord(TypeOf<SpriteAtlas>(), atlas.get());
    // "UI/Icons.spriteatlas" becomes "UI/Icons", which names the picture and begins the path of
    // each sprite.
    std::string name = path.substr(0, path.rfind('.'));
    if (!atlas->_texture) atlas->_texture = Content::Load<Texture>(name);
    if (!atlas->_texture) throw TemplateError(path + ": there is no picture beside it");
    for (auto& [key, sprite] : atlas->_sprites) {
        sprite.texture = atlas->_texture;
        sprite.SetPath(name + "/" + key);
        if (sprite.rect == Rect()) sprite.UseWholeTexture();
        if (sprite.rect.x < 0 || sprite.rect.y < 0 || sprite.rect.XMax() > atlas->_texture->Width() ||
            sprite.rect.YMax() > atlas->_texture->Height())
            throw TemplateError(path + ": \"" + key + "\" lies outside the picture");
    }
    return atlas;
}

Shared<Sprite> SpriteAtlas::GetSprite(std::string_view name) {
    auto found = _sprites.find(name);
    // This pointer leads to the sprite but counts for the atlas. The address holds because a
    // std::map doesn't move its entries when others are added.
    return found == _sprites.end() ? nullptr : Shared<Sprite>(shared_from_this(), &found->second);
}

/*
 * Checks that a sprite loads by its path, either as a whole picture or as a named part of an
 * atlas. Both tests mount a small package built in memory, load from it and unmount it at the end,
 * so that it doesn't stay for later tests.
 */
#include "engine/content/PackageWriter.h"
#include "engine/render/SpriteAtlas.h"
#include "engine/scene/TemplateReader.h"

#include <gtest/gtest.h>

namespace {

std::shared_ptr<ContentPackage> MakePackage(const std::string& atlas) {
    PackageWriter writer;
    std::string picture = ImageData(32, 16).EncodePng();
    writer.Add("UI/Alone.png", picture);
    writer.Add("UI/Icons.png", picture);
    // Differs from its picture in the ending alone, so "UI/Icons" leads to both, and the parts are
    // found beneath that path.
    writer.Add("UI/Icons.spriteatlas", atlas);
    return ContentPackage::FromBytes(writer.Finish(), "sprites");
}

TEST(SpriteTest, IsAPictureOrAPartOfAnAtlas) {
    auto package = MakePackage(R"(<SpriteAtlas><sprites>
        <Item key="close" rect="16 0 16 16" border="4 4 4 4"/><Item key="big/all"/></sprites></SpriteAtlas>)");
    Content::Mount(package);
    EXPECT_EQ(Content::Load<Sprite>("UI/Alone")->Size(), Vector2(32, 16));
    Shared<Sprite> close = Content::Load<Sprite>("UI/Icons/close");
    ASSERT_TRUE(close);
    EXPECT_EQ(close->rect, Rect(16, 0, 16, 16));
    EXPECT_EQ(close->border.x, 4);
    EXPECT_EQ(close->Path(), "UI/Icons/close");
    EXPECT_EQ(close, Content::Load<Sprite>("UI/Icons/close"));
    // A key may hold a slash itself: all that follows the atlas's path is the key.
    EXPECT_EQ(Content::Load<Sprite>("UI/Icons/big/all")->texture, close->texture);
    EXPECT_EQ(Content::Load<SpriteAtlas>("UI/Icons")->GetSprite("close"), close);
    // An unknown part gives null, while a faulty atlas, as in the next test, throws.
    EXPECT_FALSE(Content::Load<Sprite>("UI/Icons/other"));
    EXPECT_FALSE(Content::Exists(typeid(Sprite), "UI/Icons/other"));
    Content::Unmount(*package);
}

TEST(SpriteTest, AnAtlasWithAPartOutsideOfItsPictureIsAnError) {
    // The part would end at 20 + 16 = 36, but the picture is 32 wide.
    auto package =
        MakePackage(R"(<SpriteAtlas><sprites><Item key="close" rect="20 0 16 16"/></sprites></SpriteAtlas>)");
    Content::Mount(package);
    EXPECT_THROW(Content::Load<Sprite>("UI/Icons/close"), TemplateError);
    Content::Unmount(*package);
}

} // namespace

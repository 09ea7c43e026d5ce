/*
 * Checks that atlases, images and skeletons show what belongs to the chosen language. The set-up
 * writes a small content package with a translation asset of each kind and a screen that uses two
 * of them, and mounts it. The test then switches the language, makes the screen anew and looks at
 * which resource has ended up in each component. The images differ only in width, 10 for Thai and
 * 20 for English, so the width tells the language.
 */
#include "client/app/language/TranslationAsset.h"
#include "client/app/options/OptionDataManager.h"
#include "engine/animation/SkeletonGraphic.h"
#include "engine/content/Content.h"
#include "engine/content/ContentPackage.h"
#include "engine/content/Files.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/Image.h"

#include <gtest/gtest.h>

class TranslationAssetTest : public testing::Test {
protected:
    void SetUp() override {
        std::string folder = Files::DataFolder() + "/Translated/";
        for (std::string language : {"Thai", "English"}) {
            Files::Write(folder + language + ".png", ImageData(language == "Thai" ? 10 : 20, 10).EncodePng());
            Files::Write(folder + language + ".spriteatlas",
                         R"(<SpriteAtlas><sprites><Item key="title" rect="0 0 10 10"/></sprites></SpriteAtlas>)");
            Files::Write(folder + language + "Logo.xml", R"(<SkeletonData><animations><Item name="idle" frames=")" +
                                                             language + R"("/></animations></SkeletonData>)");
        }
        // The first Thai entry has no resource. It must be passed over, so that the title is found
        // through the second one.
        Files::Write(folder + "Titles.xml", R"(<TranslationAtlasAsset><_translationInfo>
            <Item LanguageType="Thai"/>
            <Item LanguageType="Thai" Resource="Thai"/>
            <Item LanguageType="English" Resource="English"/>
        </_translationInfo></TranslationAtlasAsset>)");
        Files::Write(folder + "Banner.xml", R"(<TranslationSpriteAsset><_translationInfo>
            <Item LanguageType="Thai" Resource="Thai"/>
            <Item LanguageType="English" Resource="English"/>
        </_translationInfo></TranslationSpriteAsset>)");
        // Has no Thai entry, so the graphic keeps the data that the screen gives it.
        Files::Write(folder + "Logo.xml", R"(<TranslationSkeletonAsset><_translationInfo>
            <Item LanguageType="English" Resource="EnglishLogo"/>
        </_translationInfo></TranslationSkeletonAsset>)");
        Files::Write(folder + "Screen.xml", R"(<Rect name="Logo">
            <SkeletonGraphic data="ThaiLogo" animation="idle"/><TranslationSkelAnim _traslationResource="Logo"/>
            <Rect name="Banner"><Image sprite="Thai"/><TranslationSprite _traslationResource="Banner"/></Rect>
        </Rect>)");
        _package = ContentPackage::FromFolder(folder);
        Content::Mount(_package);
    }
    void TearDown() override {
        // The objects that use the package's content go before it is unmounted.
        SceneWorld::Instance().Clear();
        Content::Unmount(*_package);
        // The options are shared by the whole process, so the language is set back for other
        // tests.
        OptionDataManager::Instance().SetLanguageType(LanguageType::Thai);
    }

private:
    std::shared_ptr<ContentPackage> _package;
};

TEST_F(TranslationAssetTest, FollowsTheLanguage) {
    // Loaded once, before the language changes: GetSprite has to choose by the language of the
    // moment it is called, not of the moment of loading.
    auto titles = Content::Load<TranslationAtlasAsset>("Titles");
    struct Case {
        LanguageType language;
        int titleWidth; // 0: there is none
        const char* logo;
    };
    const Case cases[] = {
        {LanguageType::Thai, 10, "ThaiLogo"}, // its own one stays where there is no other
        {LanguageType::English, 20, "EnglishLogo"},
        {LanguageType::Korean, 0, "ThaiLogo"},
    };
    for (const Case& c : cases) {
        OptionDataManager::Instance().SetLanguageType(c.language);
        Shared<Sprite> title = titles->GetSprite("title");
        EXPECT_EQ(title ? title->texture->Width() : 0, c.titleWidth);
        // Made after the language is set, and anew for each case, so that no choice is carried
        // over from the case before.
        SceneObject& screen = Instantiate(*ObjectTemplate::Load("Screen"));
        EXPECT_EQ(screen.GetComponent<SkeletonGraphic>()->Data()->Path(), c.logo);
        Shared<Sprite> banner = screen.Find("Banner")->GetComponent<Image>()->GetSprite();
        EXPECT_EQ(banner ? banner->texture->Width() : 0, c.titleWidth);
    }
}

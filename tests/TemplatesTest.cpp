#include "client/app/screen/SortingLayerController.h"
#include "engine/content/Content.h"
#include "engine/content/Files.h"
#include "engine/core/Describe.h"
#include "engine/render/Renderer.h"
#include "engine/render/Sprite.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/scene/SceneWorld.h"
#include "engine/scene/Styles.h"
#include "engine/ui/Canvas.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <pugixml.hpp>

// What is drawn on "Default" inside something that other cameras show would run, and nobody would see it.
static void ExpectSeenWithItsParent(const SceneObject& object, const std::string& path) {
    for (const SceneObject* child : object.Children()) {
        bool isLeftBehind = child->Layer() == 0 && object.Layer() != 0 && child->GetComponent<Renderer>();
        EXPECT_FALSE(isLeftBehind) << path << ": " << child->Name();
        ExpectSeenWithItsParent(*child, path);
    }
}

template <class T> static const T& FieldOf(const Component& component, const char* name) {
    return *static_cast<const T*>(component.GetType().Find(name)->In(&component));
}

static void ExpectAmong(const std::set<const Component*>& named, const SceneObject& object, const std::string& path) {
    for (const Component* component : object.Components()) {
        auto* canvas = dynamic_cast<const Canvas*>(component);
        const bool isOnItsOwn =
            canvas ? FieldOf<bool>(*canvas, "overrideSorting") : dynamic_cast<const Renderer*>(component) != nullptr;
        EXPECT_TRUE(!isOnItsOwn || named.contains(component)) << path << ": " << object.Name();
    }
    for (const SceneObject* child : object.Children()) ExpectAmong(named, *child, path);
}

// A popup takes its place above the others with what its controller names. All else that isn't drawn by its canvas
// would stay behind, below it.
static void ExpectToComeWithItsPopup(const SceneObject& object, const std::string& path) {
    if (Ref<SortingLayerController> controller = object.GetComponent<SortingLayerController>()) {
        std::set<const Component*> named;
        for (const Ref<Canvas>& canvas : FieldOf<std::vector<Ref<Canvas>>>(*controller, "_canvas"))
            named.insert(canvas.Get());
        for (const char* field : {"_spriteRenderer", "_particleSystemRenderer"})
            for (const Ref<Renderer>& renderer : FieldOf<std::vector<Ref<Renderer>>>(*controller, field))
                named.insert(renderer.Get());
        return ExpectAmong(named, object, path);
    }
    for (const SceneObject* child : object.Children()) ExpectToComeWithItsPopup(*child, path);
}

// Every file of objects and every described asset in the content can be read: no unknown field, name, type or path.
TEST(Templates, AllCanBeRead) {
    std::vector<std::shared_ptr<ContentPackage>> downloads; // what some of them refer to
    for (const std::string& folder : Files::ContentFolders())
        if (std::filesystem::exists(folder + "/packages"))
            Content::Mount(downloads.emplace_back(ContentPackage::FromFolder(folder + "/packages")));
    for (const std::string& path : Content::Paths(typeid(ObjectTemplate))) {
        pugi::xml_document file;
        std::string text = Content::ReadBytes(path + ".xml");
        ASSERT_TRUE(file.load_buffer(text.data(), text.size())) << path;
        std::string_view root = file.document_element().name();
        const TypeInfo* type = TypeInfo::FindByName(root);
        bool isTree = root == "Rect" || root == "Object" || root == "Include" || root == "Scene";
        if (!isTree && !type) continue; // lists of the engine's own
        try {
            if (isTree) {
                const Shared<ObjectTemplate> tree = ObjectTemplate::Load(path);
                ExpectSeenWithItsParent(tree->Root(), path);
                ExpectToComeWithItsPopup(tree->Root(), path);
            } else {
                EXPECT_TRUE(Content::Load(*type->native, path)) << path;
            }
        } catch (const std::exception& error) {
            ADD_FAILURE() << error.what();
        }
    }
    for (const auto& package : downloads) Content::Unmount(*package);
}

TEST(Templates, AllStylesCanBeUsed) {
    pugi::xml_document file;
    std::string text = Content::ReadBytes("Look/Styles.xml");
    ASSERT_TRUE(file.load_buffer(text.data(), text.size()));
    for (pugi::xml_node style : file.document_element().children("Style")) {
        SceneObject& object = SceneObject::CreateRect("Styled");
        try {
            EXPECT_TRUE(Styles::Apply(style.attribute("name").value(), object));
        } catch (const std::exception& error) {
            ADD_FAILURE() << error.what();
        }
    }
    SceneWorld::Instance().Clear();
}

// What the build draws has the size of its file in the interface, without the glow around it.
TEST(Templates, DrawingsKeepTheirSize) {
    EXPECT_EQ(Content::Load<Sprite>("Look/Icon/close")->InterfaceSize(), Vector2(48, 48));
    EXPECT_EQ(Content::Load<Sprite>("Look/Button/primary")->InterfaceSize(), Vector2(72, 72));
}

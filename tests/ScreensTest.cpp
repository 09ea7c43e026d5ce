/*
 * Compares the screens found in the content with those that scripts visit and those that
 * docs/features.md names. FindScreens loads the templates and groups object names under a popup's
 * class or a scene's name. One matching name is enough for a group, and the list of features may
 * also give the class. Both tests mount the packages before FindScreens and unmount them at the
 * end.
 */
#include "client/app/scenes/IPopUp.h"
#include "client/app/scenes/SceneControllManager.h"
#include "engine/content/Content.h"
#include "engine/content/Files.h"
#include "engine/core/Text.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/ui/Selectable.h"
#include "tests/playing/Script.h"
#include "tests/playing/Words.h"

#include <filesystem>
#include <fnmatch.h>
#include <gtest/gtest.h>

// Scripts visit every scene and every popup that the game has, most of them in tests/scripts/screens/.

using Screens = std::map<std::string, std::set<std::string>>;

// Gathers the names that follow "visit" or "look" at the start of a line: "visit PopMailBox" adds
// PopMailBox.
static std::set<std::string> ReadVisits() {
    std::set<std::string> visited;
    for (const auto& file : std::filesystem::recursive_directory_iterator(Script::Folder))
        if (file.path().extension() == ".txt")
            for (const std::string& line : Text::Split(Files::Read(file.path()).value(), "\n"))
                if (Words words(line); words.Skip("visit") || words.Skip("look")) visited.insert(words.Take());
    return visited;
}

// Gives null for a path without an .xml file of its own under content/, such as one that only a
// mounted package has.
static Shared<ObjectTemplate> LoadOwn(const std::string& path) {
    const bool isOwn = std::filesystem::exists("content/" + path + ".xml");
    try {
        return isOwn ? ObjectTemplate::Load(path) : nullptr;
    } catch (const std::exception&) {
        return nullptr; // a file of another kind
    }
}

// The objects on which each class of popups stands. What a scene shows from the beginning is a part of it.
static void CollectPopUps(const SceneObject& object, bool isPartOfScene, Screens& screens) {
    // This stays true only while every object from the scene's root down is active. Below an
    // inactive one, popups count as screens of their own.
    isPartOfScene &= object.IsActiveSelf();
    if (Ref<IPopUp> popUp = object.GetComponent<IPopUp>();
        popUp && !isPartOfScene && !object.GetComponent<Selectable>())
        screens[dynamic_cast<Component&>(*popUp).GetType().name].insert(object.Name());
    for (const SceneObject* child : object.Children()) CollectPopUps(*child, isPartOfScene, screens);
}

static Screens FindScreens() {
    Screens screens;
    for (const std::string& path : Content::Paths(typeid(ObjectTemplate)))
        if (Shared<ObjectTemplate> form = LoadOwn(path)) {
            const bool isScene = path.starts_with("Scene/");
            CollectPopUps(form->Root(), isScene, screens);
            // "Scene/A" gives "A". Without a slash rfind returns npos, and npos + 1 is 0, so the
            // whole path remains.
            const std::string name = path.substr(path.rfind('/') + 1);
            if (isScene && SceneControllManager::GetSceneType(name) != SceneType::None) screens[name].insert(name);
        }
    return screens;
}

TEST(Screens, AreAllVisited) {
    std::shared_ptr<ContentPackage> downloads = ContentPackage::FromFolder("content/packages");
    Content::Mount(downloads);
    const std::set<std::string> visited = ReadVisits();
    for (const auto& [type, names] : FindScreens())
        EXPECT_TRUE(std::ranges::any_of(names, [&](const std::string& name) { return visited.contains(name); }))
            << "no script says \"visit " << *names.begin() << "\", a " << type;
    // An ASSERT in the loop would return before this line and leave the packages mounted for the
    // tests that follow.
    Content::Unmount(*downloads);
}

// `PopFam…` stands for all whose names begin so.
static std::vector<std::string> ReadListOfFeatures() {
    std::vector<std::string> names;
    const std::vector<std::string> pieces = Text::Split(Files::Read("docs/features.md").value(), "`");
    // Splitting at the backquotes puts quoted text at the odd places: "a `B` c" becomes "a ", "B"
    // and " c", and only piece 1 is taken. The star makes the name a pattern for fnmatch.
    for (size_t i = 1; i < pieces.size(); i += 2) names.push_back(Text::Replace(pieces[i], "…", "*"));
    return names;
}

TEST(Screens, AreAllInTheListOfFeatures) {
    std::shared_ptr<ContentPackage> downloads = ContentPackage::FromFolder("content/packages");
    Content::Mount(downloads);
    const std::vector<std::string> list = ReadListOfFeatures();
    auto isListed = [&](const std::string& name) {
        // fnmatch returns 0 for a match and compares the whole name, so an entry without a star
        // fits only the name that is equal to it.
        return std::ranges::any_of(list, [&](const auto& one) { return fnmatch(one.c_str(), name.c_str(), 0) == 0; });
    };
    for (const auto& [type, names] : FindScreens())
        EXPECT_TRUE(isListed(type) || std::ranges::any_of(names, isListed))
            << "docs/features.md doesn't name " << *names.begin() << ", a " << type;
    Content::Unmount(*downloads);
}

/*
 * Reads a story from its JSON text and adds the background picture, both through one loader that
 * picks the built-in resources or the package.
 */
#include "client/tutorial/senario/SenarioUtility.h"

#include "client/storage/packages/ResourceLoad.h"
#include "engine/content/TextAsset.h"
#include "engine/core/Json.h"
#include "engine/render/Sprite.h"

static const std::string FOLDER_PATH_BASE = "Senario";

// Only files in the package carry an extension: "Senario/Dialogue/a" when built in,
// "Senario/Dialogue/a.txt" in the package.
template <class T> static Shared<T> Load(bool isDefaultResource, const std::string& filePath, const char* extension) {
    return isDefaultResource ? ResourceLoad::Load<T>(filePath)
                             : ResourceLoad::Load<T>(FOLDER_PATH_BASE, filePath + extension);
}

std::optional<Senario> SenarioUtility::GetSenarioData(SenarioType, bool isDefaultResource,
                                                      const std::string& fileName) {
    auto file = Load<TextAsset>(isDefaultResource, FOLDER_PATH_BASE + "/Dialogue/" + fileName, ".txt");
    if (!file) return std::nullopt;
    std::optional<Senario> senario = Json::TryRead<Senario>(file->Text());
    // The picture's name is known only after reading. The story is returned whether or not the
    // picture was found.
    if (senario)
        senario->SenarioBgSprite = Load<Sprite>(isDefaultResource, FOLDER_PATH_BASE + "/Bg/" + senario->bgName, ".png");
    return senario;
}

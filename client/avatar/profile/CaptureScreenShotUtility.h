#pragma once

#include "engine/core/Action.h"
#include "engine/core/Asset.h"
#include "engine/core/Vector.h"

#include <string>

class Texture;

// Pictures of the screen, for the player's own photos.
namespace CaptureScreenShotUtility {

// Which cameras are in the picture: the 3D scene, the screen, and what lies in front of it.
struct Cameras {
    bool useObjectCamera = false, useDefaultCamera = false, useForwardCamera = false;
};

// With a flash. The rectangle is in pixels of the screen. An unsuccessful one says why.
void CaptureScreenShotPicture(const Rect& capturePictureRect, Cameras cameras,
                              Action<void(bool isSuccess, std::string message)> callback);
void SaveScreenShotPicture(const Shared<Texture>& texture, const std::string& folder, const std::string& fileName,
                           Action<void(std::string error)> callback); // an empty one when it is saved
std::string GetScreenShotPictureFolder();
std::string GetScreenShotFileNamePicture(); // by the time

} // namespace CaptureScreenShotUtility

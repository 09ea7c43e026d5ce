/*
 * Takes a picture of part of the screen and saves it as PNG in the device's gallery. The flash
 * fades in, Capture waits a few frames, draws the chosen cameras into a texture and lets the flash
 * fade out. The pixels are then encoded on a worker, and a global task hands the PNG to the
 * gallery. Errors travel as strings, where an empty one means success, until Capture turns them
 * into the bool and message of its caller.
 */
#include "client/avatar/profile/CaptureScreenShotUtility.h"

#include "client/app/screen/CameraManager.h"
#include "client/avatar/profile/CaptureAlphaAniUI.h"
#include "engine/app/Screen.h"
#include "engine/app/Worker.h"
#include "engine/core/Format.h"
#include "engine/device/AskDevice.h"
#include "engine/device/Device.h"
#include "engine/device/Gallery.h"
#include "engine/render/Camera.h"
#include "engine/task/TaskRunner.h"

namespace {

// How many frames Capture lets pass before it draws.
constexpr int NextFrame = 3;
constexpr const char* ScreenShotFolderPath = "Velmora";

using Done = Action<void(bool, std::string)>;

// Keeps the cut within the right and upper edges of the image. With a whole width of 1080, a part
// at x 1000 and 200 wide gives left 1000 and width min(200, 80) = 80.
ImageData Cut(const ImageData& whole, const Rect& part) {
    const int left = std::clamp(static_cast<int>(part.x), 0, whole.width);
    const int bottom = std::clamp(static_cast<int>(part.y), 0, whole.height);
    ImageData cut(std::min(static_cast<int>(part.width), whole.width - left),
                  std::min(static_cast<int>(part.height), whole.height - bottom));
    for (int y = 0; y < cut.height; ++y)
        for (int x = 0; x < cut.width; ++x) cut.At(x, y) = whole.At(left + x, bottom + y);
    return cut;
}

Shared<Texture> MakeTexture(const Rect& part, CaptureScreenShotUtility::Cameras cameras) {
    const auto& manager = CameraManager::Instance();
    if (!manager || part.width < 1 || part.height < 1) return nullptr;
    // As large as the screen, so that the rectangle, given in screen pixels, can be cut out
    // without scaling.
    auto target = std::make_shared<RenderTexture>(Screen::Width(), Screen::Height());
    auto draw = [&](bool isUsed, const Ref<Camera>& camera) {
        if (!isUsed) return;
        // The camera is only borrowed: its own target is put back after the drawing, or it would
        // go on drawing into the picture.
        Shared<RenderTexture> own = camera->Target();
        camera->SetTarget(target);
        camera->DrawNow();
        camera->SetTarget(own);
    };
    // All draw into the same target, so the order matters: the scene first, then the UI, then what
    // lies in front.
    draw(cameras.useObjectCamera, manager->ObjectCamera());
    draw(cameras.useDefaultCamera, manager->UIDefaultUICamera());
    draw(cameras.useForwardCamera, manager->UIForwardUICamera());
    return std::make_shared<Texture>(Cut(target->Pixels(), part));
}

// The texts are taken by value because the task outlives the call that starts it.
Task<> Save(std::string png, std::string folder, std::string fileName, Action<void(std::string)> callback) {
    constexpr float Patience = 20; // seconds
    const auto [result] = co_await AskDevice<>(
        [&](auto done) { Device::Gallery().Save(std::move(png), folder, fileName, done); }, Patience);
    // An error without a text still has to differ from success, which is the empty string, so it
    // becomes "Cancelled".
    callback(result ? "" : result.error.empty() ? "Cancelled" : result.error);
}

Task<> Capture(Rect part, CaptureScreenShotUtility::Cameras cameras, Done callback) {
    using namespace CaptureScreenShotUtility;
    for (int i = 0; i < NextFrame; ++i) co_await Wait::NextFrame();
    Shared<Texture> texture = MakeTexture(part, cameras);
    // Comes after the drawing but before the test of the texture, so that a failed picture does
    // not leave the flash covering the screen.
    if (const auto& flash = CaptureAlphaAniUI::Instance()) flash->CaptureAni(CaptureAlphaAniUI::Flash::Ends);
    if (!texture) {
        callback(false, "MakeTextrue Fail");
        co_return;
    }
    SaveScreenShotPicture(texture, GetScreenShotPictureFolder(), GetScreenShotFileNamePicture(),
                          Action<void(std::string)>::WithoutOwner(
                              [callback](const std::string& error) { callback(error.empty(), error); }));
}

} // namespace

void CaptureScreenShotUtility::CaptureScreenShotPicture(const Rect& capturePictureRect, Cameras cameras,
                                                        Done callback) {
    // Copies the rectangle, cameras and callback, as it may run only after this function has
    // returned.
    auto capture =
        Action<void()>::WithoutOwner([=] { StartGlobalTask(Capture(capturePictureRect, cameras, callback)); });
    // With the flash, the capture starts when the fade-in ends; without it, at once.
    if (const auto& flash = CaptureAlphaAniUI::Instance())
        flash->CaptureAni(CaptureAlphaAniUI::Flash::Begins, capture);
    else
        capture();
}

void CaptureScreenShotUtility::SaveScreenShotPicture(const Shared<Texture>& texture, const std::string& folder,
                                                     const std::string& fileName, Action<void(std::string)> callback) {
    auto save = [=](std::string png) { StartGlobalTask(Save(std::move(png), folder, fileName, callback)); };
    // The pixels are read here, when the lambda is made, and only the encoding is left to the
    // worker. If that fails, its own message is dropped for the fixed one.
    Worker::Run<std::string>(
        [image = texture->Pixels()] { return image.EncodePng(); }, Action<void(std::string)>::WithoutOwner(save),
        Action<void(std::string)>::WithoutOwner([=](std::string) { callback("Texture is Null"); }));
}

std::string CaptureScreenShotUtility::GetScreenShotPictureFolder() {
    return std::string("Pictures/") + ScreenShotFolderPath + "/";
}

std::string CaptureScreenShotUtility::GetScreenShotFileNamePicture() {
    return Format("{0:yyyy-MM-dd_HH-mm-ss}.png", DateTime::Now());
}

/*
 * Takes a picture from the gallery to a texture: pick, read and decode, crop if wanted, scale if
 * wanted, deliver. Each request travels along with its answers, and one that is no longer the
 * newest is dropped without a callback. A request that stays the newest ends in Deliver or End,
 * which call one of its three callbacks.
 */
#include "client/app/phone/GalleryPickerUtility.h"

#include "engine/content/Files.h"
#include "engine/device/Device.h"
#include "engine/device/Gallery.h"
#include "engine/render/Texture.h"

namespace {

// Shared and constant, so each step sees the same options; the pointer itself tells one request
// from another.
struct GalleryRequest {
    GalleryPickerUtility::LoadTextureCallback load;
    Action<void(std::string)> error;
    Action<void()> cancel;
    bool isCrop, isResize;
    float width, height;
};
using Request = std::shared_ptr<const GalleryRequest>;

Request newest; // none when it was answered

void End(const Request& request, const DeviceResult& result) {
    // Cleared before the callback, which may open the gallery again; clearing afterwards would
    // drop that new request.
    newest = nullptr;
    if (result.kind == DeviceResult::Cancelled)
        request->cancel();
    else
        request->error(result.error);
}

void Deliver(const Request& request, const ImageData& picture) {
    newest = nullptr;
    auto width = static_cast<int>(request->width), height = static_cast<int>(request->height);
    // With an 800 by 600 picture and a target of 512 by 512, the texture is made from the scaled
    // pixels while the callback gets 800 and 600. After a crop, the size reported is that of the
    // cropped picture.
    ImageData pixels = request->isResize ? picture.Scaled(width, height) : picture;
    request->load(std::make_shared<Texture>(std::move(pixels)), picture.width, picture.height);
}

void OnCropped(const Request& request, const DeviceResult& result, const ImageData& picture) {
    if (request != newest) return;
    if (result)
        Deliver(request, picture);
    else
        End(request, result);
}

void OnPicked(const Request& request, const DeviceResult& result, const std::string& file) {
    if (request != newest) return;
    if (!result) return End(request, result);
    ImageData picture;
    // Whatever throws while reading or decoding ends the request as a failure with the exception's
    // text.
    try {
        std::optional<std::string> bytes = Files::Read(file);
        if (!bytes) throw std::runtime_error("File not found. Path : " + file);
        picture = ImageData::Decode(*bytes);
    } catch (const std::exception& error) {
        return End(request, {DeviceResult::Failed, error.what()});
    }
    if (!request->isCrop) return Deliver(request, picture);
    // The shorter side, 600 for 800 by 600, is worked out before the picture is moved away.
    int side = std::min(picture.width, picture.height);
    Device::Gallery().Crop(std::move(picture), side,
                           DeviceAnswer<ImageData>::WithoutOwner(std::bind_front(&OnCropped, request)));
}

} // namespace

void GalleryPickerUtility::OpenGallery(LoadTextureCallback loadTextureCallback, Action<void(std::string)> errorCallback,
                                       Action<void()> cancelCallback, bool isCrop, bool isResize, float resizeWidth,
                                       float resizeHeight) {
    // The arguments fill the fields of GalleryRequest in the order of their declaration, so the
    // two have to change together.
    newest = std::make_shared<GalleryRequest>(loadTextureCallback, errorCallback, cancelCallback, isCrop, isResize,
                                              resizeWidth, resizeHeight);
    Device::Gallery().Pick(DeviceAnswer<std::string>::WithoutOwner(std::bind_front(&OnPicked, newest)));
}

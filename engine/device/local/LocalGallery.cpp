#include "engine/device/local/LocalGallery.h"

#include "engine/content/Files.h"

#include <filesystem>

namespace {

std::string NewestFile(const std::string& folder) {
    namespace fs = std::filesystem;
    std::pair<fs::file_time_type, std::string> newest{fs::file_time_type::min(), ""};
    std::error_code ignored; // there may be no such folder yet
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder, ignored))
        if (entry.is_regular_file(ignored))
            newest = std::max(newest, {entry.last_write_time(ignored), entry.path().string()});
    return newest.second;
}

ImageData MiddleSquare(const ImageData& picture) {
    int side = std::min(picture.width, picture.height);
    int left = (picture.width - side) / 2, bottom = (picture.height - side) / 2;
    ImageData square(side, side);
    for (int y = 0; y < side; y++)
        for (int x = 0; x < side; x++) square.At(x, y) = picture.At(left + x, bottom + y);
    return square;
}

} // namespace

std::string LocalGallery::Folder() { return Files::Join(StandIn::Folder(), "Gallery"); }

void LocalGallery::Pick(DeviceAnswer<std::string> done) {
    Answer(_settings.pickPicture, [=, this](DeviceResult result) {
        std::string file = _settings.picture.empty() ? NewestFile(Folder()) : _settings.picture;
        if (result && file.empty()) result = {DeviceResult::Cancelled}; // nothing to choose from
        done(result, file);
    });
}

void LocalGallery::Crop(ImageData picture, int side, DeviceAnswer<ImageData> done) {
    Answer(_settings.cropPicture, [=, this, crop = ++_crop](DeviceResult result) {
        if (crop != _crop) result = {DeviceResult::Cancelled};
        done(result, result ? MiddleSquare(picture).Scaled(side, side) : ImageData());
    });
}

void LocalGallery::Save(std::string png, std::string album, std::string name, DeviceAnswer<> done) {
    Answer(_settings.savePicture, [=](DeviceResult result) {
        try {
            std::filesystem::path file = Files::Join(Files::Join(Folder(), album), name);
            std::string start = (file.parent_path() / file.stem()).string();
            for (int copy = 1; result && Files::Exists(file); copy++)
                file = start + " (" + std::to_string(copy) + ")" + std::filesystem::path(name).extension().string();
            if (result) Files::Write(file, png);
        } catch (const std::exception& error) {
            result = {DeviceResult::Failed, error.what()};
        }
        done(result);
    });
}

/*
 * Photographs a scenery as a picture with rounded corners, and stacks such pictures into one
 * atlas. Take() makes a picture in memory; Gather() reads finished PNG files back, which must have
 * exactly the size that Take() gives at zoom 1. WriteFile() is shared with the rest of the tool.
 */
#include "tools/art/stages/Thumbnails.h"

#include "tools/art/common/Sheet.h"
#include "tools/art/stages/Eye.h"

#include <fstream>
#include <png.h>

namespace {

constexpr int PixelsPerUnit = 2, Width = 288 * PixelsPerUnit, Height = 162 * PixelsPerUnit, Gap = 4;

void RoundCorners(Picture& picture) {
    constexpr float Radius = 12 * PixelsPerUnit;
    // How far a pixel's middle lies past the centre of the rounding, 0 along the straight part.
    // With a radius of 24, pixel 0 gives 23.5: in the very corner the distance is 33.2, so alpha
    // is 0; halfway along an edge it is 23.5, so alpha is 255.
    auto beyond = [](int at, int size) { return std::max(Radius - 0.5f - std::min(at, size - 1 - at), 0.0f); };
    for (int y = 0; y < picture.height; ++y)
        for (int x = 0; x < picture.width; ++x) {
            float distance = std::hypot(beyond(x, picture.width), beyond(y, picture.height));
            picture.At(x, y).a = static_cast<unsigned char>(255 * Clamp01(Radius + 0.5f - distance));
        }
}

void ReadInto(const std::filesystem::path& file, Color32* pixels) {
    png_image image{.version = PNG_IMAGE_VERSION};
    bool isOpen = png_image_begin_read_from_file(&image, file.c_str());
    // Opening the file sets the format to its own, so ours has to be set after that and before the
    // pixels are read.
    image.format = PNG_FORMAT_RGBA;
    // The size is checked before the pixels are read, as there is room for just one thumbnail at
    // `pixels`.
    if (!isOpen || image.width != Width || image.height != Height ||
        !png_image_finish_read(&image, nullptr, pixels, 0, nullptr))
        throw std::runtime_error(file.string() + ": this is no thumbnail");
}

} // namespace

void WriteFile(const std::filesystem::path& file, const std::string& bytes) {
    std::filesystem::create_directories(file.parent_path());
    // A file that can't be opened leaves the stream failed, so this one test shows that as well.
    if (!(std::ofstream(file, std::ios::binary) << bytes))
        throw std::runtime_error(file.string() + ": can't be written");
}

Picture Thumbnails::Take(const Scenery& scenery, int zoom) {
    const RecipeLine& head = scenery.head;
    Picture picture = Eye(scenery, Eye::Sees::Play)
                          .Photograph(head.Vector("eye", Viewer), head.Vector("aim", {0, 2, 5}),
                                      head.Number("view", 42), Width * zoom, Height * zoom);
    RoundCorners(picture);
    return picture;
}

void Thumbnails::Gather(const std::vector<std::filesystem::path>& files, const std::string& atlas) {
    Picture all(Width, static_cast<int>(files.size()) * (Height + Gap));
    std::string items;
    int top = 0;
    for (const std::filesystem::path& file : files) {
        // The atlas is as wide as a thumbnail, so its rows follow each other without a break and
        // can be read in place.
        ReadInto(file, &all.At(0, top));
        // The rect counts from the bottom. Two files make a height of 656: the first lies at 656 -
        // 0 - 324 = 332, the second at 656 - 328 - 324 = 4.
        items += Filled("<Item key=\"{}\" rect=\"0 {} {} {}\" pixelsPerUnit=\"{}\"/>\n", file.stem().string(),
                        all.height - top - Height, Width, Height, 100 * PixelsPerUnit);
        top += Height + Gap;
    }
    WriteFile(atlas + ".png", all.EncodePng());
    WriteFile(atlas + ".spriteatlas", "<SpriteAtlas><sprites>\n" + items + "</sprites></SpriteAtlas>\n");
}

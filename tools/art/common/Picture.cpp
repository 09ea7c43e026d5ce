/*
 * Converts between PNG bytes, SVG drawings and pixels in memory, and reads colours between pixels.
 * A drawing goes through a temporary file to rsvg-convert, whose PNG output libpng then decodes.
 * Failures of the command or of libpng are thrown as runtime errors.
 */
#include "tools/art/common/Picture.h"

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <png.h>
#include <stdexcept>
#include <unistd.h>

namespace {

std::string OutputOf(const std::string& command) {
    FILE* pipe = popen(command.c_str(), "r");
    if (!pipe) throw std::runtime_error("can't run " + command);
    std::string output;
    char buffer[1 << 14];
    while (size_t count = std::fread(buffer, 1, sizeof buffer, pipe)) output.append(buffer, count);
    if (pclose(pipe) != 0) throw std::runtime_error("this failed: " + command);
    return output;
}

Color Multiplied(Color32 pixel) {
    Color color(pixel);
    // Without this, the hidden colour of see-through pixels would bleed into their neighbours when
    // Sample blends them.
    return (color * color.a).WithAlpha(color.a);
}

} // namespace

Picture::Picture(int width, int height, Color32 color)
    : width(width), height(height), pixels(static_cast<size_t>(width) * height, color) {}

Color Picture::Sample(Vector2 place) const {
    // Pixel centres lie at halves: with a width of 4, 0.5 becomes 1.5, midway between pixels 1 and
    // 2. Places past the edge take the edge's colour; the picture must not be empty.
    float x = std::clamp(place.x * static_cast<float>(width) - 0.5f, 0.0f, static_cast<float>(width - 1));
    float y = std::clamp(place.y * static_cast<float>(height) - 0.5f, 0.0f, static_cast<float>(height - 1));
    int left = static_cast<int>(x), top = static_cast<int>(y), right = std::min(left + 1, width - 1);
    auto row = [&](int at) { return Lerp(Multiplied(At(left, at)), Multiplied(At(right, at)), x - std::floor(x)); };
    return Lerp(row(top), row(std::min(top + 1, height - 1)), y - std::floor(y));
}

// A drawing that fails stays in its file, which the error names.
Picture Picture::FromSvg(const std::string& svg) {
    // mkstemp writes the real name over the X's in this string.
    std::string file = std::filesystem::temp_directory_path() / "kivendo-paint-XXXXXX";
    int descriptor = mkstemp(file.data());
    if (descriptor < 0) throw std::runtime_error("can't write " + file);
    close(descriptor);
    // The stream is a temporary, so the file is written out and closed before the command reads
    // it.
    std::ofstream(file) << svg;
    std::string png = OutputOf("rsvg-convert < '" + file + "'");
    std::filesystem::remove(file);

    png_image image{.version = PNG_IMAGE_VERSION};
    if (!png_image_begin_read_from_memory(&image, png.data(), png.size())) throw std::runtime_error(image.message);
    // Has to be set between the two reads: the first fills in the file's own format, the second
    // converts to this one.
    image.format = PNG_FORMAT_RGBA;
    Picture picture(static_cast<int>(image.width), static_cast<int>(image.height));
    if (!png_image_finish_read(&image, nullptr, picture.pixels.data(), 0, nullptr))
        throw std::runtime_error(image.message);
    return picture;
}

std::string Picture::EncodePng() const {
    png_image image{.version = PNG_IMAGE_VERSION,
                    .width = static_cast<png_uint_32>(width),
                    .height = static_cast<png_uint_32>(height),
                    .format = PNG_FORMAT_RGBA};
    // An upper bound; writing puts the true length into size, and the rest is cut off.
    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(image);
    std::string png(size, '\0');
    if (!png_image_write_to_memory(&image, png.data(), &size, 0, pixels.data(), 0, nullptr))
        throw std::runtime_error(image.message);
    png.resize(size);
    return png;
}

/*
 * Turns small generated pictures into PNG or JPEG bytes and back, and checks pixels, row order,
 * the height limit and scaling. The decoding tests build their bytes in memory, PNG with EncodePng
 * and JPEG with libjpeg, check one good decoding and then pass the same bytes to ExpectNoHarm,
 * which cuts and damages them. Scaling is checked on its own with a half black picture.
 */
#include "engine/render/Image.h"

#include <gtest/gtest.h>
#include <jpeglib.h>

namespace {

// Columns differ in red and rows in green, so pixels that change places show up. At 19 by 31 the
// largest values are 18 * 9 = 162 and 30 * 7 = 210, which still fit a byte.
ImageData Gradient(int width, int height) {
    ImageData image(width, height);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) image.At(x, y) = Color32(x * 9, y * 7, 40, 255 - x);
    return image;
}

// One colour in the lower half, another in the upper one.
std::string TwoHalvesAsJpeg(int width, int height, bool isProgressive) {
    jpeg_compress_struct jpeg{};
    jpeg_error_mgr errors;
    jpeg.err = jpeg_std_error(&errors);
    jpeg_create_compress(&jpeg);
    // With a null buffer libjpeg allocates the memory itself and may replace it as it grows, so
    // bytes and size are final only after jpeg_finish_compress, and the caller has to free them.
    unsigned char* bytes = nullptr;
    unsigned long size = 0;
    jpeg_mem_dest(&jpeg, &bytes, &size);
    jpeg.image_width = width;
    jpeg.image_height = height;
    jpeg.input_components = 3;
    jpeg.in_color_space = JCS_RGB;
    jpeg_set_defaults(&jpeg);
    if (isProgressive) jpeg_simple_progression(&jpeg);
    jpeg_start_compress(&jpeg, TRUE);
    // JPEG takes the top row first: of 32 rows, 0 to 15 get 250 and become the upper half.
    for (int y = 0; y < height; ++y) {
        std::vector<unsigned char> row(width * 3, y < height / 2 ? 250 : 5);
        unsigned char* rows = row.data();
        jpeg_write_scanlines(&jpeg, &rows, 1);
    }
    jpeg_finish_compress(&jpeg);
    jpeg_destroy_compress(&jpeg);
    std::string result(reinterpret_cast<char*>(bytes), size);
    std::free(bytes);
    return result;
}

// A picture that was changed on its way raises an error or is read as something; it never does more harm.
void ExpectNoHarm(const std::string& bytes) {
    // The steps grow with the length to save time: 1 below 40, 2 from 40, 11 at 400.
    for (size_t length = 0; length < bytes.size() - 12; length += 1 + length / 40) // the last bytes only mark the end
        EXPECT_THROW(ImageData::Decode(bytes.substr(0, length)), std::runtime_error) << "cut at " << length;
    for (size_t i = 0; i < bytes.size(); ++i) {
        std::string damaged = bytes;
        damaged[i] ^= 0x55;
        try {
            // Both outcomes pass, an error or a picture whose pixel count matches its size; an
            // exception of another type fails the test.
            ImageData image = ImageData::Decode(damaged, 256);
            EXPECT_EQ(image.pixels.size(), static_cast<size_t>(image.width) * image.height);
        } catch (const std::runtime_error&) {
        }
    }
}

TEST(Image, KeepsItsPixelsThroughPng) {
    ImageData image = Gradient(19, 31);
    std::string png = image.EncodePng();
    EXPECT_EQ(ImageData::Decode(png).pixels, image.pixels);
    EXPECT_THROW(ImageData::Decode(png, 30), std::runtime_error) << "higher than asked for";
    ExpectNoHarm(png);
}

TEST(Image, ReadsJpegWithTheBottomRowFirst) {
    for (bool isProgressive : {false, true}) {
        std::string jpeg = TwoHalvesAsJpeg(24, 32, isProgressive);
        ImageData image = ImageData::Decode(jpeg);
        ASSERT_EQ(image.pixels.size(), 24u * 32);
        EXPECT_LT(image.At(3, 0).r, 20);
        EXPECT_GT(image.At(3, 31).r, 235);
        EXPECT_EQ(image.At(3, 31).a, 255);
        EXPECT_THROW(ImageData::Decode(jpeg, 31), std::runtime_error);
        ExpectNoHarm(jpeg);
    }
}

TEST(Image, ScalesToTheMeanAroundEachCorner) {
    ImageData image(4, 2, {0, 0, 0, 255});
    for (int y = 0; y < 2; ++y) image.At(2, y) = image.At(3, y) = Color32(200, 100, 0, 255);
    ImageData half = image.Scaled(2, 1);
    EXPECT_EQ(half.At(0, 0), Color32(0, 0, 0));
    // Target column 1 sits on source corner 2, between black column 1 and coloured column 2: (0 +
    // 200) / 2 = 100 and (0 + 100) / 2 = 50.
    EXPECT_EQ(half.At(1, 0), Color32(100, 50, 0)) << "one column on each side of its corner";
    EXPECT_EQ(image.Scaled(40, 20).At(39, 19), Color32(200, 100, 0));
}

} // namespace

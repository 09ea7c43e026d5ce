/*
 * Decodes PNG and JPEG bytes into pixels, writes pixels back as PNG and resizes a picture by
 * averaging. Both public decoders go through DecodeAny, which picks the format by the first bytes
 * and passes on whether only the size is wanted. In either format the header comes first and its
 * size is checked before pixels are allocated, so that a small file can't demand a huge buffer.
 * Failures reach the caller as std::runtime_error; those of the JPEG library travel by longjmp
 * first, and DecodeJpeg turns them into an exception. Rows are flipped on the way in and out,
 * since files begin at the top.
 */
#include "engine/render/Image.h"

#include <csetjmp>
#include <cstdio>
#include <jerror.h>
#include <jpeglib.h>
#include <png.h>
#include <zlib.h>

namespace {

// Takes 64 bits because the libraries report unsigned sizes: one beyond the range of int stays
// positive here and is refused before OfSize narrows it.
void CheckSize(int64_t width, int64_t height, int largestSide) {
    if (width < 1 || height < 1 || width > largestSide || height > largestSide)
        throw std::runtime_error("a picture of " + std::to_string(width) + " x " + std::to_string(height) +
                                 " pixels; the largest side may have " + std::to_string(largestSide));
}

enum class Wanted { Size, Pixels };

ImageData OfSize(int64_t width, int64_t height) {
    ImageData image;
    image.width = static_cast<int>(width);
    image.height = static_cast<int>(height);
    return image;
}

// Every piece of a PNG file ends with its checksum, so that damage shows without unpacking it.
void CheckPieces(std::string_view bytes) {
    // The highest byte comes first, as PNG stores its numbers: 00 00 01 02 gives 258.
    auto numberAt = [&](size_t at) {
        uint32_t number = 0;
        for (unsigned char byte : bytes.substr(at, 4)) number = number << 8 | byte;
        return number;
    };
    constexpr size_t Signature = 8, Around = 12; // length, name and checksum of a piece
    // A first piece with 13 bytes of content starts at 8, so the next one starts at 8 + 12 + 13 =
    // 33. Running out of bytes before IEND counts as damage, while bytes after IEND are ignored.
    for (size_t at = Signature; at + Around <= bytes.size();) {
        const size_t length = numberAt(at);
        // The subtraction can't wrap, because the loop's condition leaves at least Around bytes;
        // adding the length to the position could, where size_t has 32 bits.
        if (length > bytes.size() - at - Around) break;
        const std::string_view piece = bytes.substr(at + 4, 4 + length); // with its name
        if (crc32(0, reinterpret_cast<const Bytef*>(piece.data()), piece.size()) != numberAt(at + 8 + length)) break;
        if (piece.starts_with("IEND")) return;
        at += Around + length;
    }
    throw std::runtime_error("a damaged PNG picture");
}

ImageData DecodePng(std::string_view bytes, int largestSide, Wanted wanted) {
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    // Frees what the library holds on every way out, also when CheckSize throws.
    std::unique_ptr<png_image, void (*)(png_image*)> guard(&png, png_image_free);
    if (!png_image_begin_read_from_memory(&png, bytes.data(), bytes.size()))
        throw std::runtime_error(std::string("a damaged PNG picture: ") + png.message);
    CheckSize(png.width, png.height, largestSide);
    if (wanted == Wanted::Size) {
        // Reading the header tells nothing of the rest of the file, so the checksums stand in for
        // the unpacking that is skipped.
        CheckPieces(bytes);
        return OfSize(png.width, png.height);
    }
    // Set after the header is read, which fills in the file's own format. The library then
    // converts palettes and greys to four bytes a pixel.
    png.format = PNG_FORMAT_RGBA;
    ImageData image(png.width, png.height);
    // A negative row step tells libpng that the buffer begins with the bottom row; a picture 100
    // wide has -400.
    int bottomRowFirst = -4 * image.width;
    if (!png_image_finish_read(&png, nullptr, image.pixels.data(), bottomRowFirst, nullptr))
        throw std::runtime_error(std::string("a damaged PNG picture: ") + png.message);
    return image;
}

// The JPEG library leaves a failed call by longjmp. No object with a destructor may live in the functions that it
// leaves, so the picture and the message stay here.
struct JpegReader {
    jpeg_decompress_struct jpeg{};
    jpeg_error_mgr errors{};
    jpeg_progress_mgr progress{};
    // Each method that calls the library sets this anew, since a jump into a function that has
    // already returned is undefined.
    std::jmp_buf failed;
    // Empty until something fails. ReadHeader also uses it to see that the constructor failed.
    char message[JMSG_LENGTH_MAX] = "";
    ImageData image;

    explicit JpegReader(std::string_view bytes) {
        // Fills in all the handlers, so our own must be set after it.
        jpeg.err = jpeg_std_error(&errors);
        jpeg.client_data = this;
        errors.error_exit = Fail;
        errors.emit_message = FailWhenPixelsAreLost;
        progress.progress_monitor = FailAtEndlessScans;
        if (setjmp(failed)) return;
        jpeg_create_decompress(&jpeg);
        // Only after the creation, which clears the struct except for err and client_data.
        jpeg.progress = &progress;
        jpeg_mem_src(&jpeg, reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size());
    }
    // Also right after a failed creation: the library skips a struct that has no memory manager
    // yet.
    ~JpegReader() { jpeg_destroy_decompress(&jpeg); }

    bool ReadHeader() {
        if (message[0] || setjmp(failed)) return false;
        jpeg_read_header(&jpeg, TRUE);
        return true;
    }
    // Needs a successful ReadHeader, and `image` must already have the header's size, because rows
    // are written straight into it.
    bool ReadPixels() {
        if (setjmp(failed)) return false;
        // Reading the header chooses a default here, so this must come between it and the start.
        jpeg.out_color_space = JCS_EXT_RGBA;
        jpeg_start_decompress(&jpeg);
        while (jpeg.output_scanline < jpeg.output_height) {
            // Of 100 rows, scanline 0 goes to row 99 and scanline 99 to row 0.
            auto* row = reinterpret_cast<unsigned char*>(&image.At(0, image.height - 1 - jpeg.output_scanline));
            jpeg_read_scanlines(&jpeg, &row, 1);
        }
        jpeg_finish_decompress(&jpeg);
        return true;
    }

    // Must not return, as the library can't go on after an error. The text is saved before the
    // jump, while its parameters are still in place.
    static void Fail(j_common_ptr jpeg) {
        auto* reader = static_cast<JpegReader*>(jpeg->client_data);
        jpeg->err->format_message(jpeg, reader->message);
        std::longjmp(reader->failed, 1);
    }
    // The library treats these as warnings, at level -1, and would go on with made-up pixels.
    // Other warnings and trace messages are dropped silently.
    static void FailWhenPixelsAreLost(j_common_ptr jpeg, int level) {
        int code = jpeg->err->msg_code;
        if (level < 0 && (code == JWRN_JPEG_EOF || code == JWRN_HIT_MARKER || code == JWRN_HUFF_BAD_CODE ||
                          code == JWRN_MUST_RESYNC))
            Fail(jpeg);
    }
    // A small file can ask for thousands of passes over a large picture.
    static void FailAtEndlessScans(j_common_ptr jpeg) {
        if (reinterpret_cast<j_decompress_ptr>(jpeg)->input_scan_number <= 100) return;
        auto* reader = static_cast<JpegReader*>(jpeg->client_data);
        std::snprintf(reader->message, sizeof reader->message, "more than 100 passes");
        std::longjmp(reader->failed, 1);
    }
};

ImageData DecodeJpeg(std::string_view bytes, int largestSide, Wanted wanted) {
    JpegReader reader(bytes);
    if (reader.ReadHeader()) {
        // This check and the allocation below throw outside the library's calls, so the reader is
        // destroyed in the usual way.
        CheckSize(reader.jpeg.image_width, reader.jpeg.image_height, largestSide);
        if (wanted == Wanted::Size) return OfSize(reader.jpeg.image_width, reader.jpeg.image_height);
        reader.image = ImageData(reader.jpeg.image_width, reader.jpeg.image_height);
        if (reader.ReadPixels()) return std::move(reader.image);
    }
    throw std::runtime_error(std::string("a damaged JPEG picture: ") + reader.message);
}

ImageData DecodeAny(std::string_view bytes, int largestSide, Wanted wanted) {
    if (bytes.starts_with("\x89PNG")) return DecodePng(bytes, largestSide, wanted);
    if (bytes.starts_with("\xff\xd8")) return DecodeJpeg(bytes, largestSide, wanted);
    throw std::runtime_error("neither a PNG nor a JPEG picture");
}

} // namespace

ImageData::ImageData(int width, int height, Color32 color)
    : width(width), height(height), pixels(static_cast<size_t>(width) * height, color) {}

ImageData ImageData::Decode(std::string_view bytes, int largestSide) {
    return DecodeAny(bytes, largestSide, Wanted::Pixels);
}

ImageData ImageData::DecodeSize(std::string_view bytes, int largestSide) {
    return DecodeAny(bytes, largestSide, Wanted::Size);
}

std::string ImageData::EncodePng() const {
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    png.width = width;
    png.height = height;
    png.format = PNG_FORMAT_RGBA;
    png.flags = PNG_IMAGE_FLAG_FAST; // a quarter of the time for a third more bytes
    // An upper bound for the encoded size. The call below replaces it with the bytes really used,
    // to which the string is then cut.
    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(png);
    std::string bytes(size, '\0');
    int bottomRowFirst = -4 * width;
    if (!png_image_write_to_memory(&png, bytes.data(), &size, 0, pixels.data(), bottomRowFirst, nullptr))
        throw std::runtime_error(std::string("the picture can't be written as PNG: ") + png.message);
    bytes.resize(size);
    return bytes;
}

ImageData ImageData::Scaled(int newWidth, int newHeight) const {
    struct Span {
        int from, to;
    };
    // The old pixels that lie within half a new pixel of the new one's corner.
    auto covered = [](int at, int newSize, int size) {
        // From 4 pixels to 2, new pixel 1 has center 2 and radius 1, and covers old pixels 1 and
        // 2; new pixel 0 covers only old pixel 0. From 2 to 4, new pixel 2 has center 1 and radius
        // 0.25, and mixes both old ones. At least one is covered, so the count below isn't 0.
        float center = static_cast<float>(at) / newSize * size, radius = static_cast<float>(size) / newSize * 0.5f;
        return Span{static_cast<int>(std::max(std::floor(center - radius), 0.0f)),
                    static_cast<int>(std::min(std::ceil(center + radius), static_cast<float>(size)))};
    };
    ImageData result(newWidth, newHeight);
    // Without old pixels there is nothing to average, and the result stays transparent.
    if (pixels.empty()) return result;
    for (int y = 0; y < newHeight; ++y) {
        Span rows = covered(y, newHeight, height);
        for (int x = 0; x < newWidth; ++x) {
            Span columns = covered(x, newWidth, width);
            // Spelled out because Color() is white.
            Color sum{0, 0, 0, 0};
            for (int row = rows.from; row < rows.to; ++row)
                for (int column = columns.from; column < columns.to; ++column) sum = sum + Color(At(column, row));
            int count = (rows.to - rows.from) * (columns.to - columns.from);
            result.At(x, y) = Color32(sum * (1.0f / count));
        }
    }
    return result;
}

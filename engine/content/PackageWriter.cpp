/*
 * Builds a zip archive in memory from the added files and returns its bytes. Finish lets libzip
 * write into a buffer source, copies that out with TakeBytes and opens the result once as a check.
 * Entries keep the order of the Add calls, so the bytes depend on that order too.
 */
#include "engine/content/PackageWriter.h"

#include "engine/content/ContentPackage.h"

#include <zip.h>

[[noreturn]] static void Fail(const std::string& reason) {
    throw std::runtime_error("can't write a package: " + reason);
}

static std::string TakeBytes(zip_source_t* source) {
    if (zip_source_open(source) != 0 || zip_source_seek(source, 0, SEEK_END) != 0) Fail("it can't be read back");
    std::string bytes(zip_source_tell(source), '\0');
    zip_source_seek(source, 0, SEEK_SET);
    zip_source_read(source, bytes.data(), bytes.size());
    zip_source_close(source);
    return bytes;
}

std::string PackageWriter::Finish() const {
    std::unique_ptr<zip_source_t, decltype(&zip_source_free)> result(zip_source_buffer_create(nullptr, 0, 0, nullptr),
                                                                     zip_source_free);
    std::unique_ptr<zip_t, decltype(&zip_discard)> zip(zip_open_from_source(result.get(), ZIP_TRUNCATE, nullptr),
                                                       zip_discard);
    if (!zip) Fail("out of memory");
    zip_source_keep(result.get()); // closing the archive gives up its own hold
    for (const auto& [path, bytes] : _files) {
        // The source only points to the bytes in _files, which libzip reads as late as zip_close.
        zip_source_t* source = zip_source_buffer(zip.get(), bytes.data(), bytes.size(), 0);
        zip_int64_t index = zip_file_add(zip.get(), path.c_str(), source, ZIP_FL_ENC_UTF_8);
        if (index < 0) {
            // The archive owns the source only after a successful add.
            zip_source_free(source);
            Fail(path + ": " + zip_strerror(zip.get()));
        }
        // In a DOS date the day starts at bit 0, the month at bit 5 and the years since 1980 at
        // bit 9, which gives 33 here. A real time would change the bytes with each run.
        constexpr int FirstOfJanuary1980 = 1 << 5 | 1;
        zip_file_set_dostime(zip.get(), index, 0, FirstOfJanuary1980, 0);
    }
    if (zip_close(zip.get()) != 0) Fail(zip_strerror(zip.get()));
    // A successful zip_close has already freed the archive; after a failed one zip_discard still
    // has to.
    zip.release();

    std::string package = TakeBytes(result.get());
    ContentPackage::FromBytes(package, "that is new"); // refuses an empty one and paths that differ only in case
    return package;
}

/*
 * Encodes a picture as PNG and files it by phone, so runs with different KIVENDO_PHONE values
 * don't overwrite each other's.
 */
#include "tests/Pictures.h"

#include "engine/content/Files.h"

void SavePicture(const ImageData& picture, const std::string& name) {
    const char* phone = std::getenv("KIVENDO_PHONE");
    Files::Write("build/pictures/" + (phone ? std::string(phone) + "/" : "") + name + ".png", picture.EncodePng());
}

#include "tests/Pictures.h"

#include "engine/content/Files.h"

void SavePicture(const ImageData& picture, const std::string& name) {
    Files::Write("build/pictures/" + name + ".png", picture.EncodePng());
}

#include "client/login/ResourceLoad.h"

std::shared_ptr<Asset> ResourceLoad::Load(const std::type_info&, std::string_view, std::string_view) {
    return nullptr; // no package is here before a login has downloaded it
}

void ResourceLoad::ClearStartsWithBundle(std::string_view, bool) {}

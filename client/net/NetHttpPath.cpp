/*
 * Drops one slash from the end of the base path, since AddPath puts one before each part.
 */
#include "client/net/NetHttpPath.h"

NetHttpPath::NetHttpPath(std::string basePath) : _basePath(std::move(basePath)) {
    if (_basePath.ends_with('/')) _basePath.pop_back();
}

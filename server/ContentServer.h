#pragma once

#include "server/common/LocalServer.h"

// Hands out what the game downloads: the packages as the build leaves them in a folder, their manifest, and the
// switches of features. It also stands in for the publisher's web site, with plain pages for the terms.
class ContentServer {
public:
    explicit ContentServer(std::string folder) : _folder(std::move(folder)) {}
    LocalServer::Answer Answer(const LocalServer::Request& request) const;

private:
    std::string _folder;
};

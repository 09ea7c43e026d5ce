#include "server/ContentServer.h"

#include "engine/content/Files.h"

LocalServer::Answer ContentServer::Answer(const LocalServer::Request& request) const {
    std::string path = request.path.substr(0, request.path.find('?'));
    std::optional<std::string> file = Files::Read(Files::Join(_folder, path));
    return file ? LocalServer::Answer{.body = std::move(*file)} : LocalServer::Answer{.status = 404};
}

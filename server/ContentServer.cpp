/*
 * Answers a request with one of a few built-in pages or, when none has that path, with the file of
 * that path in the folder.
 */
#include "server/ContentServer.h"

#include "engine/content/Files.h"
#include "engine/core/Format.h"

namespace {

struct Page {
    const char *path, *title, *text;
};

// A new row is all that a further page needs. Its path must match the request's exactly, with the
// leading slash.
constexpr Page Pages[] = {
    {"/policy", "Terms of service · ข้อกำหนดการให้บริการ",
     "You are playing with the local servers, which set no terms. A published game shows its own here."},
    {"/pdpa", "Use of personal data · การใช้ข้อมูลส่วนบุคคล",
     "You are playing with the local servers. All that they know of you stays in the game's data folder on this "
     "machine. A published game says here what it keeps."},
    {"/support", "Help · ช่วยเหลือ",
     "You are playing with the local servers, where nobody answers. A published game helps its players here."},
    {"/community", "Community · คอมมูนิตี้",
     "You are playing with the local servers. The players of a published game meet here."}};

// The charset has to be named because the titles hold Thai letters.
LocalServer::Answer Show(const Page& page) {
    return {.headers = {{"Content-Type", "text/html; charset=utf-8"}},
            .body = Format("<!doctype html><title>{0}</title><h1>{0}</h1><p>{1}</p>", page.title, page.text)};
}

} // namespace

// The query is cut off before anything is compared, so "/policy?lang=th" finds "/policy"; without
// a question mark the path stays whole. Pages come before files of the same path, and a file that
// can't be read gives a 404.
LocalServer::Answer ContentServer::Answer(const LocalServer::Request& request) const {
    std::string path = request.path.substr(0, request.path.find('?'));
    for (const Page& page : Pages)
        if (path == page.path) return Show(page);
    std::optional<std::string> file = Files::Read(Files::Join(_folder, path));
    return file ? LocalServer::Answer{.body = std::move(*file)} : LocalServer::Answer{.status = 404};
}

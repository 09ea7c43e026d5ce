/*
 * Maps each request type to its response type and the function that fills it: Add enters the
 * pairs, and Give looks one up, reads the JSON body, runs the function and writes the response as
 * JSON.
 */
#include "server/Answers.h"

#include "engine/core/Json.h"

namespace {

struct Entry {
    const TypeInfo* response;
    std::function<void(Caller&, const void*, void*)> answer;
};

std::unordered_map<const TypeInfo*, Entry>& Entries() {
    // Made at the first call, since static Answers objects in other files may call Add before a
    // plain static here would exist.
    static std::unordered_map<const TypeInfo*, Entry> entries;
    return entries;
}

AnyValue ReadRequest(const TypeInfo& type, std::string_view body) {
    try {
        AnyValue request(type);
        Json::Read(type, body, request.Data());
        return request;
    } catch (const Json::Error&) {
        throw Refusal(ResultCode::InvalidParameter);
    }
}

} // namespace

void Answers::Add(const TypeInfo& request, const TypeInfo& response, Answer answer) {
    if (!Entries().try_emplace(&request, Entry{&response, std::move(answer)}).second)
        throw std::logic_error("two families answer " + request.name);
}

std::string Answers::Give(const TypeInfo& request, std::string_view body, Caller& caller) {
    auto entry = Entries().find(&request);
    Require(entry != Entries().end(), ResultCode::NotSupportedPacket);
    AnyValue response(*entry->second.response);
    entry->second.answer(caller, ReadRequest(request, body).Data(), response.Data());
    return Json::Write(*response.Type(), response.Data());
}

#include "server/Answers.h"

#include "engine/core/Json.h"
#include "protocol/EncryptProvider.h"

namespace {

struct Entry {
    const TypeInfo* response;
    std::function<void(Caller&, const void*, void*)> answer;
};

std::unordered_map<const TypeInfo*, Entry>& Entries() {
    static std::unordered_map<const TypeInfo*, Entry> entries;
    return entries;
}

} // namespace

UserAccount& Caller::Account() {
    auto account = World.Accounts.find(UserSeq);
    if (account == World.Accounts.end()) throw Refusal(ResultCode::NotAuthorized);
    return account->second;
}

std::string Caller::Connect(int64_t userSeq) {
    UserSeq = userSeq;
    Account();
    return NewKey = EncryptProvider::CreateKey();
}

void Answers::Add(const TypeInfo& request, const TypeInfo& response, Answer answer) {
    Entries()[&request] = {&response, std::move(answer)};
}

std::string Answers::Give(const TypeInfo& request, std::string_view body, Caller& caller) {
    try {
        auto entry = Entries().find(&request);
        if (entry == Entries().end()) throw Refusal(ResultCode::NotSupportedPacket);
        AnyValue question(request), response(*entry->second.response);
        Json::Read(request, body, question.Data());
        entry->second.answer(caller, question.Data(), response.Data());
        return Json::Write(*response.Type(), response.Data());
    } catch (const Refusal& refusal) {
        caller.Result = refusal.result;
    } catch (const Json::Error&) {
        caller.Result = static_cast<int>(ResultCode::InvalidParameter);
    }
    return "";
}

#include "engine/device/local/StandIn.h"

#include "engine/content/Files.h"
#include "engine/core/Json.h"
#include "engine/task/TaskRunner.h"

namespace {

Task<> AnswerLater(std::weak_ptr<const bool> life, LocalAnswer how, std::function<void(DeviceResult)> answer) {
    co_await Wait::RealSeconds(how.delay);
    if (!life.expired()) answer(how.Result());
}

} // namespace

void StandIn::Answer(const LocalAnswer& how, std::function<void(DeviceResult)> answer) const {
    StartGlobalTask(AnswerLater(_life, how, std::move(answer)));
}

std::string StandIn::Folder() { return Files::Join(Files::DataFolder(), "Phone"); }

void StandIn::Recall(const char* file, const TypeInfo& type, void* value) {
    std::string path = Files::Join(Folder(), file);
    std::optional<std::string> text = Files::Read(path);
    if (text) Errors::Guard(path.c_str(), [&] { Json::Read(type, *text, value); });
}

void StandIn::Remember(const char* file, const TypeInfo& type, const void* value) {
    std::string path = Files::Join(Folder(), file);
    Errors::Guard(path.c_str(), [&] { Files::Write(path, Json::Write(type, value)); });
}

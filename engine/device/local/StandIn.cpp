#include "engine/device/local/StandIn.h"

#include "engine/content/Files.h"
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

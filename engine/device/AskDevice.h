#pragma once

#include "engine/core/Clock.h"
#include "engine/device/DeviceResult.h"
#include "engine/task/Task.h"

#include <tuple>

// Asks the phone for something and gives its answer, with all that came with it:
//
//     auto [result, token] = co_await AskDevice<std::string>(
//         [](auto done) { Device::PushMessages().RequestToken(done); }, 10);
//
// What no player has to do should have a limit, in seconds: a service that stays silent has failed then.
template <class... Values> Task<std::tuple<DeviceResult, Values...>>
AskDevice(std::type_identity_t<std::function<void(DeviceAnswer<Values...>)>> request, float limit = 0) {
    auto answer = std::make_shared<std::optional<std::tuple<DeviceResult, Values...>>>();
    request(DeviceAnswer<Values...>::WithoutOwner(
        [answer](DeviceResult result, Values... values) { answer->emplace(std::move(result), std::move(values)...); }));
    const double latest = limit > 0 ? Clock::RealTime() + limit : std::numeric_limits<double>::max();
    co_await Wait::Until([=] { return answer->has_value() || Clock::RealTime() > latest; });
    if (!*answer)
        answer->emplace(DeviceResult{DeviceResult::Failed, "There was no answer in time. Try again."}, Values()...);
    co_return std::move(**answer);
}

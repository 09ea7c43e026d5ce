#pragma once

#include "engine/app/Worker.h"
#include "engine/task/Task.h"

// Does something slow on a worker thread while a task waits for it. An exception there is one of the task:
//
//     const ImageData photo = co_await AskWorker<ImageData>([bytes] { return ImageData::Decode(*bytes); });
//     co_await AskWorker([path, bytes] { Files::Write(path, *bytes); });
template <class R> Task<R> AskWorker(std::type_identity_t<std::function<R()>> work) {
    struct Answer {
        std::optional<R> result;
        std::optional<std::string> error;
    };
    auto answer = std::make_shared<Answer>();
    Worker::Run<R>(std::move(work),
                   Action<void(R)>::WithoutOwner([answer](R result) { answer->result.emplace(std::move(result)); }),
                   Action<void(std::string)>::WithoutOwner([answer](std::string error) { answer->error = error; }));
    co_await Wait::Until([answer] { return answer->result || answer->error; });
    if (answer->error) throw std::runtime_error(*answer->error);
    co_return std::move(*answer->result);
}
inline Task<> AskWorker(std::function<void()> work) {
    co_await AskWorker<bool>([work = std::move(work)] {
        work();
        return true;
    });
}

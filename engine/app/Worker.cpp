#include "engine/app/Worker.h"

#include <condition_variable>
#include <cstdlib>
#include <openssl/crypto.h>
#include <thread>

namespace {

// Work waits here for a free thread, and calls wait for the main thread. The pool outlives every static object, so that
// posting stays safe to the very end; only its threads end with the program.
class Pool {
public:
    static Pool& Instance() {
        static Pool& pool = *new Pool;
        return pool;
    }

    void Run(std::function<void()> work) {
        std::lock_guard guard(_lock);
        _unfinished++;
        _work.push_back(std::move(work));
        if (_idle < _work.size() && _threads.size() < MostThreads) _threads.emplace_back([this] { RunThread(); });
        _changed.notify_all();
    }

    void Post(std::function<void()> call) {
        std::lock_guard guard(_lock);
        _unfinished++;
        _calls.push_back(std::move(call));
        _changed.notify_all();
    }

    // The call that waits longest, or none.
    std::function<void()> TakeCall() {
        std::lock_guard guard(_lock);
        if (_calls.empty()) return nullptr;
        std::function<void()> call = std::move(_calls.front());
        _calls.pop_front();
        _unfinished--;
        return call;
    }

    size_t CountCalls() {
        if (!IsBusy()) return 0; // a quiet frame takes no lock
        std::lock_guard guard(_lock);
        return _calls.size();
    }

    bool IsBusy() const { return _unfinished > 0; }

    bool IsWorking() {
        std::lock_guard guard(_lock);
        return _unfinished > _calls.size();
    }

    void WaitForCall() {
        std::unique_lock lock(_lock);
        _changed.wait(lock, [this] { return !_calls.empty() || !IsBusy(); });
    }

private:
    static constexpr size_t MostThreads = 4;

    Pool() {
        // What begins first ends last: the threads have to be gone before OpenSSL is, or it can't free what it kept for
        // them.
        OPENSSL_init_crypto(OPENSSL_INIT_LOAD_CONFIG, nullptr);
        std::atexit([] { Instance().End(); });
    }

    void RunThread() {
        std::unique_lock lock(_lock);
        while (!_isEnding) {
            if (_work.empty()) {
                _idle++;
                _changed.wait(lock);
                _idle--;
                continue;
            }
            std::function<void()> work = std::move(_work.front());
            _work.pop_front();
            lock.unlock();
            work();
            work = nullptr;
            lock.lock();
            _unfinished--;
            _changed.notify_all();
        }
    }

    void End() {
        {
            std::lock_guard guard(_lock);
            _isEnding = true;
        }
        _changed.notify_all();
        for (std::thread& thread : _threads) thread.join();
    }

    std::mutex _lock;
    std::condition_variable _changed;
    std::deque<std::function<void()>> _work, _calls;
    std::vector<std::thread> _threads;
    std::atomic<size_t> _unfinished = 0; // work that isn't done, and calls that aren't delivered
    size_t _idle = 0;
    bool _isEnding = false;
};

} // namespace

namespace Worker {

void RunUntyped(std::function<std::shared_ptr<void>()> work, std::function<void(std::shared_ptr<void>)> done,
                std::function<void(std::exception_ptr)> failed) {
    struct Job {
        std::function<std::shared_ptr<void>()> work;
        std::function<void(std::shared_ptr<void>)> done;
        std::function<void(std::exception_ptr)> failed;
        std::shared_ptr<void> result;
        std::exception_ptr error;
    };
    auto job = std::make_shared<Job>(std::move(work), std::move(done), std::move(failed));
    Pool::Instance().Run([job = std::move(job)]() mutable {
        try {
            job->result = job->work();
        } catch (...) {
            job->error = std::current_exception();
        }
        // The job moves on: what the closures hold came from the main thread and is destroyed there.
        Post([job = std::move(job)] { job->error ? job->failed(job->error) : job->done(job->result); });
    });
}

void Post(std::function<void()> call) { Pool::Instance().Post(std::move(call)); }

void DeliverResults() {
    // What is posted meanwhile waits for the next frame.
    for (size_t count = Pool::Instance().CountCalls(); count > 0; count--) {
        std::function<void()> call = Pool::Instance().TakeCall();
        if (call) Errors::Guard("a call from another thread", call);
    }
}

bool IsBusy() { return Pool::Instance().IsBusy(); }
bool IsWorking() { return Pool::Instance().IsWorking(); }

void WaitForAll() {
    while (IsBusy()) {
        Pool::Instance().WaitForCall();
        DeliverResults();
    }
}

} // namespace Worker

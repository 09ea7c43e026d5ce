#pragma once

#include <chrono>
#include <cstdio>
#include <functional>
#include <map>
#include <string>
#include <sys/types.h>
#include <vector>

// Runs each test in a process of its own, as many at once as there are cores. So every test meets all singletons,
// tables and counters as a newly started game does, and one that crashes, leaks or hangs takes no other with it.
class TestProcesses {
public:
    // `run` is called in the new process, and gives its exit code.
    explicit TestProcesses(std::function<int(const std::string& test)> run) : _run(std::move(run)) {}

    // Prints what the failed ones said, and the counts. True when there were tests, and all passed.
    bool Run(const std::vector<std::string>& tests);

private:
    using Clock = std::chrono::steady_clock;
    struct Running {
        std::string test;
        std::FILE* output;
    };

    void Start(const std::string& test);
    void FinishOne();
    void ShowProgress(size_t count);

    std::function<int(const std::string&)> _run;
    std::map<pid_t, Running> _running;
    std::vector<std::string> _failed;
    size_t _passed = 0;
    Clock::time_point _lastProgress = Clock::now();
};

#include "tests/TestProcesses.h"

#include <sched.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <system_error>
#include <unistd.h>

extern "C" [[gnu::weak]] void __lsan_do_leak_check(); // none in a build without sanitizers

namespace {

// Alone on a processor none needs more than a minute and a half.
constexpr unsigned LongestTest = 1800; // seconds
constexpr const char* ClearLine = "\r\033[K";

size_t CountCores() {
    cpu_set_t cores;
    return sched_getaffinity(0, sizeof cores, &cores) == 0 ? CPU_COUNT(&cores) : 1;
}

void Print(std::FILE* file) {
    std::rewind(file);
    for (int c; (c = std::fgetc(file)) != EOF;) std::putchar(c);
}

// KIVENDO_TIMES names a file that gets a line for each test: processor time of its own and of the system, and memory.
void WriteTimes(const std::string& test, const rusage& used) {
    static const char* name = std::getenv("KIVENDO_TIMES");
    static std::FILE* file = name ? std::fopen(name, "w") : nullptr;
    if (!file) return;
    auto seconds = [](const timeval& time) { return time.tv_sec + time.tv_usec * 1e-6; };
    std::fprintf(file, "%.1f %.1f %ld %s\n", seconds(used.ru_utime), seconds(used.ru_stime), used.ru_maxrss / 1024,
                 test.c_str());
    std::fflush(file);
}

int exitCode = -1; // of a test's process

// Runs after the destructors of all objects. What would follow costs each test a tenth of a second: the sanitizer
// forgets all that it knows of globals, one by one.
[[gnu::destructor]] void EndTest() {
    if (exitCode < 0) return;
    std::fflush(nullptr);
    if (__lsan_do_leak_check) __lsan_do_leak_check(); // ends the process when it finds one
    _exit(exitCode);
}

} // namespace

bool TestProcesses::Run(const std::vector<std::string>& tests) {
    for (auto next = tests.begin(); next != tests.end() || !_running.empty();) {
        while (next != tests.end() && _running.size() < CountCores()) Start(*next++);
        FinishOne();
        ShowProgress(tests.size());
    }
    if (isatty(STDOUT_FILENO)) std::fputs(ClearLine, stdout);
    for (const std::string& test : _failed) std::printf("Failed: %s\n", test.c_str());
    std::printf("%zu passed, %zu failed\n", _passed, _failed.size());
    return _passed > 0 && _failed.empty();
}

void TestProcesses::Start(const std::string& test) {
    std::fflush(stdout); // or the new process prints it once more
    std::FILE* output = std::tmpfile();
    // Not fork(): before that the sanitizer locks each of a million lists of stack traces. In a process with one thread
    // there is nobody to keep out.
    pid_t process = output ? _Fork() : -1;
    if (process < 0) throw std::system_error(errno, std::generic_category(), "no process for " + test);
    if (process == 0) {
        dup2(fileno(output), STDOUT_FILENO);
        dup2(fileno(output), STDERR_FILENO);
        alarm(LongestTest);
        std::exit(exitCode = _run(test));
    }
    _running[process] = {test, output};
}

void TestProcesses::FinishOne() {
    int status = 0;
    rusage used{};
    auto ended = _running.extract(wait4(-1, &status, 0, &used));
    if (!ended) return;
    auto [test, output] = ended.mapped();
    WriteTimes(test, used);
    if (status == 0) {
        ++_passed;
    } else {
        _failed.push_back(test);
        if (isatty(STDOUT_FILENO)) std::fputs(ClearLine, stdout);
        Print(output);
        if (WIFSIGNALED(status))
            std::printf("%s %s\n", test.c_str(), WTERMSIG(status) == SIGALRM ? "doesn't end" : "was killed");
    }
    std::fclose(output);
}

void TestProcesses::ShowProgress(size_t count) {
    size_t done = _passed + _failed.size();
    if (isatty(STDOUT_FILENO)) {
        std::printf("%sTesting, %zu of %zu", ClearLine, done, count);
    } else if (Clock::now() - _lastProgress > std::chrono::seconds(20)) {
        std::printf("Testing, %zu of %zu\n", done, count);
        _lastProgress = Clock::now();
    }
    std::fflush(stdout);
}

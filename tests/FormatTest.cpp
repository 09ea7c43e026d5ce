#include <cstdio>
#include <gtest/gtest.h>

namespace {

std::string OutputOf(const char* command) {
    std::string output;
    FILE* pipe = popen(command, "r");
    if (!pipe) return "no shell";
    for (char part[4096]; size_t size = std::fread(part, 1, sizeof part, pipe);) output.append(part, size);
    pclose(pipe);
    return output;
}

// Otherwise an editor that formats on saving turns a small change into a large one.
TEST(Format, EachFileIsAsItsFormatterLeavesIt) {
    std::string unformatted =
        OutputOf("find bench client engine protocol server tests tools -name '*.h' -o -name '*.cpp' |"
                 " xargs -n 50 -P 8 clang-format-19 --dry-run -Werror 2>&1 | grep -o '^[^ :]*:' | sort -u");
    EXPECT_EQ(unformatted, "") << "Format them with clang-format-19 -i FILE";
}

} // namespace

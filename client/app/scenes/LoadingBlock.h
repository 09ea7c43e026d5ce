#pragma once

#include <memory>

class LoadingItemInfo;

// The player waits while it lives. It is for a task of several steps, which may be stopped at any of them and would
// then never clear a flag:
//
//     Task<> PopMailBox::Connect() {
//         const LoadingBlock block;
//         const auto connection = co_await NetworkUtility::Connect(NetServiceType::Mail);
//         …
class LoadingBlock {
public:
    LoadingBlock();
    ~LoadingBlock();
    LoadingBlock(const LoadingBlock&) = delete;
    LoadingBlock& operator=(const LoadingBlock&) = delete;

private:
    std::shared_ptr<LoadingItemInfo> _item;
};

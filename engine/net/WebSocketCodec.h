#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <span>
#include <string>

// Turns messages into the frames of a WebSocket and back, on either side of the connection. It knows no socket: what it
// has to send collects in its output, also the answers to the other side's control frames.
class WebSocketCodec {
public:
    enum class Side { Client, Server };
    WebSocketCodec(Side side, int64_t largestMessage);
    ~WebSocketCodec();

    // Hands over each message that is complete now. Throws when the other side breaks the protocol or sends too much.
    void Add(std::span<const uint8_t> bytes, const std::function<void(std::span<const uint8_t>)>& take);
    void Send(std::string_view message);
    void Close();
    std::string TakeOutput();
    bool IsClosed() const; // by the other side

    // A client opens the connection with a random key, and knows a server that understood it by the answer.
    static std::string NewKey();
    static std::string AnswerToKey(const std::string& key);

private:
    struct State;
    std::unique_ptr<State> _state;
};

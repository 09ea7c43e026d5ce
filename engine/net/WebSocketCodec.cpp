/*
 * Wraps an event context of the wslay library, which does the framing, so that bytes go in and out
 * through plain buffers. Add lends its bytes as input, from which the library pulls through Read,
 * and whole messages reach the caller's function through Receive. What the library sends lands in
 * the output through Write, and the caller has to fetch it with TakeOutput after Add, Send and
 * Close.
 */
#include "engine/net/WebSocketCodec.h"

#include "engine/core/Base64.h"

#include <openssl/rand.h>
#include <openssl/sha.h>
#include <wslay/wslay.h>

static std::string ToBase64(std::span<const unsigned char> bytes) {
    return Base64::Encode({reinterpret_cast<const char*>(bytes.data()), bytes.size()});
}

struct WebSocketCodec::State {
    wslay_event_context_ptr context = nullptr;
    std::span<const uint8_t> input;
    std::string output;
    const std::function<void(std::span<const uint8_t>)>* take = nullptr;
    std::exception_ptr error; // of the receiver; it must not pass through the library

    static ssize_t Read(wslay_event_context_ptr context, uint8_t* buffer, size_t size, int, void* user) {
        auto& state = *static_cast<State*>(user);
        size_t count = std::min(size, state.input.size());
        if (count == 0) {
            // Would block tells the library that the input is used up for now, and
            // wslay_event_recv returns 0; a half-finished frame continues with the next Add. After
            // an error of the receiver it has to stop with a failure instead.
            wslay_event_set_error(context, state.error ? WSLAY_ERR_CALLBACK_FAILURE : WSLAY_ERR_WOULDBLOCK);
            return -1;
        }
        std::copy_n(state.input.begin(), count, buffer);
        state.input = state.input.subspan(count);
        return static_cast<ssize_t>(count);
    }

    static ssize_t Write(wslay_event_context_ptr, const uint8_t* data, size_t size, int, void* user) {
        static_cast<State*>(user)->output.append(reinterpret_cast<const char*>(data), size);
        return static_cast<ssize_t>(size);
    }

    static int Mask(wslay_event_context_ptr, uint8_t* buffer, size_t size, void*) {
        return RAND_bytes(buffer, static_cast<int>(size)) == 1 ? 0 : -1;
    }

    static void Receive(wslay_event_context_ptr, const wslay_event_on_msg_recv_arg* message, void* user) {
        auto& state = *static_cast<State*>(user);
        // Control frames are not messages for the caller; the library answers pings by itself.
        if (wslay_is_ctrl_frame(message->opcode) || state.error) return;
        try {
            (*state.take)({message->msg, message->msg_length});
        } catch (...) {
            state.error = std::current_exception();
            // Takes the remaining input away, so that the next Read reports the failure and the
            // library stops.
            state.input = {};
        }
    }

    void Flush() {
        if (wslay_event_send(context) != 0) throw std::runtime_error("The connection cannot send.");
    }
};

WebSocketCodec::WebSocketCodec(Side side, int64_t largestMessage) : _state(std::make_unique<State>()) {
    wslay_event_callbacks callbacks{.recv_callback = &State::Read,
                                    .send_callback = &State::Write,
                                    .genmask_callback = &State::Mask,
                                    .on_msg_recv_callback = &State::Receive};
    auto initialize = side == Side::Client ? wslay_event_context_client_init : wslay_event_context_server_init;
    if (initialize(&_state->context, &callbacks, _state.get()) != 0) throw std::bad_alloc();
    // A negative limit counts as 0; cast directly, it would become a huge one.
    wslay_event_config_set_max_recv_msg_length(_state->context,
                                               static_cast<uint64_t>(std::max<int64_t>(largestMessage, 0)));
}

WebSocketCodec::~WebSocketCodec() { wslay_event_context_free(_state->context); }

void WebSocketCodec::Add(std::span<const uint8_t> bytes, const std::function<void(std::span<const uint8_t>)>& take) {
    _state->input = bytes;
    _state->take = &take;
    int result = wslay_event_recv(_state->context);
    // Before the general check, so that the caller gets the receiver's own exception.
    if (_state->error) std::rethrow_exception(_state->error);
    // Before the check, too: on a violation the library can return 0 but queue a closing frame and
    // stop reading, and its status code counts as sent once that frame is written.
    _state->Flush();
    if (result != 0 || (!wslay_event_get_read_enabled(_state->context) && !IsClosed()))
        throw std::runtime_error(wslay_event_get_status_code_sent(_state->context) == WSLAY_CODE_MESSAGE_TOO_BIG
                                     ? "A message is too long."
                                     : "The other side does not keep to the protocol.");
}

void WebSocketCodec::Send(std::string_view message) {
    wslay_event_msg frame{WSLAY_BINARY_FRAME, reinterpret_cast<const uint8_t*>(message.data()), message.size()};
    // The library refuses messages once a closing frame is queued; such a message is dropped
    // without an exception.
    if (wslay_event_queue_msg(_state->context, &frame) == 0) _state->Flush();
}

void WebSocketCodec::Close() {
    if (wslay_event_queue_close(_state->context, WSLAY_CODE_NORMAL_CLOSURE, nullptr, 0) == 0) _state->Flush();
}

std::string WebSocketCodec::TakeOutput() { return std::exchange(_state->output, ""); }

bool WebSocketCodec::IsClosed() const { return wslay_event_get_close_received(_state->context); }

std::string WebSocketCodec::NewKey() {
    std::array<unsigned char, 16> key;
    if (RAND_bytes(key.data(), key.size()) != 1) throw std::runtime_error("There are no random numbers.");
    return ToBase64(key);
}

std::string WebSocketCodec::AnswerToKey(const std::string& key) {
    // The key is joined as the Base64 text that it is, not decoded; the 20 bytes of the hash
    // become 28 characters.
    std::string text = key + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11"; // fixed by the protocol
    std::array<unsigned char, SHA_DIGEST_LENGTH> hash;
    SHA1(reinterpret_cast<const unsigned char*>(text.data()), text.size(), hash.data());
    return ToBase64(hash);
}

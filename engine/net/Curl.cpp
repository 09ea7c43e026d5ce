#include "engine/net/Curl.h"

#include <csignal>
#include <cstdlib>

namespace Curl {

namespace {

void Initialize() {
    static const CURLcode result = curl_global_init(CURL_GLOBAL_DEFAULT);
    if (result != CURLE_OK) throw std::runtime_error("libcurl does not start");
}

} // namespace

CURL* NewHandle(const std::string& url) {
    Initialize();
    CURL* handle = curl_easy_init();
    if (!handle) throw std::bad_alloc();
    curl_easy_setopt(handle, CURLOPT_URL, url.c_str());
    curl_easy_setopt(handle, CURLOPT_DEFAULT_PROTOCOL, "http");
    curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
    // A connection of its own for each exchange: one that waits holds up no other.
    curl_easy_setopt(handle, CURLOPT_HTTP_VERSION, CURL_HTTP_VERSION_1_1);
    curl_easy_setopt(handle, CURLOPT_PROXY, ""); // the game's sockets know none, and its local servers need none
    curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(handle, CURLOPT_QUICK_EXIT, 1L); // ending doesn't wait for a name that is still looked up
    // A phone that has left its network notices within two minutes, also where nothing else sets a limit.
    curl_easy_setopt(handle, CURLOPT_TCP_KEEPALIVE, 1L);
    curl_easy_setopt(handle, CURLOPT_TCP_KEEPIDLE, 30L);
    curl_easy_setopt(handle, CURLOPT_TCP_KEEPINTVL, 10L);
    // The variable by which curl and OpenSSL are told of other trusted certificates.
    if (const char* certificates = std::getenv("SSL_CERT_FILE")) curl_easy_setopt(handle, CURLOPT_CAINFO, certificates);
    return handle;
}

std::string Message(CURLcode error) {
    switch (error) {
    case CURLE_COULDNT_RESOLVE_HOST: return "The server was not found. Check the internet connection and try again.";
    case CURLE_COULDNT_CONNECT: return "The server cannot be reached. Check the internet connection and try again.";
    case CURLE_OPERATION_TIMEDOUT: return "The server did not answer in time. Try again.";
    case CURLE_GOT_NOTHING:
    case CURLE_PARTIAL_FILE:
    case CURLE_SEND_ERROR:
    case CURLE_RECV_ERROR: return "The connection to the server was lost. Try again.";
    case CURLE_PEER_FAILED_VERIFICATION:
        return "The server's certificate is not valid for it. Check the date of the device, or use another network.";
    default: return std::string("The connection failed: ") + curl_easy_strerror(error) + ".";
    }
}

void AtExit(void (*call)()) {
    Initialize();
    std::atexit(call);
}

void IgnoreBrokenPipes() {
    sigset_t signals;
    sigemptyset(&signals);
    sigaddset(&signals, SIGPIPE);
    pthread_sigmask(SIG_BLOCK, &signals, nullptr);
}

} // namespace Curl

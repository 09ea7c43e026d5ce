/*
 * Gives network tests a TLS server on this machine without any outside help. TlsFront makes a
 * certificate, listens on a free port and passes what it decrypts to a plain local server, and the
 * answers back encrypted. One thread accepts connections, and each connection has a thread of its
 * own; all of them watch isEnding, which the destructor sets before it waits for them. A client
 * accepts the certificate only while a Trust object points OpenSSL to its file.
 */
#include "tests/engine/NetSupport.h"
#include "engine/net/Curl.h"

#include <arpa/inet.h>
#include <cstdlib>
#include <filesystem>
#include <openssl/pem.h>
#include <openssl/ssl.h>
#include <openssl/x509v3.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

namespace {

sockaddr_in LocalAddress(int port) {
    sockaddr_in address{.sin_family = AF_INET, .sin_port = htons(static_cast<uint16_t>(port))};
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    return address;
}

// Port 0 lets the system choose a free one, and getsockname then tells which it was.
int Bind(int socket) {
    sockaddr_in address = LocalAddress(0);
    socklen_t size = sizeof address;
    bind(socket, reinterpret_cast<sockaddr*>(&address), size);
    getsockname(socket, reinterpret_cast<sockaddr*>(&address), &size);
    return ntohs(address.sin_port);
}

} // namespace

int FindClosedPort() { return Bind(socket(AF_INET, SOCK_STREAM, 0)); } // which stays open, so that nobody else gets it

struct TlsFront::State {
    explicit State(int serverPort) : serverPort(serverPort) {
        MakeCertificate();
        listener = socket(AF_INET, SOCK_STREAM, 0);
        port = Bind(listener);
        // Listening begins before the constructor returns, so a client that connects at once waits
        // in the queue and isn't refused.
        listen(listener, 8);
        thread = std::thread([this] { Run(); });
    }

    ~State() {
        // The order matters: Run joins the connections before it returns, so after this join
        // nobody uses the listener or the context any more.
        isEnding = true;
        thread.join();
        close(listener);
        SSL_CTX_free(context);
        std::filesystem::remove(certificateFile);
    }

    void MakeCertificate() {
        EVP_PKEY* key = EVP_EC_gen("P-256");
        X509* certificate = X509_new();
        // Versions are counted from 0, so 2 means version 3, the first that may have extensions.
        X509_set_version(certificate, 2);
        X509_gmtime_adj(X509_getm_notBefore(certificate), -3600);
        X509_gmtime_adj(X509_getm_notAfter(certificate), 3600);
        X509_set_pubkey(certificate, key);
        X509_NAME* name = X509_get_subject_name(certificate);
        X509_NAME_add_entry_by_txt(name, "CN", MBSTRING_ASC, reinterpret_cast<const unsigned char*>("test"), -1, -1, 0);
        // Issuer and subject are the same and the certificate is signed with its own key, so it
        // can serve as its own root when a client is told to trust it.
        X509_set_issuer_name(certificate, name);
        // Clients compare the host with this name; the common name "test" doesn't count beside it.
        X509_EXTENSION* host = X509V3_EXT_conf_nid(nullptr, nullptr, NID_subject_alt_name, "DNS:localhost");
        X509_add_ext(certificate, host, -1);
        X509_sign(certificate, key, EVP_sha256());

        context = SSL_CTX_new(TLS_server_method());
        SSL_CTX_use_certificate(context, certificate);
        SSL_CTX_use_PrivateKey(context, key);
        // The process id keeps test programs that run side by side from overwriting each other's
        // file.
        certificateFile =
            std::filesystem::temp_directory_path() / ("kivendo-test-" + std::to_string(getpid()) + ".pem");
        std::FILE* file = std::fopen(certificateFile.c_str(), "w");
        PEM_write_X509(file, certificate);
        std::fclose(file);
        X509_EXTENSION_free(host);
        X509_free(certificate);
        EVP_PKEY_free(key);
    }

    void Run() {
        // SSL_write can't be given MSG_NOSIGNAL as send can, so a client that hung up could end
        // the whole process with SIGPIPE.
        Curl::IgnoreBrokenPipes();
        std::vector<std::thread> connections;
        while (!isEnding) {
            pollfd waiting{listener, POLLIN, 0};
            // Waits 10 milliseconds at most, so that isEnding is soon noticed when nobody
            // connects.
            if (poll(&waiting, 1, 10) <= 0) continue;
            // The capture is evaluated here and not in the new thread, so the connection is off
            // the queue before the next poll.
            connections.emplace_back([this, client = accept(listener, nullptr, nullptr)] { Serve(client); });
        }
        for (std::thread& connection : connections) connection.join();
    }

    void Serve(int client) {
        int server = socket(AF_INET, SOCK_STREAM, 0);
        sockaddr_in address = LocalAddress(serverPort);
        connect(server, reinterpret_cast<sockaddr*>(&address), sizeof address);
        SSL* tls = SSL_new(context);
        SSL_set_fd(tls, client);
        // A client that doesn't trust the certificate breaks off the handshake, and then nothing
        // is passed on.
        if (SSL_accept(tls) == 1) Relay(tls, client, server);
        SSL_free(tls);
        // SSL_set_fd leaves the socket in the caller's hands, so SSL_free doesn't close it.
        close(client);
        close(server);
    }

    void Relay(SSL* tls, int client, int server) {
        char bytes[16 << 10];
        while (!isEnding) {
            pollfd ends[]{{client, POLLIN, 0}, {server, POLLIN, 0}};
            // Bytes that OpenSSL has already decrypted no longer show on the socket, and poll
            // would wait although there is something to read. When it is skipped, revents stays 0
            // and only the client's side is served in this round.
            if (SSL_pending(tls) == 0) poll(ends, 2, 10);
            if (SSL_pending(tls) > 0 || ends[0].revents) {
                int count = SSL_read(tls, bytes, sizeof bytes);
                if (count <= 0 || send(server, bytes, static_cast<size_t>(count), MSG_NOSIGNAL) != count) return;
            }
            if (ends[1].revents) {
                ssize_t count = recv(server, bytes, sizeof bytes, 0);
                if (count <= 0 || SSL_write(tls, bytes, static_cast<int>(count)) <= 0) return;
            }
        }
    }

    int serverPort, port = 0, listener = -1;
    SSL_CTX* context = nullptr;
    std::string certificateFile;
    std::atomic<bool> isEnding = false;
    std::thread thread;
};

TlsFront::TlsFront(int serverPort) : _state(std::make_unique<State>(serverPort)) {}
// Defined here because State has to be complete where the unique_ptr deletes it.
TlsFront::~TlsFront() = default;
int TlsFront::Port() const { return _state->port; }

TlsFront::Trust::Trust(const TlsFront& front) { setenv("SSL_CERT_FILE", front._state->certificateFile.c_str(), 1); }
TlsFront::Trust::~Trust() { unsetenv("SSL_CERT_FILE"); }

/*
 * Serves HTTP/1.1 over plain sockets, with the faults a test asks for. One thread accepts
 * connections and gives each a thread of its own, which reads a request, looks up its answer and
 * sends it until either side ends the connection. The test's thread and these threads share the
 * answers and requests under mutex_. The list of connections needs no lock: only the accepting
 * thread adds to it, and the destructor reads it after that thread has ended.
 */
#include "tests/support/HttpServer.h"

#include "runtime/base/Text.h"

#include <arpa/inet.h>
#include <chrono>
#include <netinet/tcp.h>
#include <sys/socket.h>
#include <unistd.h>

namespace {

// False when the connection has ended.
bool sendAll(int socket, std::string_view text) {
    while (!text.empty()) {
        // May take only a part of the text, hence the loop. Without MSG_NOSIGNAL, a client that
        // has gone would end the whole process by SIGPIPE.
        const ssize_t sent = ::send(socket, text.data(), text.size(), MSG_NOSIGNAL);
        if (sent <= 0)
            return false;
        text.remove_prefix(static_cast<size_t>(sent));
    }
    return true;
}

// The next request of a connection, without a body. False when the connection has ended.
bool readRequest(int socket, HttpServer::Request& request) {
    std::string head;
    while (!head.ends_with("\r\n\r\n")) {
        // Byte by byte, so that nothing behind the empty line is taken away from the next request.
        char byte = 0;
        if (::recv(socket, &byte, 1, 0) <= 0)
            return false;
        head += byte;
    }
    const std::vector<std::string> lines = split(head, "\r\n");
    const std::string target = split(lines[0], " ").at(1);
    // For "/lang.xml?t=1" the mark is 9, which gives "/lang.xml" and "t=1". Without a "?" it is
    // the size, and the query begins there too and is empty; substr would throw beyond it.
    const size_t mark = std::min(target.find('?'), target.size());
    request = {
        .path = target.substr(0, mark), .query = target.substr(std::min(mark + 1, target.size())), .headers = {}};
    for (size_t i = 1; i < lines.size(); ++i)
        if (const size_t colon = lines[i].find(':'); colon != std::string::npos)
            request.headers[lowerCase(lines[i].substr(0, colon))] = trim(lines[i].substr(colon + 1));
    return true;
}

// Turns a whole answer into the part that a "bytes=0-999" asks for.
void cut(HttpServer::Answer& answer, const std::string& range) {
    const size_t size = answer.body.size();
    const size_t first = std::stoul(range.substr(range.find('=') + 1));
    const std::string end = range.substr(range.find('-') + 1);
    // The end is inclusive and may be missing or too large: of 100 bytes, "bytes=90-" and
    // "bytes=90-999" both give 90 to 99. For an empty body size - 1 wraps round, but then 416 is
    // answered before last is used.
    const size_t last = end.empty() ? size - 1 : std::min(std::stoul(end), size - 1);
    if (first >= size) {
        answer = {.status = 416};
        return;
    }
    answer.status = 206;
    answer.headers.push_back("Content-Range: bytes " + std::to_string(first) + "-" + std::to_string(last) + "/" +
                             std::to_string(size));
    answer.body = answer.body.substr(first, last + 1 - first);
}

// False when the connection ends with this answer.
bool sendAnswer(int socket, const HttpServer::Answer& answer) {
    std::string text = "HTTP/1.1 " + std::to_string(answer.status) + " -\r\n";
    for (const std::string& header : answer.headers)
        text += header + "\r\n";
    if (answer.announced != HttpServer::NONE) {
        const auto right = static_cast<long>(answer.body.size());
        // Any other number is sent as it is, so a test can announce more or less than the body
        // has.
        const long length = answer.announced == HttpServer::RIGHT ? right : answer.announced;
        text += "Content-Length: " + std::to_string(length) + "\r\n";
    }
    text += "\r\n" + answer.body;

    const bool stops = answer.stopAfter < text.size();
    text.resize(std::min(answer.stopAfter, text.size()));
    // Has to be at least 1, or the loop would not move on. It is 0 for an empty text, but then the
    // loop is not entered.
    const size_t piece = std::min(answer.piece, text.size());
    for (size_t at = 0; at < text.size(); at += piece) {
        if (!sendAll(socket, std::string_view(text).substr(at, piece)))
            return false;
        if (answer.pause > 0)
            std::this_thread::sleep_for(std::chrono::duration<double, std::milli>(answer.pause));
    }
    // After a wrong or missing length, or a text cut short, only closing tells the client that the
    // answer is over. One that hangs stays open, and serve waits for a next request.
    return answer.hangs || (answer.announced == HttpServer::RIGHT && !stops);
}

} // namespace

HttpServer::HttpServer() : socket_(::socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0)) {
    // The port is left at 0, so the system picks a free one, which getsockname then writes in
    // here.
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    auto* const general = reinterpret_cast<sockaddr*>(&address);
    socklen_t size = sizeof address;
    if (::bind(socket_, general, size) != 0 || ::listen(socket_, SOMAXCONN) != 0 ||
        ::getsockname(socket_, general, &size) != 0)
        throw std::runtime_error("no free port");
    port_ = ntohs(address.sin_port);
    // Comes last, since the thread uses the other members at once.
    accepting_ = std::thread(&HttpServer::accept, this);
}

HttpServer::~HttpServer() {
    ::shutdown(socket_, SHUT_RDWR); // ends every call that a thread waits in
    // From here on no connection is added, so the list can be walked.
    accepting_.join();
    for (Connection& connection : connections_) {
        ::shutdown(connection.socket, SHUT_RDWR);
        // Closed only after its thread has ended, as until then the thread still uses the number.
        connection.thread.join();
        ::close(connection.socket);
    }
    ::close(socket_);
}

std::string HttpServer::url(const std::string& path) const {
    return "http://127.0.0.1:" + std::to_string(port_) + path;
}

void HttpServer::answer(const std::string& path, Answer answer) {
    const std::lock_guard lock(mutex_);
    answers_[path] = std::move(answer);
}

HttpServer::Answer HttpServer::answerTo(const Request& request) {
    const std::lock_guard lock(mutex_);
    // Noted before the look-up, so requests that get a 404 are listed too.
    requests_.push_back(request);
    const auto found = answers_.find(request.path);
    if (found == answers_.end())
        return {.body = "there is no such page", .status = 404};
    // A copy, because cut changes it and the stored answer must stay whole for the next request.
    Answer answer = found->second;
    const auto range = request.headers.find("range");
    if (answer.ranges && range != request.headers.end())
        cut(answer, range->second);
    return answer;
}

std::vector<HttpServer::Request> HttpServer::requests() const {
    const std::lock_guard lock(mutex_);
    return requests_;
}

void HttpServer::accept() {
    while (true) {
        const int socket = ::accept4(socket_, nullptr, nullptr, SOCK_CLOEXEC);
        // The usual end, once the destructor has shut the socket down.
        if (socket < 0)
            return;
        // Small pieces leave at once; otherwise the system might join them, and the client would
        // not see the pieces and pauses of the answer.
        const int now = 1;
        ::setsockopt(socket, IPPROTO_TCP, TCP_NODELAY, &now, sizeof now);
        connections_.push_back({socket, std::thread(&HttpServer::serve, this, socket)});
    }
}

// Handles the requests of one connection in turn. It shuts the socket down but leaves closing it
// to the destructor.
void HttpServer::serve(int socket) {
    Request request;
    while (readRequest(socket, request))
        if (!sendAnswer(socket, answerTo(request)))
            break;
    ::shutdown(socket, SHUT_RDWR);
}

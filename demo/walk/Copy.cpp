#include "demo/walk/Copy.h"

#include "runtime/base/Bytes.h"
#include "runtime/base/Numbers.h"

#include <cstdio>
#include <fcntl.h>
#include <filesystem>
#include <map>
#include <netinet/in.h>
#include <sys/mman.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {

constexpr unsigned PATIENCE = 300; // seconds; whatever hangs so long is ended

// What lies unread at one end, as seen from there.
Bytes waitingAt(int socket) {
    Bytes waiting(1 << 17);
    const ssize_t count = ::recv(socket, waiting.data(), waiting.size(), MSG_PEEK | MSG_DONTWAIT);
    waiting.resize(count > 0 ? size_t(count) : 0);
    return waiting;
}

void writeAll(int to, const void* bytes, size_t size) {
    for (size_t written = 0; written < size;) {
        const ssize_t count = ::write(to, static_cast<const char*>(bytes) + written, size - written);
        if (count <= 0)
            return;
        written += size_t(count);
    }
}

// A copy shares the connections between client and server with the process that it comes from. Here it gets its own,
// with all that is under way in them.
void takeOwnConnections() {
    std::map<std::pair<int, int>, int> ends; // by their own port and that of the other end
    for (const auto& entry : std::filesystem::directory_iterator("/proc/self/fd")) {
        const int socket = toInt(entry.path().filename().string());
        sockaddr_in here{}, there{};
        socklen_t size = sizeof here;
        if (::getsockname(socket, reinterpret_cast<sockaddr*>(&here), &size) == 0 && here.sin_family == AF_INET &&
            ::getpeername(socket, reinterpret_cast<sockaddr*>(&there), &size) == 0)
            ends[{here.sin_port, there.sin_port}] = socket;
    }
    for (const auto& [ports, one] : ends) {
        const auto other = ends.find({ports.second, ports.first});
        int own[2];
        if (ports.first > ports.second || other == ends.end() ||
            ::socketpair(AF_UNIX, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0, own) != 0)
            continue;
        const Bytes forOne = waitingAt(one), forOther = waitingAt(other->second);
        writeAll(own[1], forOne.data(), forOne.size());
        writeAll(own[0], forOther.data(), forOther.size());
        ::dup2(own[0], one);
        ::dup2(own[1], other->second);
        ::close(own[0]);
        ::close(own[1]);
    }
}

} // namespace

nlohmann::json inCopy(const std::function<nlohmann::json()>& play) {
    int pipe[2];
    if (::pipe2(pipe, O_CLOEXEC) != 0) // a program that the copy starts must not keep it open
        throw std::runtime_error("there is no pipe for a copy");
    std::fflush(nullptr); // else both would write it
    const pid_t copy = ::fork();
    if (copy == 0) {
        ::close(pipe[0]);
        ::alarm(PATIENCE);
        takeOwnConnections();
        nlohmann::json answer;
        try {
            answer = {{"answer", play()}};
        } catch (const std::exception& error) {
            answer = {{"error", error.what()}};
        }
        const std::string text = answer.dump(-1, ' ', false, nlohmann::json::error_handler_t::replace);
        writeAll(pipe[1], text.data(), text.size());
        ::_exit(0); // nothing is saved
    }
    ::close(pipe[1]);
    std::string text;
    char part[1 << 16];
    for (ssize_t count; (count = ::read(pipe[0], part, sizeof part)) > 0;)
        text.append(part, size_t(count));
    ::close(pipe[0]);
    int status = 0;
    ::waitpid(copy, &status, 0);
    if (!WIFEXITED(status))
        throw std::runtime_error("the client is ended by signal " + std::to_string(WTERMSIG(status)));
    nlohmann::json answer = nlohmann::json::parse(text);
    if (answer.contains("error"))
        throw std::runtime_error(answer["error"].get<std::string>());
    return answer["answer"];
}

Tried::Tried()
    : bits_(static_cast<std::atomic<uint8_t>*>(
          ::mmap(nullptr, SIZE, PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0))) {}

bool Tried::isNew(const std::string& what) {
    const size_t place = std::hash<std::string>()(what) % (SIZE * 8);
    const uint8_t bit = uint8_t(1 << place % 8);
    return (bits_[place / 8].fetch_or(bit) & bit) == 0;
}

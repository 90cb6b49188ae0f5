#include "runtime/net/Network.h"

#include "runtime/app/Loop.h"
#include "runtime/net/Transfer.h"

#include <algorithm>
#include <cmath>
#include <curl/curl.h>
#include <fcntl.h>
#include <sys/socket.h>
#include <vector>

namespace {

// A program that the client starts, such as the browser, must not keep its connections open.
curl_socket_t openSocket(void*, curlsocktype, curl_sockaddr* address) {
    const int made = ::socket(address->family, address->socktype, address->protocol);
    if (made >= 0)
        ::fcntl(made, F_SETFD, FD_CLOEXEC);
    return made;
}

} // namespace

// What all transfers share. Never destroyed, since they may live as long as the process.
struct NetworkWait {
    CURLM* const multi = (curl_global_init(CURL_GLOBAL_DEFAULT), curl_multi_init());
    std::vector<Transfer*> transfers;
    struct Watched {
        int descriptor;
        Callback<void()> ready;
        bool untilWritable;
    };
    std::vector<Watched> watched;
    std::vector<Callback<void()>> ready; // of the last poll

    static NetworkWait& instance() {
        static auto& made = *new NetworkWait;
        return made;
    }

    void poll(double mostMilliseconds) {
        std::vector<curl_waitfd> further;
        const auto add = [&](int descriptor, bool untilWritable) {
            const int events = CURL_WAIT_POLLIN | (untilWritable ? CURL_WAIT_POLLOUT : 0);
            further.push_back({descriptor, static_cast<short>(events), 0});
        };
        for (const Watched& one : watched)
            add(one.descriptor, one.untilWritable);
        for (const Transfer* transfer : transfers)
            if (transfer->socket_ >= 0)
                add(transfer->socket_, transfer->untilWritable_);
        // Rounded up: a wait that ends just before a timer is due would only be followed by another one.
        const int milliseconds = static_cast<int>(std::ceil(std::clamp(mostMilliseconds, 0.0, 60'000.0)));
        curl_multi_poll(multi, further.data(), static_cast<unsigned>(further.size()), milliseconds, nullptr);
        ready.clear();
        for (size_t i = 0; i < watched.size(); ++i)
            if (further[i].revents != 0)
                ready.push_back(watched[i].ready);
    }

    void perform() {
        int count = 0;
        curl_multi_perform(multi, &count);
        while (const CURLMsg* message = curl_multi_info_read(multi, &count)) {
            Transfer* transfer = nullptr;
            curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &transfer);
            transfer->result_ = message->data.result;
        }
    }

    void serve() {
        const std::vector<Weak<Transfer>> present(transfers.begin(), transfers.end());
        for (const Weak<Transfer>& transfer : present)
            if (transfer)
                Loop::guard(Callback<void()>(transfer->served_)); // a copy: the transfer may be destroyed by it
        for (const Callback<void()>& callback : std::exchange(ready, {}))
            Loop::guard(callback);
    }
};

void Network::wait(double mostMilliseconds) {
    NetworkWait& network = NetworkWait::instance();
    network.poll(mostMilliseconds);
    network.perform();
    network.serve();
}

bool Network::busy() {
    const auto& transfers = NetworkWait::instance().transfers;
    return std::any_of(transfers.begin(), transfers.end(), [](const Transfer* transfer) { return !transfer->ended(); });
}

void Network::watch(int descriptor, const Callback<void()>& ready, bool untilWritable) {
    unwatch(descriptor);
    NetworkWait::instance().watched.push_back({descriptor, ready, untilWritable});
}

void Network::unwatch(int descriptor) {
    std::erase_if(NetworkWait::instance().watched, [&](const auto& one) { return one.descriptor == descriptor; });
}

Transfer::Transfer(Callback<void()> served) : handle_(curl_easy_init()), served_(std::move(served)) {
    curl_easy_setopt(handle_, CURLOPT_PRIVATE, this);
    curl_easy_setopt(handle_, CURLOPT_PROXY, ""); // the game link has none, so nothing else needs one
    curl_easy_setopt(handle_, CURLOPT_OPENSOCKETFUNCTION, openSocket);
    // With a later one, requests share a connection: when it is dead, each new attempt would go the same way.
    curl_easy_setopt(handle_, CURLOPT_HTTP_VERSION, CURL_HTTP_VERSION_1_1);
    // Without this, giving up during a name look-up would block until the look-up has ended.
    curl_easy_setopt(handle_, CURLOPT_QUICK_EXIT, 1L);
}

Transfer::~Transfer() {
    NetworkWait& network = NetworkWait::instance();
    if (std::erase(network.transfers, this) > 0)
        curl_multi_remove_handle(network.multi, handle_);
    curl_easy_cleanup(handle_);
}

void Transfer::start() {
    NetworkWait& network = NetworkWait::instance();
    network.transfers.push_back(this);
    curl_multi_add_handle(network.multi, handle_);
}

void Transfer::setConnectTime(double milliseconds) {
    curl_easy_setopt(handle_, CURLOPT_CONNECTTIMEOUT_MS, static_cast<long>(std::clamp(milliseconds, 1.0, 1e9)));
}

std::string Transfer::failure() const {
    return curl_easy_strerror(static_cast<CURLcode>(result_.value_or(CURLE_OK)));
}

void Transfer::watch(int socket, bool untilWritable) {
    socket_ = socket;
    untilWritable_ = untilWritable;
}

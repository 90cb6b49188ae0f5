/*
 * Opens a TCP connection through curl, which stops after connecting, and then moves raw bytes over
 * it. A Connection stands for one attempt: the loop calls serve() after each wait, first to look
 * for the result, later to send what waits and read what has come. Failure, giving up and closing
 * by the other side all pass through leaveLink(), which closes the link before the callback runs.
 */
#include "runtime/net/TcpLink.h"

#include "runtime/net/Transfer.h"
#include "runtime/time/Timer.h"

#include <cerrno>
#include <curl/curl.h>
#include <optional>

// One attempt and what becomes of it. The link lets go of it before the last report, or when it is closed.
class TcpLink::Connection : public Object {
public:
    Connection(TcpLink& link, const std::string& host, int port, double timeoutMilliseconds)
        : link_(&link), transfer_(std::in_place, Callback<void()>(this, &Connection::serve)),
          patience_(timeoutMilliseconds, 1, {this, &Connection::giveUp}) {
        const std::string address = "http://" + host + ":" + std::to_string(port);
        curl_easy_setopt(transfer_->handle(), CURLOPT_URL, address.c_str());
        // Ends the transfer once the connection stands, so no HTTP request is sent.
        curl_easy_setopt(transfer_->handle(), CURLOPT_CONNECT_ONLY, 1L);
        transfer_->setConnectTime(timeoutMilliseconds);
        transfer_->start();
        patience_.start();
    }

    bool isUp() const { return up_; }

    void letGo() {
        link_ = nullptr;
        transfer_.reset();
        patience_.stop();
    }

    void send(ByteView bytes) {
        if (patience_.running())
            return; // it has been given up, which the loop will report
        // Exactly MOST_WAITING bytes may wait. One more drops this whole call and starts the timer
        // at 0, so the failure comes from the loop and not from inside the caller's send.
        if (waiting_.size() + bytes.size() > MOST_WAITING) {
            patience_.setInterval(0);
            patience_.start();
            return;
        }
        waiting_.insert(waiting_.end(), bytes.begin(), bytes.end());
        sendWaiting();
    }

private:
    // The result stays set after connecting, so up_ has to be asked first.
    void serve() {
        if (up_)
            return exchange();
        if (!transfer_->ended())
            return;
        if (!transfer_->succeeded())
            return reportFailure();
        // The receiver of connected() may send at once, which needs up_ set and the timer stopped,
        // or may destroy the link, so that call stays last.
        up_ = true;
        patience_.stop();
        curl_easy_getinfo(transfer_->handle(), CURLINFO_ACTIVESOCKET, &socket_);
        transfer_->watch(socket_, false);
        link_->connected();
    }

    void exchange() {
        const bool broken = !sendWaiting();
        size_t count = 0;
        // At most 65,536 bytes come at once; the rest is for the next round. Success with no bytes
        // means that the other side has closed.
        const CURLcode result = curl_easy_recv(transfer_->handle(), arrived_.data(), arrived_.size(), &count);
        if (result == CURLE_OK && count > 0)
            link_->received(ByteView(arrived_).first(count));
        else if (result != CURLE_AGAIN || broken)
            leaveLink().closed();
    }

    // False when the connection is broken. What has arrived before can still be read then.
    bool sendWaiting() {
        CURLcode result = CURLE_OK;
        while (!waiting_.empty() && result == CURLE_OK) {
            size_t taken = 0;
            result = curl_easy_send(transfer_->handle(), waiting_.data(), waiting_.size(), &taken);
            waiting_.erase(waiting_.begin(), waiting_.begin() + static_cast<ptrdiff_t>(taken));
        }
        // A socket can nearly always be written, so asking for that with nothing waiting would end
        // each wait at once.
        transfer_->watch(socket_, !waiting_.empty());
        return result == CURLE_OK || result == CURLE_AGAIN;
    }

    void reportFailure() {
        // Taken before leaveLink() destroys the transfer.
        const std::string reason = transfer_->failure();
        long error = 0;
        curl_easy_getinfo(transfer_->handle(), CURLINFO_OS_ERRNO, &error);
        if (error == EACCES || error == EPERM)
            leaveLink().refused(reason);
        else
            leaveLink().failed(reason);
    }

    void giveUp() { leaveLink().failed("the other side does not answer"); }

    // Before the last report, so that its receiver finds a link that can connect again.
    TcpLink& leaveLink() {
        TcpLink& link = *link_;
        link.close();
        return link;
    }

    TcpLink* link_; // nothing once the link has let go
    std::optional<Transfer> transfer_;
    Timer patience_;
    bool up_ = false;
    curl_socket_t socket_ = CURL_SOCKET_BAD;
    Bytes waiting_; // to be sent
    Bytes arrived_ = Bytes(64 << 10);
};

void TcpLink::connect(const std::string& host, int port, double timeoutMilliseconds) {
    close();
    connection_ = make<Connection>(*this, host, port, timeoutMilliseconds);
}

bool TcpLink::isConnected() const {
    return connection_ && connection_->isUp();
}

void TcpLink::send(ByteView bytes) {
    if (isConnected())
        connection_->send(bytes);
}

// The local reference keeps the connection alive until letGo() is through.
void TcpLink::close() {
    if (const Ref<Connection> connection = std::move(connection_))
        connection->letGo();
}

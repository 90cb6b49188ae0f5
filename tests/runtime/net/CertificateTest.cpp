/*
 * Plays the TLS server by hand over a plain TCP socket and checks how clients treat a certificate
 * signed by itself, and what they offer in their greeting. OpenSSL never touches the socket here:
 * it works on two memory buffers, and the test carries the bytes between those and the accepted
 * peer. In each test the client starts first, then its connection is accepted, and then the test
 * reads from it or runs the handshake.
 */
#include "runtime/app/Loop.h"
#include "runtime/net/ByteStream.h"
#include "runtime/sound/Video.h"
#include "runtime/time/Clock.h"
#include "tests/support/TcpServer.h"
#include "tests/support/WaitFor.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <openssl/ssl.h>

namespace {

// A server's side of a secured connection, with a certificate for 127.0.0.1 that nobody vouches for.
class UnknownServer {
public:
    UnknownServer() {
        EVP_PKEY* key = EVP_EC_gen("P-256");
        X509* certificate = X509_new();
        // Valid from an hour ago until an hour from now, so the dates give a client no ground for
        // refusal and only the missing trust is left.
        X509_gmtime_adj(X509_getm_notBefore(certificate), -3600);
        X509_gmtime_adj(X509_getm_notAfter(certificate), 3600);
        X509_NAME* name = X509_get_subject_name(certificate);
        X509_NAME_add_entry_by_txt(name, "CN", MBSTRING_ASC, reinterpret_cast<const uint8_t*>("127.0.0.1"), -1, -1, 0);
        // Subject and issuer are the same name, and the key signs its own certificate, so no chain
        // leads to any known authority.
        X509_set_issuer_name(certificate, name);
        X509_set_pubkey(certificate, key);
        X509_sign(certificate, key, EVP_sha256());
        SSL_use_certificate(connection_, certificate);
        SSL_use_PrivateKey(connection_, key);
        X509_free(certificate);
        EVP_PKEY_free(key);
        // This hands both buffers over to the connection, so SSL_free releases them and the
        // destructor must not.
        SSL_set_bio(connection_, arrived_, toSend_);
        SSL_set_accept_state(connection_);
    }
    ~UnknownServer() {
        SSL_free(connection_);
        SSL_CTX_free(context_);
    }

    // Whether the client agrees to talk to this server.
    bool isTrustedBy(TcpServer::Peer& client) {
        // Each round lets the handshake go as far as its input allows, sends what it wrote, and
        // feeds it one more byte from the client. Asking for a single byte avoids waiting for more
        // than the client has to say at this point.
        while (SSL_do_handshake(connection_) != 1) {
            char* bytes = nullptr;
            const long count = BIO_get_mem_data(toSend_, &bytes);
            client.send({reinterpret_cast<const uint8_t*>(bytes), static_cast<size_t>(count)});
            // Without this the next round would send the same bytes again.
            BIO_reset(toSend_);
            const Bytes next = client.receive(1);
            BIO_write(arrived_, next.data(), 1);
            // Asks why the handshake call above stopped: wanting more input goes on with the loop,
            // while a protocol error, such as an alert by which the client refuses the
            // certificate, ends it.
            if (SSL_get_error(connection_, -1) == SSL_ERROR_SSL)
                return false;
        }
        return true;
    }

    // The same for a client that looks at the certificate only after the handshake: whether it asks for anything.
    bool isAskedBy(TcpServer::Peer& client) {
        if (!isTrustedBy(client))
            return false;
        // The loop in isTrustedBy ends as soon as the handshake succeeds, before it sends what
        // that last step wrote, so this is passed on here.
        char* bytes = nullptr;
        const long count = BIO_get_mem_data(toSend_, &bytes);
        client.send({reinterpret_cast<const uint8_t*>(bytes), static_cast<size_t>(count)});
        client.endSending();
        const Bytes rest = client.receiveToEnd();
        BIO_write(arrived_, rest.data(), int(rest.size()));
        char request[16];
        // Only decrypted application data gives a positive count; an alert or a plain end does
        // not.
        return SSL_read(connection_, request, sizeof request) > 0;
    }

private:
    // The order of these members matters, as the connection is made from the context.
    SSL_CTX* context_ = SSL_CTX_new(TLS_server_method());
    SSL* connection_ = SSL_new(context_);
    BIO* arrived_ = BIO_new(BIO_s_mem());
    BIO* toSend_ = BIO_new(BIO_s_mem());
};

} // namespace

TEST(Certificate, ThatNobodyVouchesForEndsTheLoad) {
    TcpServer server;
    ByteStream stream;
    std::string reason;
    stream.failed = [&](const std::string& text) { reason = text; };
    stream.load("https://127.0.0.1:" + std::to_string(server.port()) + "/");
    TcpServer::Peer client = server.accept();
    EXPECT_FALSE(UnknownServer().isTrustedBy(client));
    EXPECT_TRUE(waitFor([&] { return !stream.loading(); }));
    EXPECT_THAT(reason, testing::HasSubstr("certificate"));
}

// A request that is given up takes its connection along, so the next attempt has a new one.
TEST(Certificate, IsAskedForByEachRequestOnAConnectionOfItsOwn) {
    TcpServer server;
    ByteStream stream;
    stream.load("https://127.0.0.1:" + std::to_string(server.port()) + "/");
    TcpServer::Peer client = server.accept();
    // A TLS record begins with five bytes, the last two of which are its length, high byte first:
    // 2 and 0 mean 2 * 256 + 0 = 512 bytes to follow.
    const Bytes head = client.receive(5);
    const std::string greeting = textOf(client.receive(size_t(head[3] << 8 | head[4])));
    // In the greeting each protocol name follows its length, 8 for "http/1.1" and 2 for "h2".
    // HTTP/2 must not be offered, since it would let several requests share a connection.
    EXPECT_THAT(greeting, testing::HasSubstr("\x08http/1.1"));
    EXPECT_THAT(greeting, testing::Not(testing::HasSubstr("\x02h2")));
}

TEST(Certificate, ThatNobodyVouchesForShowsNoVideo) {
    TcpServer server;
    Clock::hold();
    const Ref<Video> video = make<Video>(64, 64);
    video->play("https://127.0.0.1:" + std::to_string(server.port()) + "/film.flv");
    Loop::advance(Loop::FRAME); // the player is there, and asks
    TcpServer::Peer client = server.accept();
    EXPECT_FALSE(UnknownServer().isAskedBy(client));
    Clock::release();
}

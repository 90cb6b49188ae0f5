#pragma once
#include <list>
#include <map>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

// A web server on the loopback, in threads of its own. It answers each path as it was told, badly if so wanted, and
// everything else with status 404.
//
//   HttpServer server;
//   server.answer("/lang.xml", {.body = "<lang/>"});
//   server.answer("/map.jpg", {.body = picture, .stopAfter = 1000});
//   stream.load(server.url("/lang.xml?t=1"));
class HttpServer {
public:
    static constexpr size_t ALL = SIZE_MAX;
    static constexpr long RIGHT = -1; // the length of the body
    static constexpr long NONE = -2;  // the answer ends with the connection

    struct Answer {
        std::string body{};
        int status = 200;
        std::vector<std::string> headers{}; // further ones, as "Location: /other"
        long announced = RIGHT;             // the Content-Length
        size_t piece = ALL;                 // so many bytes are sent at a time, headers included,
        double pause = 0;                   // each followed by so many milliseconds
        size_t stopAfter = ALL;             // after so many bytes, headers included, the server closes the connection,
        bool hangs = false;                 // or else falls silent
        bool ranges = true;                 // answers a Range header with that part
    };
    struct Request {
        std::string path;                           // without the query
        std::string query;                          // behind the "?"
        std::map<std::string, std::string> headers; // their names in lower case
    };

    HttpServer();
    ~HttpServer();
    HttpServer(const HttpServer&) = delete;
    HttpServer& operator=(const HttpServer&) = delete;

    std::string url(const std::string& path) const;
    void answer(const std::string& path, Answer answer);
    std::vector<Request> requests() const; // in the order in which they came

private:
    void accept();
    void serve(int socket);
    Answer answerTo(const Request& request);

    int socket_;
    int port_;
    mutable std::mutex mutex_; // for the answers and requests
    std::map<std::string, Answer> answers_;
    std::vector<Request> requests_;
    struct Connection {
        int socket;
        std::thread thread;
    };
    std::list<Connection> connections_;
    std::thread accepting_;
};

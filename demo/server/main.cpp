/*
 * Runs the demo server from the command line until a signal or the end of its client stops the
 * loop. The words are read into Options first, so a mistake ends the program with the help and
 * status 2 before a server exists. After that the server is set up and its address printed, and
 * the signal handlers, the terminal and the client are in place before Loop::run begins. Terminal
 * and Client do their work in callbacks from there on. The program ends with the client's status,
 * or with 0 when it started none.
 */
#include "demo/server/DemoServer.h"
#include "runtime/app/Loop.h"
#include "runtime/base/Numbers.h"
#include "runtime/files/Files.h"
#include "runtime/net/Network.h"

#include <csignal>
#include <cstdio>
#include <cstring>
#include <filesystem>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {

constexpr const char* HELP = R"(server [OPTION...] [CLIENT...]
  Stands in for the game's server. Given a CLIENT, it starts that, tells it with --package where to
  find its files, and ends with it.
  --port NUMBER       for the files; else any free one
  --resources FOLDER  the resource pack (out/resources)
  --accounts FILE     who may log in (out/server/accounts.json)
  --package FOLDER    where to put the files that a client is delivered with (out/server/package)
  --level NUMBER      of new players (45); at 1 they begin at the beginning, with its guides
  Misbehaviour at one STEP, which is a file ("regionlist.xml"), a page ("register"), a request of the
  game by its number ("1004") or the "link" to the game:
  --slow STEP, --refuse STEP, --close STEP, --silent STEP, --garble STEP
  What happens to whoever has come last is typed while he plays: "rise", "buff 5". An empty line lists it all.
)";

// read() looks here for names that it does not know itself, so a further misbehaviour needs an
// entry here and a word in HELP.
const std::map<std::string, DemoManner> MANNERS = {{"--slow", DemoManner::SLOW},
                                                   {"--refuse", DemoManner::REFUSES},
                                                   {"--close", DemoManner::CLOSES},
                                                   {"--silent", DemoManner::SILENT},
                                                   {"--garble", DemoManner::GARBLES}};

struct Options {
    DemoServer::Options server{.accounts = "out/server/accounts.json"};
    std::string package = "out/server/package";
    int level = 0; // as the server has it
    // From the step to its manner. A step that is named twice keeps the later manner, even when
    // the two options differ.
    std::map<std::string, DemoManner> manners;
    std::vector<std::string> client;
};

// Nothing when the words make no sense.
std::optional<Options> read(const std::vector<std::string>& words) {
    Options options;
    size_t i = 0;
    // Options come as a name and a value, so i moves by two and stops at the first word without
    // dashes. In "--port 80 game --fast" it stops at 2.
    for (; i < words.size() && words[i].starts_with("--"); i += 2) {
        // The last word is a name without a value, and words[i + 1] would lie past the end.
        if (i + 1 == words.size())
            return {};
        const std::string &name = words[i], &value = words[i + 1];
        if (name == "--port")
            options.server.port = toInt(value);
        else if (name == "--resources")
            options.server.resources = value;
        else if (name == "--accounts")
            options.server.accounts = value;
        else if (name == "--package")
            options.package = value;
        else if (name == "--level")
            options.level = toInt(value);
        else if (const auto manner = MANNERS.find(name); manner != MANNERS.end())
            options.manners[value] = manner->second;
        else
            return {};
    }
    // All words from here on belong to the client, even those that begin with dashes.
    options.client.assign(words.begin() + ptrdiff_t(i), words.end());
    return options;
}

// The client, as a program of its own. The server ends with it, and it with the server.
class Client {
public:
    // The words are a copy because they are added to, and because posix_spawnp wants characters
    // that are not const. There must be at least one word, the program itself; main makes no
    // Client without it.
    Client(std::vector<std::string> words, const std::string& package) {
        words.insert(words.begin() + 1, {"--package", package});
        std::vector<char*> arguments;
        for (std::string& word : words)
            arguments.push_back(word.data());
        // The pointers lead into the strings of words, so they are taken after the insertion, and
        // the list must end with a null pointer.
        arguments.push_back(nullptr);
        // posix_spawnp looks for the program in PATH and returns the error number instead of
        // setting errno.
        if (const int error = ::posix_spawnp(&process_, arguments[0], nullptr, nullptr, arguments.data(), environ))
            throw std::runtime_error(words[0] + ": " + std::strerror(error));
        watch_.start();
    }
    ~Client() {
        // Once look() has seen the end, process_ is 0, and a signal to 0 would go to the whole
        // process group, this server included.
        if (process_ > 0)
            ::kill(process_, SIGTERM);
    }

    int status = 0;

private:
    void look() {
        int ended = 0;
        // With WNOHANG waitpid returns 0 at once while the client still runs, so the loop is not
        // held up.
        if (::waitpid(process_, &ended, WNOHANG) != process_)
            return;
        // The system may give the number to another process now, which the destructor must not
        // hit.
        process_ = 0;
        // Whoever was ended by a signal has no exit status and counts as failed.
        status = WIFEXITED(ended) ? WEXITSTATUS(ended) : 1;
        Loop::quit();
    }

    pid_t process_ = 0;
    Timer watch_{100, 0, [this] { look(); }};
};

// Lets happen what somebody types.
class Terminal {
public:
    explicit Terminal(DemoServer& server) : server_(server) {
        std::signal(SIGTTIN, SIG_IGN); // in the background there is nobody to type
        Network::watch(STDIN_FILENO, [this] { read(); });
    }
    ~Terminal() { Network::unwatch(STDIN_FILENO); }

private:
    void read() {
        char part[1000];
        const ssize_t count = ::read(STDIN_FILENO, part, sizeof part);
        // Nothing means the end of the input. As SIGTTIN is ignored, reading in the background
        // fails as well instead of stopping the process. Either way the server goes on without a
        // terminal.
        if (count <= 0)
            return Network::unwatch(STDIN_FILENO);
        // One reading may bring half a line or several. After "ri" and then "se\nbuff 5\n" the
        // server hears "rise" and "buff 5"; what has no line end yet stays in typed_.
        typed_.append(part, size_t(count));
        for (size_t end = typed_.find('\n'); end != std::string::npos; end = typed_.find('\n')) {
            const std::string line = typed_.substr(0, end);
            typed_.erase(0, end + 1);
            // A command that fails is reported here, so that it does not reach the catch in main
            // and end the server.
            try {
                server_.happen(line);
            } catch (const std::exception& error) {
                std::fprintf(stderr, "%s\n", error.what());
            }
        }
    }

    DemoServer& server_;
    std::string typed_;
};

} // namespace

int main(int count, char** words) {
    const std::optional<Options> options = read({words + 1, words + count});
    if (!options) {
        std::fputs(HELP, stderr);
        return 2;
    }
    try {
        DemoServer server(options->server);
        // Zero or less leaves the level that the server has by itself.
        if (options->level > 0)
            server.firstLevel = options->level;
        for (const auto& [step, manner] : options->manners)
            server.behave(step, manner);
        server.deliver(options->package);
        std::printf("the server is at %s, the game at port %d\n", server.url().c_str(), server.gamePort());
        // Into a pipe or a file the output is buffered, and whoever waits there for the address
        // would not get it while the server runs.
        std::fflush(stdout);

        const auto quit = [](int) { Loop::quit(); };
        for (const int signal : {SIGINT, SIGTERM})
            std::signal(signal, quit);
        // Only the result of std::signal tells what was set before, so the handler is set first
        // and taken back if the signal was ignored.
        if (std::signal(SIGHUP, quit) == SIG_IGN) // somebody closes the terminal, and "nohup" wants to outlive that
            std::signal(SIGHUP, SIG_IGN);
        // Declared after the server, and so destroyed before it, because it holds a reference to
        // it.
        const Terminal terminal(server);
        std::optional<Client> client;
        if (!options->client.empty())
            client.emplace(options->client, options->package);
        Loop::run();
        return client ? client->status : 0;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}

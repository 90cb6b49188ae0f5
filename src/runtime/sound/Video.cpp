#include "runtime/sound/Video.h"

#include "runtime/app/Loop.h"
#include "runtime/files/Files.h"
#include "runtime/time/Clock.h"

#include <cairo.h>
#include <condition_variable>
#include <dlfcn.h>
#include <future>
#include <mpv/client.h>
#include <mpv/render.h>
#include <mutex>
#include <thread>

namespace {

// Addresses come from servers: only plain video files are opened, no play lists or lists of parts that would lead to
// further addresses, and nothing of the user's own player settings counts.
constexpr const char* OPTIONS[][2] = {
    {"config", "no"},
    {"load-scripts", "no"},
    {"ytdl", "no"},
    {"osc", "no"},
    {"osd-level", "0"},
    {"input-default-bindings", "no"},
    {"sid", "no"},
    {"sub-auto", "no"},
    {"audio-file-auto", "no"},
    {"cover-art-auto", "no"},
    {"demuxer", "lavf"},
    {"demuxer-lavf-o", "protocol_whitelist=[http,https,tcp,tls],format_whitelist=[flv,mp4,matroska,avi,mpegts]"},
    {"stream-lavf-o", "protocol_whitelist=[http,https,tcp,tls]"},
    {"network-timeout", "30"},
    {"tls-verify", "yes"}, // by the system's certificates; where the player knows none, "tls-ca-file" names them
    {"hwdec", "no"},
    {"vo", "libmpv"},
    {"video-timing-offset", "0"},
    // All that there are on any system, but for SDL's, which belongs to the thread of the loop.
    {"ao", "pipewire,pulse,alsa,audiotrack,opensles,audiounit,coreaudio,wasapi"},
    {"audio-fallback-to-null", "yes"},
};

// The player's library brings a hundred others along. Most evenings show no video, so it is loaded with the first one.
struct Library {
    static void* open() {
        for (const char* name : {"libmpv.so.2", "libmpv.so.1", "libmpv.so"})
            if (void* found = ::dlopen(name, RTLD_NOW | RTLD_LOCAL))
                return found;
        return nullptr;
    }
    void* const file = open();
    const bool isThere = file;

#define FUNCTION(name)                                                                                                 \
    decltype(&::name) name = file ? reinterpret_cast<decltype(&::name)>(::dlsym(file, #name)) : nullptr
    FUNCTION(mpv_create);
    FUNCTION(mpv_set_option_string);
    FUNCTION(mpv_initialize);
    FUNCTION(mpv_set_wakeup_callback);
    FUNCTION(mpv_command_async);
    FUNCTION(mpv_wait_event);
    FUNCTION(mpv_error_string);
    FUNCTION(mpv_terminate_destroy);
    FUNCTION(mpv_render_context_create);
    FUNCTION(mpv_render_context_set_update_callback);
    FUNCTION(mpv_render_context_update);
    FUNCTION(mpv_render_context_render);
    FUNCTION(mpv_render_context_free);
#undef FUNCTION
};

// It takes a moment, in which the game goes on.
const std::shared_future<const Library*>& library() {
    static const std::shared_future<const Library*> loading = std::async(std::launch::async, [] {
        static const Library only;
        return &only;
    });
    return loading;
}

// The address as the player takes it. It knows many more kinds, which are no business of a server.
std::string addressOf(const std::string& url) {
    if (const std::optional<std::string> path = Files::pathOf(url))
        return Files::fullPath(*path);
    return url.starts_with("http://") || url.starts_with("https://") ? url : "";
}

// Wakes the loop's thread when the player has something new.
class Bell {
public:
    static void ring(void* self) {
        Bell& bell = *static_cast<Bell*>(self);
        const std::lock_guard lock(bell.mutex_);
        bell.rung_ = true;
        bell.ringing_.notify_one();
    }
    void await(std::chrono::milliseconds most) {
        std::unique_lock lock(mutex_);
        ringing_.wait_for(lock, most, [this] { return rung_; });
        rung_ = false;
    }

private:
    std::mutex mutex_;
    std::condition_variable ringing_;
    bool rung_ = false;
};

} // namespace

// One run of one video.
class Video::Player {
public:
    explicit Player(const std::string& url) {
        if (mpv_.isThere)
            core_ = mpv_.mpv_create();
        if (!core_)
            return;
        for (const auto& [name, value] : OPTIONS)
            mpv_.mpv_set_option_string(core_, name, value);
        if (held_) { // one picture for each frame of the stage, however fast those come
            mpv_.mpv_set_option_string(core_, "untimed", "yes");
            mpv_.mpv_set_option_string(core_, "aid", "no");
        }
        mpv_render_param how[] = {
            {MPV_RENDER_PARAM_API_TYPE, const_cast<char*>(MPV_RENDER_API_TYPE_SW)},
            {},
        };
        if (mpv_.mpv_initialize(core_) < 0 || mpv_.mpv_render_context_create(&renderer_, core_, how) < 0)
            return;
        mpv_.mpv_set_wakeup_callback(core_, &Bell::ring, bell_.get());
        mpv_.mpv_render_context_set_update_callback(renderer_, &Bell::ring, bell_.get());
        const char* command[] = {"loadfile", url.c_str(), nullptr};
        mpv_.mpv_command_async(core_, 0, command);
    }

    // The player's own threads take a moment to end, for which nobody waits here.
    ~Player() {
        if (!core_)
            return;
        static std::jthread closing;
        closing = std::jthread([&mpv = mpv_, core = core_, renderer = renderer_, bell = std::move(bell_)] {
            if (renderer)
                mpv.mpv_render_context_free(renderer);
            mpv.mpv_terminate_destroy(core);
        });
    }

    enum class State { PLAYING, ENDED, FAILED };
    // Draws the next picture if there is one.
    State advance(Picture& picture) {
        if (!renderer_)
            return fail("the video player does not start");
        if (held_)
            bell_->await(std::chrono::milliseconds(50));
        const bool fresh = mpv_.mpv_render_context_update(renderer_) & MPV_RENDER_UPDATE_FRAME;
        for (;;) {
            const mpv_event& event = *mpv_.mpv_wait_event(core_, 0);
            if (event.event_id == MPV_EVENT_NONE)
                break;
            if (event.event_id == MPV_EVENT_COMMAND_REPLY && event.error < 0)
                return fail(mpv_.mpv_error_string(event.error));
            if (event.event_id != MPV_EVENT_END_FILE)
                continue;
            const auto& end = *static_cast<mpv_event_end_file*>(event.data);
            if (end.reason != MPV_END_FILE_REASON_EOF)
                return fail(mpv_.mpv_error_string(end.error));
            return shown_ ? State::ENDED : fail("there is no picture in it");
        }
        if (fresh)
            draw(picture);
        return State::PLAYING;
    }
    const std::string& error() const { return error_; }

private:
    State fail(const std::string& reason) {
        error_ = reason;
        return State::FAILED;
    }

    void draw(Picture& picture) {
        cairo_surface_t* surface = picture.surface();
        cairo_surface_flush(surface);
        int size[] = {picture.width(), picture.height()};
        size_t stride = static_cast<size_t>(cairo_image_surface_get_stride(surface));
        uint8_t* pixels = cairo_image_surface_get_data(surface);
        int wait = 0;
        mpv_render_param how[] = {
            {MPV_RENDER_PARAM_SW_SIZE, size},
            {MPV_RENDER_PARAM_SW_FORMAT, const_cast<char*>("bgr0")},
            {MPV_RENDER_PARAM_SW_STRIDE, &stride},
            {MPV_RENDER_PARAM_SW_POINTER, pixels},
            {MPV_RENDER_PARAM_BLOCK_FOR_TARGET_TIME, &wait},
            {},
        };
        shown_ = mpv_.mpv_render_context_render(renderer_, how) >= 0 || shown_;
        for (size_t at = 3; at < stride * size[1]; at += 4)
            pixels[at] = 0xFF; // the player leaves anything in the place of the alpha
        cairo_surface_mark_dirty(surface);
        picture.changed();
    }

    const bool held_ = Clock::isHeld();
    std::unique_ptr<Bell> bell_ = std::make_unique<Bell>();
    const Library& mpv_ = *library().get();
    mpv_handle* core_ = nullptr;
    mpv_render_context* renderer_ = nullptr;
    bool shown_ = false;
    std::string error_;
};

Video::Video(int width, int height) : Bitmap(make<Picture>(width, height)) {}

Video::~Video() = default;

void Video::play(const std::string& url) {
    player_ = nullptr;
    next_ = addressOf(url);
    library();
    Loop::frame().add({this, &Video::onFrame});
}

void Video::stop() {
    player_ = nullptr;
    next_.reset();
    Loop::frame().remove({this, &Video::onFrame});
    picture()->fill(picture()->area(), 0);
}

void Video::onFrame() {
    if (next_) {
        if (!Clock::isHeld() && library().wait_for(std::chrono::seconds(0)) != std::future_status::ready)
            return;
        player_ = std::make_unique<Player>(*std::exchange(next_, {}));
    }
    const Player::State state = player_->advance(*picture());
    if (state == Player::State::PLAYING)
        return;
    const std::string error = player_->error();
    player_ = nullptr;
    Loop::frame().remove({this, &Video::onFrame});
    if (state == Player::State::ENDED)
        ended();
    else
        failed(error);
}

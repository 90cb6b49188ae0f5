#include "demo/artist/sound/Orchestra.h"

#include <cmath>
#include <lame/lame.h>
#include <random>
#include <utility>

namespace {

constexpr double RATE = 44'100; // samples a second
constexpr double TAU = 6.283185307179586;
constexpr size_t MOVE = 32;      // samples for which a moving pitch stays
constexpr double SILENCE = 6.91; // e to the power of -6.91 is 60 dB less

using Samples = std::vector<float>;

double hertz(double pitch) {
    return 440 * std::exp2((pitch - 69) / 12);
}

size_t samplesIn(double seconds) {
    return size_t(std::max(0.0, seconds * RATE));
}

// From 0 to 1 while x goes from `begin` to `end`, without a corner.
double rise(double x, double begin, double end) {
    const double way = std::clamp((x - begin) / (end - begin), 0.0, 1.0);
    return way * way * (3 - 2 * way);
}

class Noise {
public:
    double operator()() { return 2 * double(random_()) / double(random_.max()) - 1; }

private:
    std::minstd_rand random_;
};

// Lets low tones through: the lower `hertz`, the duller.
class Veil {
public:
    explicit Veil(double limit) : share_(1 - std::exp(-TAU * limit / RATE)) {}
    double operator()(double sample) { return state_ += share_ * (sample - state_); }

private:
    double share_, state_ = 0;
};

// Answers to one pitch, as the air in a pipe or a wooden board does.
class Resonance {
public:
    Resonance(double pitch, double sharpness) { tune(pitch, sharpness); }

    void tune(double pitch, double sharpness) {
        const double angle = TAU * pitch / RATE, width = std::sin(angle) / (2 * sharpness);
        in_ = width / (1 + width);
        last_ = 2 * std::cos(angle) / (1 + width);
        beforeLast_ = (width - 1) / (1 + width);
    }
    double operator()(double sample) {
        const double out = in_ * (sample - in2_) + last_ * out1_ + beforeLast_ * out2_;
        in2_ = std::exchange(in1_, sample);
        out2_ = std::exchange(out1_, out);
        return out;
    }

private:
    double in_ = 0, last_ = 0, beforeLast_ = 0;
    double in1_ = 0, in2_ = 0, out1_ = 0, out2_ = 0;
};

// ---- Strings

struct Board {
    double hertz, sharpness, share;
};
struct StringKind {
    double rings;  // seconds, at 220 Hz; lower strings ring longer
    double bright; // seconds for what they have at 4 kHz
    double place;  // where they are plucked, as a part of their length
    double nail;   // how much of the nail is heard
    std::vector<Board> body;
};

const std::map<std::string, StringKind> STRINGS = {
    {"zither", {7, 0.9, 0.13, 0.05, {{105, 3, 0.5}, {196, 5, 0.5}, {310, 6, 0.35}, {520, 5, 0.3}, {1150, 3, 0.2}}}},
    {"lute", {2.2, 0.35, 0.09, 0.12, {{240, 4, 0.5}, {430, 5, 0.7}, {690, 6, 0.5}, {1300, 3, 0.5}, {2400, 3, 0.3}}}}};

// A wave runs along the string and back, and loses a little each time. What is kept is what it was one period ago.
void pluck(Samples& out, const Note& note, double ring, double seconds, const StringKind& kind, double vibrato,
           Noise& noise) {
    constexpr size_t LENGTH = 4096, STOP = 1000;
    const double frequency = hertz(note.pitch), period = RATE / frequency;
    const size_t begin = samplesIn(note.at), count = samplesIn(std::min(ring, seconds));

    // At each turn the wave gets weaker, and it passes a veil that takes from it what it loses beyond that at 4 kHz.
    // The veil holds it up, too.
    const double kept = std::exp(-SILENCE * period / RATE / ring);
    const double high = std::exp(-2 * SILENCE * period / RATE * std::max(0.0, 1 / kind.bright - 1 / ring));
    const double a = 1 - high, b = 1 - high * std::cos(TAU * 4000 / RATE);
    const double veil = a > 1e-6 ? (b - std::sqrt(b * b - a * a)) / a : 0;
    const double angle = TAU * frequency / RATE;
    const double late = std::atan2(veil * std::sin(angle), 1 - veil * std::cos(angle)) / angle;

    std::array<double, LENGTH> wave{};
    std::array<double, 4> share{};
    size_t back = 0;
    double veiled = 0;
    Veil finger(1500 + 2500 * note.force), flesh(5000 * note.force);
    for (size_t i = 0; i < count && begin + i < out.size(); ++i) {
        if (i % MOVE == 0) {
            const double time = double(i) / RATE;
            const double shake = vibrato * rise(time, 0.25, 0.9) * std::sin(TAU * 5.1 * time);
            const double pitch = note.pitch + (note.from - note.pitch) * (1 - rise(time, 0.07, 0.2)) + shake;
            const double delay = RATE / hertz(pitch) - late;
            back = size_t(delay) - 1;
            const double x = delay - double(back); // between 1 and 2, in the middle of four samples
            share = {-(x - 1) * (x - 2) * (x - 3) / 6, x * (x - 2) * (x - 3) / 2, -x * (x - 1) * (x - 3) / 2,
                     x * (x - 1) * (x - 2) / 6};
        }
        const size_t from = i - back;
        const double sample = share[0] * wave[from % LENGTH] + share[1] * wave[(from - 1) % LENGTH] +
                              share[2] * wave[(from - 2) % LENGTH] + share[3] * wave[(from - 3) % LENGTH];
        veiled = sample + veil * (veiled - sample);
        double now = veiled * kept;
        if (double(i) < period + 200) { // the finger bends the string on its own side, and lets it go
            const double bend = double(i) < kind.place * period ? 1 - kind.place : -kind.place;
            now += note.force * flesh(finger(double(i) < period ? bend + kind.nail * noise() : 0));
        }
        wave[i % LENGTH] = now;
        out[begin + i] += i + STOP < count ? now : now * double(count - i) / STOP;
    }
}

void playStrings(const StringKind& kind, const Words& words, const std::vector<Note>& notes, Samples& out) {
    const double vibrato = words.number("vibrato", 0); // of long notes
    Noise noise;
    for (size_t i = 0; i < notes.size(); ++i) {
        double seconds = 100;
        for (size_t j = notes.size() - 1; j > i; --j) // until the same string is plucked again
            if (notes[j].pitch == notes[i].pitch)
                seconds = notes[j].at - notes[i].at + 0.01;
        // It swings up and down for a moment, and from side to side for long.
        const double ring = kind.rings * std::sqrt(220 / hertz(notes[i].pitch));
        const double shake = notes[i].seconds > 0.8 ? vibrato : 0;
        Note other = notes[i];
        other.pitch += 0.02;
        pluck(out, notes[i], ring, seconds, kind, shake, noise);
        pluck(out, other, ring / 4, seconds, kind, shake, noise);
    }
    std::vector<Resonance> body;
    for (const Board& board : kind.body)
        body.emplace_back(board.hertz, board.sharpness);
    for (float& sample : out) {
        double sum = 0.6 * sample;
        for (size_t i = 0; i < body.size(); ++i)
            sum += kind.body[i].share * body[i](sample);
        sample = float(sum);
    }
}

// ---- The bamboo flute: one breath from note to note, and the air that is heard beside the tone

void playFlute(const Words& words, const std::vector<Note>& notes, Samples& out) {
    const double bright = words.number("bright", 0.4), vibrato = words.number("vibrato", 0.15);
    Noise noise;
    Resonance pipe(440, 7), edge(2000, 2);
    double angle = 0, step = 0, pitch = 0, blown = 0, breath = 0, air = 0;
    size_t begun = 0;
    for (size_t i = 0; i < out.size(); ++i) {
        const double time = double(i) / RATE;
        while (begun < notes.size() && notes[begun].at <= time)
            ++begun;
        if (begun == 0)
            continue;
        const Note& note = notes[begun - 1];
        const double since = time - note.at;
        if (since > note.seconds + 1) { // silent again
            breath = 0;
            continue;
        }
        if (i % MOVE == 0) {
            const double shake = vibrato * rise(since, 0.3, 1.1) * std::sin(TAU * 4.7 * time);
            const double aim = note.pitch + (note.from - note.pitch) * (1 - rise(since, 0.05, 0.2)) + shake;
            pitch = breath < 0.02 ? aim - 0.4 : pitch + (aim - pitch) * 0.06;
            const bool goesOn = begun < notes.size() && notes[begun].at - note.at < note.seconds + 0.05;
            const double swell = 0.85 + 0.25 * std::sin(TAU / 2 * std::min(since / note.seconds, 1.0));
            const double tongue = since < 0.03 ? 0.6 : 1;
            blown = goesOn || since < note.seconds - 0.06 ? note.force * swell * tongue * (1 + 0.3 * shake) : 0;
            air = 0.1 + 0.15 * (1 - rise(since, 0, 0.12));
            step = TAU * hertz(pitch) / RATE;
            pipe.tune(hertz(pitch), 7);
        }
        breath += (blown - breath) * (blown > breath ? 0.0005 : 0.0003);
        angle += step;
        const double less = bright * (0.5 + 0.5 * std::min(1.4, breath)); // from each overtone to the next
        const double twice = 2 * std::cos(angle);
        double tone = std::sin(angle), before = 0, share = 0.35, sum = 0;
        for (int overtone = 0; overtone < 8; ++overtone) {
            sum += share * tone;
            share *= less;
            before = std::exchange(tone, twice * tone - before);
        }
        const double hiss = air * noise();
        out[i] += float(breath * (sum + 2.5 * pipe(hiss) + 0.35 * edge(hiss)));
    }
}

// ---- What is struck: skins, wood and bronze. Each has tones of its own, which fade one by one.

struct Partial {
    double ratio, share, seconds; // to silence
    double wakes = 0;             // seconds until it is there
};
struct StruckKind {
    double bend;  // semitones that it begins higher
    double stick; // how loud the blow itself is
    double dull;  // up to how many Hz the blow can be heard
    std::vector<Partial> partials;
};

// Bronze as wide as a man's arms: a crowd of tones that wakes from below.
StruckKind gong() {
    StruckKind kind{0.5, 0.25, 500, {{1, 0.7, 9}, {1.004, 0.4, 8}}};
    Noise noise;
    for (double ratio = 1.5; ratio < 16; ratio *= 1.075 + 0.03 * noise())
        kind.partials.push_back({ratio, 0.6 / std::sqrt(ratio), 10 / std::sqrt(ratio), 0.08 * ratio});
    return kind;
}

const std::map<std::string, StruckKind> STRUCK = {
    {"drum", {3, 2, 1500, {{1, 1, 1}, {1.59, 0.8, 0.8}, {2.14, 0.7, 0.6}, {2.92, 0.4, 0.4}, {3.6, 0.25, 0.3}}}},
    {"block", {0.3, 0.5, 4000, {{1, 1, 0.16}, {1.47, 0.4, 0.1}, {2.41, 0.3, 0.07}, {3.9, 0.12, 0.04}}}},
    {"chime", {0, 0.06, 6000, {{1, 1, 2.6}, {1.003, 0.4, 2.2}, {2.01, 0.3, 1.6}, {2.76, 0.4, 1.1}, {5.4, 0.2, 0.4}}}},
    {"gong", gong()}};

void strike(Samples& out, const Note& note, const StruckKind& kind, Noise& noise) {
    const size_t begin = samplesIn(note.at);
    for (const Partial& partial : kind.partials) {
        const double frequency = hertz(note.pitch) * partial.ratio;
        if (frequency > RATE / 2.5)
            continue;
        const double share = note.force * partial.share * std::min(1.0, 0.6 + 0.4 * note.force / partial.ratio);
        const double fade = std::exp(-SILENCE / RATE / partial.seconds);
        double angle = 0, step = 0, level = share;
        for (size_t i = 0; i < samplesIn(partial.seconds * 1.2) && begin + i < out.size(); ++i) {
            if (i % MOVE == 0)
                step = TAU * frequency / RATE * std::exp2(kind.bend / 12 * std::exp(-double(i) / RATE / 0.035));
            angle += step;
            level *= fade;
            const double awake = partial.wakes > 0 ? rise(double(i) / RATE, 0, partial.wakes) : 1;
            out[begin + i] += level * awake * std::sin(angle);
        }
    }
    Veil first(kind.dull), second(kind.dull);
    for (size_t i = 0; i < samplesIn(0.08) && begin + i < out.size(); ++i)
        out[begin + i] += kind.stick * note.force * second(first(noise())) * std::exp(-double(i) / RATE / 0.012);
}

void play(const Words& words, const std::vector<Note>& notes, Samples& out) {
    if (const auto strings = STRINGS.find(words.kind()); strings != STRINGS.end())
        return playStrings(strings->second, words, notes, out);
    if (words.kind() == "flute")
        return playFlute(words, notes, out);
    const auto struck = STRUCK.find(words.kind());
    if (struck == STRUCK.end())
        throw DataError("nobody plays the \"" + words.kind() + "\"");
    Noise noise;
    for (const Note& note : notes)
        strike(out, note, struck->second, noise);
}

// ---- The room and the recording

struct Stereo {
    Samples left, right;
};

// What goes in comes out so many samples later, or up to 16 earlier.
class Way {
public:
    explicit Way(size_t length) : kept_(length) {}

    double out(double earlier = 0) const {
        const size_t whole = size_t(earlier);
        const double first = at(whole), next = at(whole + 1);
        return first + (next - first) * (earlier - double(whole));
    }
    void in(double sample) {
        kept_[at_] = float(sample);
        at_ = at_ + 1 < kept_.size() ? at_ + 1 : 0;
    }
    double length() const { return double(kept_.size()); }

private:
    double at(size_t later) const {
        const size_t place = at_ + later;
        return kept_[place < kept_.size() ? place : place - kept_.size()];
    }

    Samples kept_;
    size_t at_ = 0;
};

// Two corners blur the sound, then eight walls throw it at each other. They sway a little, or a long tone would find
// those that answer to it alone.
void addRoom(const Samples& sound, double seconds, Stereo& out) {
    std::array corners = {Way(347), Way(569)};
    std::array walls = {Way(1423), Way(1637), Way(1871), Way(2137), Way(2399), Way(2711), Way(3049), Way(3391)};
    std::vector<Veil> veils(walls.size(), Veil(4500));
    std::array<double, walls.size()> heard{}, kept{}, sway{};
    for (size_t j = 0; j < walls.size(); ++j)
        kept[j] = std::exp(-SILENCE * walls[j].length() / RATE / seconds);
    const double level = std::sqrt(0.14 / seconds); // a long echo is no louder than a short one
    Veil rumble(180);
    for (size_t i = 0; i < sound.size(); ++i) {
        double wave = level * (sound[i] - rumble(sound[i]));
        for (Way& corner : corners) {
            const double later = corner.out() - 0.6 * wave;
            corner.in(wave + 0.6 * later);
            wave = later;
        }
        double all = 0;
        for (size_t j = 0; j < walls.size(); ++j) {
            if (i % MOVE == 0)
                sway[j] = 7.5 + 7.5 * std::sin(TAU * (0.4 + 0.09 * double(j)) * double(i) / RATE);
            all += heard[j] = veils[j](walls[j].out(sway[j])) * kept[j];
        }
        for (size_t j = 0; j < walls.size(); ++j)
            walls[j].in(wave + heard[j] - all / 4);
        out.left[i] += float(heard[0] - heard[1] + heard[2] - heard[3] + heard[4] - heard[5] + heard[6] - heard[7]);
        out.right[i] += float(heard[0] + heard[1] - heard[2] - heard[3] + heard[4] + heard[5] - heard[6] - heard[7]);
    }
}

// Mean power as the ear weighs it, without the pauses.
double powerOf(const Samples& sound) {
    const size_t tenth = samplesIn(0.1);
    std::vector<double> heard(sound.size() / tenth + 4); // 0.4 s each, one a tenth of a second
    Veil low(60), middle(1500);
    for (size_t i = 0; i < sound.size(); ++i) {
        const double sample = sound[i] - low(sound[i]);
        const double weighed = sample + 0.585 * (sample - middle(sample));
        for (size_t j = 0; j < 4; ++j)
            heard[i / tenth + j] += weighed * weighed / double(4 * tenth);
    }
    double limit = 0, mean = 0;
    for (int pass = 0; pass < 2; ++pass) {
        double sum = 0, count = 0;
        for (size_t i = 3; i < std::max<size_t>(heard.size() - 4, 4); ++i) // whole ones
            if (heard[i] >= limit) {
                sum += heard[i];
                ++count;
            }
        mean = sum / count;
        limit = mean / 10;
    }
    return mean;
}

// As loud as it shall be, with soft peaks and a soft end.
void finish(Stereo& sound, double loudness) {
    const double wanted = std::pow(10, (loudness + 1.2) / 10);
    const auto gain = float(std::sqrt(wanted / (powerOf(sound.left) + powerOf(sound.right))));
    size_t end = 0; // of what can be heard
    for (Samples* side : {&sound.left, &sound.right})
        for (size_t i = 0; i < side->size(); ++i) {
            float& sample = (*side)[i];
            sample *= gain;
            if (std::abs(sample) > 0.6f)
                sample = std::copysign(0.6f + 0.3f * std::tanh((std::abs(sample) - 0.6f) / 0.3f), sample);
            if (std::abs(sample) > 0.001f)
                end = std::max(end, i + 1);
        }
    const double fade = std::min(RATE, double(end) / 2);
    for (Samples* side : {&sound.left, &sound.right}) {
        side->resize(end);
        for (size_t i = 0; i < end; ++i)
            (*side)[i] *= float(1 - rise(double(i), double(end) - fade, double(end)));
    }
}

Bytes mp3Of(const Stereo& sound) {
    lame_t lame = lame_init();
    lame_set_in_samplerate(lame, int(RATE));
    lame_set_out_samplerate(lame, int(RATE)); // as the client mixes it
    lame_set_mode(lame, JOINT_STEREO);
    lame_set_brate(lame, 80); // kbit/s
    lame_set_quality(lame, 2);
    lame_init_params(lame);
    const int count = int(sound.left.size());
    Bytes file(size_t(count) * 5 / 4 + 7200 * 2);
    const int room = int(file.size());
    int size = lame_encode_buffer_ieee_float(lame, sound.left.data(), sound.right.data(), count, file.data(), room);
    size += lame_encode_flush(lame, file.data() + size, room - size);
    lame_get_lametag_frame(lame, file.data(), file.size()); // the first frame says how long the sound is
    lame_close(lame);
    file.resize(size_t(size));
    return file;
}

} // namespace

Bytes recordingOf(const Score& score) {
    const double room = score.manner.number("room", 1.8), loudness = score.manner.number("loudness", -18);
    const double most = score.manner.number("length", 1000);
    score.manner.finish();
    const size_t length = samplesIn(std::min(most, score.seconds + 4 + room));
    Stereo sound{Samples(length), Samples(length)};
    Samples own(length), echo(length);
    for (const auto& [name, notes] : score.players) {
        const Words player(name);
        std::fill(own.begin(), own.end(), 0.0f);
        play(player, notes, own);
        // At the same volume all players are equally loud, whatever they play.
        const double volume = player.number("volume", 1) / std::sqrt(powerOf(own) + 1e-12);
        const double side = player.number("side", 0), far = player.number("far", 0.4);
        player.finish();
        const double left = volume * std::sqrt((1 - side) / 2), right = volume * std::sqrt((1 + side) / 2);
        for (size_t i = 0; i < length; ++i) {
            sound.left[i] += float(left * own[i]);
            sound.right[i] += float(right * own[i]);
            echo[i] += float(volume * far * own[i]);
        }
    }
    addRoom(echo, room, sound);
    finish(sound, loudness);
    return mp3Of(sound);
}

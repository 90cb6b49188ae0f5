/*
 * Turns text into recipes, and the lines of a score into timed notes for each player. soundsOf
 * cuts a file into sounds, and the Score constructor walks over one sound's lines in order,
 * keeping tempo, calls and the beginning of the part for the lines after. Each staff gets its own
 * Writer, which takes its words apart with a Reader and adds up the beats. Only when all staffs
 * are in does played loosen the written times.
 */
#include "demo/artist/sound/Score.h"

#include "runtime/base/Bytes.h"
#include "runtime/base/Text.h"

#include <algorithm>
#include <cmath>
#include <random>

namespace {

constexpr double STRUM = 0.022; // seconds between the tones of a chord
constexpr double ROLL = 0.075;  // and between the strokes of a roll
constexpr double BREATH = 0.02; // before the first note
constexpr double HASTE = 0.012; // no player is always on time

// A written tone: "5," is the 5 below the 1.
struct Tone {
    char degree = '0';
    int octave = 0;

    // The place in the string is the number of semitones above the 1: 5 stands at 7, so "5," gives
    // 7 - 12 = -5. A 0 is not found, so its result is no real pitch.
    int pitch() const { return 12 * octave + int(std::string("1 2 34 5 6 7").find(degree)); }
    // Past either end the octave changes: one up from 6 is the 1 an octave higher, one down from 1
    // the 6 an octave lower. Adding 5 keeps the remainder from being negative.
    Tone next(int step) const { // in the scale of five
        const std::string scale = "12356";
        const int place = int(scale.find(degree)) + step;
        return {scale[size_t(place + 5) % 5], octave + (place < 0 ? -1 : place > 4 ? 1 : 0)};
    }
};

// Takes a written note apart, from the left.
class Reader {
public:
    explicit Reader(std::string word) : word_(std::move(word)) {}

    // A matched sign is removed, so signs must be tried in the order they are written, and ".."
    // before ".".
    bool take(const std::string& sign) {
        const bool there = word_.starts_with(sign);
        word_.erase(0, there ? sign.size() : 0);
        return there;
    }
    Tone tone() {
        const size_t degree = std::string("01234567").find(word_[0]);
        if (word_.empty() || degree == std::string::npos)
            throw DataError("\"" + word_ + "\" is no tone");
        Tone tone{word_[0]};
        word_.erase(0, 1);
        while (take("'"))
            ++tone.octave;
        while (take(","))
            --tone.octave;
        return tone;
    }
    void finish() const {
        if (!word_.empty())
            throw DataError("no note ends with \"" + word_ + "\"");
    }

private:
    std::string word_;
};

// Writes down the notes of a staff.
class Writer {
public:
    Writer(double key, double begin, double beat) : key_(key), begin_(begin), beat_(beat) {}

    void write(const std::string& word) {
        if (word == "-") { // one beat more
            // The whole last chord rings longer. After a rest last_ equals the size, so no note
            // grows and the silence goes on.
            for (size_t i = last_; i < notes.size(); ++i)
                notes[i].seconds += beat_;
            ++beats;
            return;
        }
        Reader reader(word);
        const bool slides = reader.take("^");
        std::vector<Tone> tones = {reader.tone()};
        const bool sweeps = reader.take("..");
        if (sweeps) {
            const int to = reader.tone().pitch(), step = to > tones[0].pitch() ? 1 : -1;
            // Stops before the tone that would pass the end: "1..6" gives 1, 2, 3, 5 and 6.
            // Multiplying by step lets one test serve both directions.
            while (tones.back().next(step).pitch() * step <= to * step)
                tones.push_back(tones.back().next(step));
        }
        while (reader.take("+"))
            tones.push_back(reader.tone());
        double length = 1;
        while (reader.take("_"))
            length /= 2;
        if (reader.take("."))
            length *= 1.5;
        const bool rolls = reader.take("~");
        const double force = reader.take("!") ? 1.4 : reader.take("?") ? 0.65 : 1;
        reader.finish();

        last_ = notes.size();
        double at = begin_ + beats * beat_;
        beats += length;
        // A sweep shares out its whole length, so five tones in one second come 0.2 seconds apart.
        // All tones of a word stop together at end.
        const double end = begin_ + beats * beat_, between = sweeps ? (end - at) / double(tones.size()) : STRUM;
        for (const Tone& tone : tones) {
            const double pitch = key_ + tone.pitch(), from = slides ? key_ + tone.next(-1).pitch() : pitch;
            if (tone.degree != '0')
                notes.push_back({at, end - at, pitch, from, force, rolls});
            at += between;
        }
    }

    std::vector<Note> notes;
    double beats = 0;

private:
    const double key_, begin_, beat_;
    size_t last_ = 0; // where the last word's notes begin
};

// As people play it.
std::vector<Note> played(const std::vector<Note>& written) {
    std::minstd_rand random;
    // Gives up to half of most either way. HASTE thus moves a note by at most 0.006 seconds, less
    // than BREATH, so none starts before zero. With its fixed seed, the same score is played alike
    // each time.
    const auto vary = [&](double most) { return most * (double(random()) / double(random.max()) - 0.5); };
    std::vector<Note> notes;
    for (const Note& note : written) {
        const int strokes = note.rolls ? std::max(1, int(std::round(note.seconds / ROLL))) : 1;
        for (int i = 0; i < strokes; ++i) {
            Note one = note;
            one.seconds /= strokes;
            one.at = BREATH + note.at + one.seconds * i + vary(HASTE);
            one.force *= (1 + vary(0.2)) * (i == 0 ? 1 : 0.7);
            notes.push_back(one);
        }
    }
    // Notes of several staffs were only joined, and haste may have swapped close ones.
    std::stable_sort(notes.begin(), notes.end(), [](const Note& a, const Note& b) { return a.at < b.at; });
    return notes;
}

// "D4" is 12 * 5 + 2 = 62, and "A4" is the 69 that Note names.
double keyOf(const std::string& name) { // "D4"
    const size_t step = std::string("C D EF G A B").find(name.substr(0, 1));
    if (name.size() != 2 || step == std::string::npos || name[1] < '0' || name[1] > '9')
        throw DataError("\"" + name + "\" is no key, as D4 is");
    return 12.0 * (name[1] - '0' + 1) + double(step);
}

} // namespace

Score::Score(const std::vector<std::string>& lines) : manner(lines.at(0)) {
    manner.next(); // its number
    const double key = keyOf(manner.text("1", "D4")), bar = manner.number("beats", 4);
    double tempo = manner.number("tempo", 60), begin = 0;
    std::map<std::string, std::string> calls;
    for (size_t i = 1; i < lines.size(); ++i) {
        std::vector<std::string> words = wordsOf(lines[i]);
        // Calls are filled in before the line is understood, so one call may use those defined
        // above it.
        for (std::string& word : words)
            if (const auto call = calls.find(word); call != calls.end())
                word = call->second;
        const std::string line = join(words, " ");
        if (words[0] == "call" && words.size() > 2) {
            // The 6 counts "call" and two spaces: with the name "turn", the notes begin at 10.
            calls["@" + words[1]] = line.substr(6 + words[1].size());
        } else if (words[0] == "part") {
            const Words part(line);
            part.next(); // its name
            tempo = part.number("tempo", tempo);
            part.finish();
            // A part starts when the longest staff so far has ended. Staffs within it share this
            // beginning and sound together.
            begin = seconds;
        } else {
            const std::vector<std::string> bars = split(line, "|");
            Writer writer(key, begin, 60 / tempo);
            for (size_t j = 1; j < bars.size(); ++j) {
                const std::vector<std::string> notes = wordsOf(bars[j]);
                // Looks at the beats before this bar: 4.5 beats with 4 to a bar leave 0.5 and
                // throw. The last bar with notes is not checked, so it may be short.
                if (!notes.empty() && std::abs(std::remainder(writer.beats, bar)) > 0.001)
                    throw DataError("\"" + trim(bars[j - 1]) + "\" is no full bar");
                for (const std::string& note : notes)
                    writer.write(note);
            }
            std::vector<Note>& notes = players[trim(bars[0])];
            notes.insert(notes.end(), writer.notes.begin(), writer.notes.end());
            seconds = std::max(seconds, begin + writer.beats * 60 / tempo);
        }
    }
    for (auto& [player, notes] : players)
        notes = played(notes);
}

std::vector<Recipe> soundsOf(const std::string& text, const std::string& place) {
    std::vector<Recipe> sounds;
    int number = 0;
    for (const std::string& whole : split(text, "\n")) {
        ++number;
        const std::string line = trim(whole.substr(0, whole.find('#')));
        if (line.empty())
            continue;
        const std::string here = place + ":" + std::to_string(number);
        // This tests the trimmed line, but the joining below needs the untrimmed one, where a
        // leading space continues the layer before.
        if (line.starts_with("sound "))
            sounds.push_back({"sound/*.mp3", Words(line).next(), 0, 0, {line}, here});
        else if (sounds.empty())
            throw DataError(here + ": a sound begins with \"sound\" and its number");
        else if (whole[0] == ' ')
            sounds.back().layers.back() += " " + line;
        else
            sounds.back().layers.push_back(line);
    }
    return sounds;
}

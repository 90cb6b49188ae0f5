/*
 * Reads a skin pack from the device into the picture store, one picture at a step. Three ways lead
 * to this step: pieces of work queued one after the other, a caller that wants the rest at once,
 * and a lookup that needs a certain picture. They share one reader, so each goes on where the last
 * one stopped.
 */
#include "core/res/LatePack.h"

#include "core/load/ResourceDescrambler.h"
#include "core/log/DebugLogConsole.h"
#include "core/res/ResourceStore.h"
#include "runtime/app/Loop.h"
#include "runtime/files/Files.h"

namespace {

Weak<LatePack> unread; // as long as it has pictures that the store has not

} // namespace

LatePack::LatePack(const std::string& path) : file_(make<LoadItem>(path, true, LoadConstants::RES_TEXT)) {
    if (isOnDevice())
        unread = this;
}

bool LatePack::isOnDevice() const {
    const std::optional<std::string> path = Files::pathOf(file_->loadUrl);
    return path && Files::exists(*path);
}

const std::string& LatePack::path() const {
    return file_->realUrl;
}

void LatePack::start() {
    if (!std::exchange(hasStarted_, true))
        Piecework::add({this, &LatePack::readPiece});
}

Piecework::Piece LatePack::readPiece() {
    size_t made = 0;
    // Checked between pictures, so a piece may exceed the limit by part of its last picture.
    while (made < Piecework::PIECE && !hasEnded_)
        made += readNext();
    if (!hasEnded_)
        Piecework::add({this, &LatePack::readPiece}); // behind whatever the screen waits for
    return {made};
}

bool LatePack::finish() {
    // Zero can only mean the end, since even a picture without data counts the size of its record.
    while (readNext() > 0)
        continue;
    return file_->status != LoadConstants::ERROR;
}

void LatePack::readTo(const std::string& picture) {
    // Holds the pack while readNext clears the weak reference at the end.
    const Ref<LatePack> pack = unread.get();
    while (pack && !ResourceStore::imgDataList.contains(picture) && pack->readNext() > 0)
        continue;
}

size_t LatePack::readNext() {
    if (hasEnded_)
        return 0;
    try {
        if (!reader_) {
            // Opened with the first step only. The path is taken unchecked, so isOnDevice must
            // have been true.
            bytes_.emplace(*Files::pathOf(file_->loadUrl));
            if (file_->isMasked)
                ResourceDescrambler::decode(bytes_->bytes());
            reader_.emplace(bytes_->bytes());
        }
        if (std::optional<PackedImageRecord> picture = reader_->next()) {
            // Measured before the move empties the data.
            const size_t size = sizeof(PackedImageRecord) + picture->data.size();
            ResourceStore::imgDataList[picture->key] = std::move(*picture);
            return size;
        }
    } catch (const std::exception& error) { // damaged, or more than the memory holds
        DebugLogConsole::error(error.what());
        file_->reject();
        Loop::later({this, [this] { damaged(*file_); }});
    }
    hasEnded_ = true;
    unread = nullptr;
    // The reader looks into the mapped bytes, so it goes first.
    reader_.reset();
    bytes_.reset();
    return 0;
}

#pragma once
#include "core/load/LoadItem.h"
#include "runtime/display/PictureReader.h"
#include "runtime/net/ByteStream.h"

#include <memory>
#include <string>

// Works on one file at a time, and reports how the work ended. When the report comes, the worker is free for the next
// file.
class LoaderWorker : public Object {
public:
    using Complete = Callback<void(LoadItem&)>;
    using Error = Callback<void(LoadItem&, const std::string& name)>; // a name of LoadConstants

    LoaderWorker(Complete complete, Error error) : complete_(std::move(complete)), error_(std::move(error)) {}

    bool isIdle() const { return !file_; }
    void loadFile(const Ref<LoadItem>& item);

protected:
    virtual void start(LoadItem& item) = 0;
    LoadItem& file() { return *file_; }
    void onComplete();
    void onError(const std::string& name);

private:
    Ref<LoadItem> file_;
    const Complete complete_;
    const Error error_;
};

// Fetches the bytes of a file, and keeps them on the device where that is wanted.
class BinaryLoaderWorker : public LoaderWorker {
public:
    BinaryLoaderWorker(Complete complete, Error error);

protected:
    void start(LoadItem& item) override;

private:
    void onProgress(size_t loaded, size_t total);
    void onBytes(Bytes& bytes);
    void onFailed();

    ByteStream stream_;
};

// Makes a picture or clip of the bytes.
class DisplayLoaderWorker : public LoaderWorker {
public:
    using LoaderWorker::LoaderWorker;

protected:
    void start(LoadItem& item) override;

private:
    Piecework::Piece decode();
    Piecework::Piece decodeNext(LoadItem& item);

    std::unique_ptr<PictureReader> reader_; // of a picture that is partly decoded
};

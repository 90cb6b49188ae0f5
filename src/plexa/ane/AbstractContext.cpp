/*
 * Opens one context's extension on request and has its status reports delivered to the subclass's
 * onStatus.
 */
#include "plexa/ane/AbstractContext.h"

NativeExtension* AbstractContext::initExtension() {
    const Ref<NativeExtension> extension = NativeExtension::open("com.ombrix.plexa.ane", contextType_);
    if (extension)
        extension->status.add({this, &AbstractContext::onStatus});
    return extension; // it stays open
}

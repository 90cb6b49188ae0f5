#pragma once

class DeviceContext;
class DialogContext;

// The facilities of the phone's extension kit, made when they are first asked for.
class AneManager {
public:
    static DeviceContext& deviceContext();
    static DialogContext& dialogContext();
};

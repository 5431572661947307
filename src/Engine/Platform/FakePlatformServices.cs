using Infrastructure.Device;

namespace Engine.Platform;

/// Records the calls instead of passing them to the system. For tests.
public sealed class FakePlatformServices : IOperatingSystemServices
{
    public string Clipboard { get; set; } = "";
    public bool CanOpen { get; set; } = true;
    public Uri? Opened { get; private set; }
    public bool IsAwake { get; private set; }

    public bool Open(Uri address)
    {
        if (CanOpen) Opened = address;
        return CanOpen;
    }

    public void KeepAwake(bool isNeeded) => IsAwake = isNeeded;
}

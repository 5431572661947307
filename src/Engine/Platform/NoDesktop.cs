using Infrastructure.Device;

namespace Engine.Platform;

/// Remembers what a system would have been asked for.
public sealed class NoDesktop : IDesktop
{
    public string Clipboard { get; set; } = "";
    public Uri? Opened { get; private set; }
    public bool IsAwake { get; private set; }

    public bool Open(Uri address)
    {
        Opened = address;
        return true;
    }

    public void KeepAwake(bool isNeeded) => IsAwake = isNeeded;
}

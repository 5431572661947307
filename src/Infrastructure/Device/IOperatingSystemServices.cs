namespace Infrastructure.Device;

/// Functions of the player's operating system, such as the clipboard or opening a web page.
public interface IOperatingSystemServices
{
    string Clipboard { get; set; }

    /// Opens the address in the browser or the mail program. False if that fails.
    bool Open(Uri address);

    /// Prevents the screen from turning off automatically, until it is called with false.
    void KeepAwake(bool isNeeded);
}

namespace Infrastructure.Device;

/// Functions of the player's operating system, such as the clipboard or opening a web page.
public interface IOperatingSystemServices
{
    string Clipboard { get; set; }

    /// Opens the address in the browser or the mail program. False if that fails.
    bool Open(Uri address);

    /// Keeps the screen from turning off.
    void KeepAwake(bool isNeeded);
}

namespace Infrastructure.Device;

/// What the player's system does for the game.
public interface IPlatformServices
{
    string Clipboard { get; set; }

    /// In the browser, or in the mail program. False when nothing could be opened.
    bool Open(Uri address);

    /// The screen doesn't go dark although nobody touches anything.
    void KeepAwake(bool isNeeded);
}

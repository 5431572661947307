namespace Infrastructure.Device;

/// The place where the player's desktop shows what programs have to tell. It may hang: nobody in a frame waits for it.
public interface IDesktopNotifications
{
    /// The player has clicked the one with this id. Comes from any thread.
    event Action<int>? Clicked;

    Task<bool> IsThere();

    /// In place of an earlier one with the same id. Both texts are plain. False when nobody answers.
    Task<bool> TryShow(int id, string title, string text);

    /// All that are still seen.
    Task Clear();
}

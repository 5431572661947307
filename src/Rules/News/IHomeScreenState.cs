namespace Game.News;

/// The player's home, as those see it who wait for him there.
public interface IHomeScreenState
{
    /// The player is at home, and no screen is open or about to open.
    bool IsFree { get; }

    /// The home isn't built up yet, or the loading screen hides it.
    bool IsHidden { get; }

    /// The player is just watching a prize arrive.
    bool IsCounting { get; }
}

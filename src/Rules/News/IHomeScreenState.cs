namespace Game.News;

/// The state of the kingdom's screen. Determines whether popups can be shown.
public interface IHomeScreenState
{
    /// True if the player sees the kingdom: no other screen is open or about to open.
    bool IsFree { get; }

    /// True if the kingdom isn't loaded yet or is covered by the loading screen.
    bool IsHidden { get; }

    /// True while the kingdom shows an animation of received rewards.
    bool IsCounting { get; }
}

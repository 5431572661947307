namespace Game.News;

/// The player's home, as those see it who wait for him there.
public interface IPopupStage
{
    /// He is there, and no screen is open or about to open.
    bool IsFree { get; }

    /// It doesn't stand yet, or the loading screen hides it.
    bool IsHidden { get; }

    /// He sees a prize arrive.
    bool IsCounting { get; }
}

namespace Game.Ads.Stage;

/// Shows the game's advertisements, which are puppet plays. Not bound when the rules run without a user interface, so there are no advertisements then.
public interface IAdPresenter
{
    /// True while an advertisement is visible, from its beginning until the player closes it.
    bool IsPlaying { get; }

    /// Loads the advertisement's graphics in the background.
    Task Prepare(Spot spot);

    /// Shows an advertisement. onEnd is called only if the player watches it to the end.
    void Play(Spot spot, Action onOpened, Action onEnd, Action onClosed);
}

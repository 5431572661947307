namespace Game.Ads.Stage;

/// Shows the puppet plays. Not bound when the rules run without a user interface, so there are no advertisements then.
public interface ISpotActor
{
    /// True from the opening of the curtain until the player closes the play.
    bool IsPlaying { get; }

    /// Loads the play's graphics in the background.
    Task Prepare(Spot spot);

    /// Shows a play. onEnd is called only if the player watches it to the end.
    void Play(Spot spot, Action onOpened, Action onEnd, Action onClosed);
}

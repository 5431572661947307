namespace Game.Ads.Stage;

/// Shows the plays. Rules alone have none, and so no advertisements.
public interface ISpotActor
{
    /// From the rising curtain until the player has closed it.
    bool IsPlaying { get; }

    /// Draws what the play needs beside the frames.
    Task Prepare(Spot spot);

    /// onEnd is only called if the player has stayed for the end.
    void Play(Spot spot, Action onOpened, Action onEnd, Action onClosed);
}

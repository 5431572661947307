using System.Numerics;

namespace Engine.Platform;

/// What only the game can tell or do for the remote.
public interface IRemoteControlAdapter
{
    /// Nothing is loading.
    bool IsReady { get; }

    /// Where the picture of a wait that didn't end is left.
    string Folder { get; }

    /// The point on the stage of something that is no button.
    Vector2? FindLandmark(string name);

    /// From whoever walks to the next step of the way that he is shown; x to the right, y upwards.
    Vector2? NextStepDirection { get; }

    /// What has begun to sound since it was last asked.
    IEnumerable<string> TakePlayedSounds();

    void MoveClock(TimeSpan way);
}

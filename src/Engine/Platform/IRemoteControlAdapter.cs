using System.Numerics;

namespace Engine.Platform;

/// What the remote control needs to know of the game itself.
public interface IRemoteControlAdapter
{
    /// True if the game isn't loading anything.
    bool IsReady { get; }

    /// The folder for the picture that is saved when a wait times out.
    string Folder { get; }

    /// The point on the stage of something that has no button, such as a tile. Null if it isn't there.
    Vector2? FindLandmark(string name);

    /// The direction from the walking player to the next point of the path that he is shown; x to the right, y upwards.
    Vector2? NextStepDirection { get; }

    /// The names of all sounds that have started since the last call.
    IEnumerable<string> TakePlayedSounds();

    void MoveClock(TimeSpan way);
}

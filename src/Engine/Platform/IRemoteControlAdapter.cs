using System.Numerics;

namespace Engine.Platform;

/// Gives automated tests access to the game's state, for controlling the game by text commands.
public interface IRemoteControlAdapter
{
    /// True if the game isn't loading anything.
    bool IsReady { get; }

    /// The folder for the screenshot that is saved when a remote control command of an automated test couldn't be completed in time.
    string Folder { get; }

    /// The point on the stage where an automated test can click something that isn't a button, such as a tile of the battle map. Null if it isn't there.
    Vector2? FindLandmark(string name);

    /// The direction in which the player must walk in an explored land to reach the target of the current quest; x to the right, y upwards. Null if there is
    /// no target.
    Vector2? NextStepDirection { get; }

    /// The names of all sounds that have started since the last call.
    IEnumerable<string> TakePlayedSounds();

    void MoveClock(TimeSpan offset);
}

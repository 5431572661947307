using Game.Players;
using Infrastructure.Logging;

namespace Game.Shell.Start;

/// Counts how often the program was started with this player. Returning from the background isn't counted.
public interface IPlaySessionsCounter
{
    int Count { get; }

    void Increment();
}

sealed class PlaySessionsCounter(ILocalPlayerProvider players) : IPlaySessionsCounter
{
    public int Count => players.LocalPlayer?.data.sessionsCount ?? 0;

    public void Increment()
    {
        if (players.LocalPlayer is { } player) player.data.sessionsCount++;
        else VududuzLogger.LogReportedError("Unexpected null player when incrementing play sessions counter!");
    }
}

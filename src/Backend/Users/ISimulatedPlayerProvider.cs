using Infrastructure.Cloud;

namespace Backend.Users;

/// Simulated players, for backend functions that need opponents or guild members. They have the same records as real users. Times are Unix milliseconds.
public interface ISimulatedPlayerProvider
{
    bool IsSimulated(string userId);

    /// Active simulated players whose progress is closest to that of a regular player after this many days, the closest first.
    IReadOnlyList<string> NearestByDays(double days, int count);

    /// The number of days after which a regular player would have made as much progress as this simulated one.
    double ProgressDaysOf(string userId);

    /// Returns the party of a simulated player as JSON, in the format of ISimulatedPlayersContent.PartyOf. It stays the same for a whole day.
    string PartyOf(string userId, SimulatedPartyRequirements requirements);
    IReadOnlyList<string> PartiesOf(IReadOnlyList<string> userIds, SimulatedPartyRequirements requirements);

    /// The player's play sessions between these times, in order.
    IReadOnlyList<PlaySessionPeriod> PlaySessions(string userId, long from, long to);

    /// A random number from 0 to 1 for a decision or property of a simulated player. `purpose` names what it is for, `id` for example the event or guild
    /// concerned. The same arguments always give the same number.
    double Chance(string userId, string purpose, string id);
}

public readonly record struct PlaySessionPeriod(long Start, long End);

using Infrastructure.Cloud;

namespace Backend.Users;

/// Those who live in this world without being played, for the functions of every feature that needs rivals or mates.
/// What they score there is the feature's own.
/// Each of them has the same records as a real user. Times are Unix milliseconds.
public interface IPlayerSimulation
{
    bool IsSimulated(string userId);

    /// Simulated players who play these days, the nearest first: those who are as far as a regular player after so many days.
    IReadOnlyList<string> NearestByDays(double days, int count);

    /// After how many days a regular player would be as far.
    double DaysOf(string userId);

    /// The party that the player leads, the same all day, in the form in which the boards send it; see ISimulationContent.
    string PartyOf(string userId, SimulatedPartyRequirements wish);
    IReadOnlyList<string> PartiesOf(IReadOnlyList<string> userIds, SimulatedPartyRequirements wish);

    /// When they have played, the first sitting first.
    IReadOnlyList<SimulatedPlaySession> PlaySessions(string userId, long from, long to);

    /// From 0 to 1, always the same for the same player, purpose and id.
    double Chance(string userId, string purpose, string id);
}

public readonly record struct SimulatedPlaySession(long Start, long End);

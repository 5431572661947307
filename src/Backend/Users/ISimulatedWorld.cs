using Infrastructure.Cloud;

namespace Backend.Users;

/// Those who live in this world without being played, for the functions of every feature that needs rivals or mates. What they score there is the feature's own.
/// Each of them has the same records as a real user. Times are Unix milliseconds.
public interface ISimulatedWorld
{
    bool IsSimulated(string userId);

    /// Of all who play these days, the nearest first: by the days in which a regular player comes as far.
    IReadOnlyList<string> NearestByDays(double days, int count);

    /// How many days of a regular player they have behind them.
    double DaysOf(string userId);

    /// The same all day. As the boards send it; see IWorldContent.
    string PartyOf(string userId, PartyWish wish);
    IReadOnlyList<string> PartiesOf(IReadOnlyList<string> userIds, PartyWish wish);

    /// When they have played, the first sitting first.
    IReadOnlyList<Sitting> Sittings(string userId, long from, long to);

    /// From 0 to 1, always the same for the same three.
    double Chance(string userId, string purpose, string id);
}

public readonly record struct Sitting(long Start, long End);

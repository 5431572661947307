using Game.Arena;

namespace Game.Players.Statuses;

/// Bonuses that the player at this device has earned. Whatever is bound as such counts.
public interface IGlobalStatusProvider : IStatusesProvider
{
    GlobalStatusType Type { get; }
}

using Game.Arena;

namespace Game.Players.Statuses;

/// Bonuses that the local player has earned. All registered implementations are used automatically.
public interface IGlobalStatusProvider : IStatusesProvider
{
    GlobalStatusType Type { get; }
}

using Game.Arena;

namespace Game.Players.Statuses;

/// Provides bonuses that the local player has earned for his characters, for example higher stats. All registered implementations are used automatically.
public interface IGlobalStatusProvider : IStatusesProvider
{
    GlobalStatusType Type { get; }
}

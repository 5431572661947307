using Game.Rewards;
using MemoryPack;

namespace Game.Inbox;

public partial class ArenaMessage
{
    /// All rewards of the message, including artifacts that are returned unchanged.
    [MemoryPackIgnore] public IReadOnlyList<PlayerReward> Rewards => [.. rewards ?? [], .. (artifactInstancesToReward ?? []).Select(PlayerReward.OfArtifact)];
}

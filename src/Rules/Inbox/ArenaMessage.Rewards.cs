using Game.Rewards;
using MemoryPack;

namespace Game.Inbox;

public partial class ArenaMessage
{
    /// All rewards of the message, including the artifacts in artifactInstancesToReward, which the player gets with exactly their saved stats.
    [MemoryPackIgnore] public IReadOnlyList<PlayerReward> Rewards => [.. rewards ?? [], .. (artifactInstancesToReward ?? []).Select(PlayerReward.OfArtifact)];
}

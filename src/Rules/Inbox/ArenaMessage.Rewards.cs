using Game.Rewards;
using MemoryPack;

namespace Game.Inbox;

public partial class ArenaMessage
{
    /// All that a claim brings. Artifacts that wait here come back as they were.
    [MemoryPackIgnore] public IReadOnlyList<PlayerReward> Rewards => [.. rewards ?? [], .. (artifactInstancesToReward ?? []).Select(PlayerReward.OfArtifact)];
}

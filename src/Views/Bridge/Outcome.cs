using Game.Campaign;
using Game.Characters;
using Game.Rewards;

namespace Game.Bridge;

/// What a battle has brought. A lost one has no stars.
public sealed record Outcome(StageStars Stars, IReadOnlyList<Growth> Heroes, IReadOnlyList<PlayerReward> Rewards, ICharacter? Recruit = null);

public sealed record Growth(ICharacter Hero, int Experience, bool HasRisen);

using Game.Arena;
using Game.Artifacts;
using Game.Characters;
using Game.Missions;
using Game.Rewards;
using Game.Summons;

namespace Game.LiveEvents.Points;

/// The rules of a live event that gives points for a certain type of action.
public interface IScoringRules<in TDeed> : ILiveEventRules
{
    int PointsOf(TDeed action, LiveEvent liveEvent);
}

// A hero who has joined the player. Gives points in some events.

public readonly record struct RecruitedHeroData(ObjectRarity Rarity, bool IsValor);
public readonly record struct SummonData(SummonCurrency Currency);

/// The dragons from a summon as numbers of shards, for the points of live events. A complete dragon counts as the shards needed for its first rank.
public readonly record struct SummonedDragonsData(IReadOnlyDictionary<ObjectRarity, int> Shards);

public readonly record struct ArenaVictoryData(TierType Tier, MissionType Tournament);
public readonly record struct DungeonVictoryData(IReadOnlyList<PlayerReward> Rewards, IReadOnlyList<MissionType> Tournaments);
public readonly record struct ArtifactUpgradeData(int Level, int Rank);

/// An artifact that the player has received, with the rarity of its set, and the tournaments of the dungeon it comes from.
public readonly record struct FoundArtifactData(ArtifactInstanceData Artifact, ObjectRarity Rarity, IReadOnlyList<MissionType> Tournaments)
{
    public bool IsAccessory => Artifact.artifactType.GetSetType() == ArtifactSetType.Accessories;
}

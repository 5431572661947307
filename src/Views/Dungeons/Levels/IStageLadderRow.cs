using Game.Artifacts;
using Game.Characters;
using Game.Rewards;
using Game.Screens.Tooltips;

namespace Game.Dungeons.Levels;

/// A stage on a way that is climbed step by step, as its landing tells of it.
public interface IStageLadderRow
{
    string Title { get; }

    /// The best time, once there is one.
    string StateStatusText { get; }
    ICharacter MainEnemy { get; }

    bool IsLocked { get; }
    bool IsPlayable { get; }
    bool IsCompleted { get; }
    string LockedTooltipText { get; }

    string PriceText { get; }
    string PriceIcon { get; }

    IReadOnlyList<PlayerReward> FirstTimeOnlyRewards { get; }

    /// The ranks and the hammers of the gear that lies there; none where there is no gear.
    string? ArtifactRewardsDisplayText => null;
    string? ArtifactSubModifiersDisplayText => null;
    IReadOnlyCollection<ArtifactSetData> PossibleArtifactSets => [];
    bool IsForAccessories => false;

    /// Where all gear is of one set, its card.
    InfoTooltipProperties? ArtifactSetTooltip => null;
}

using Game.Artifacts;
using Game.Characters;
using Game.Rewards;
using Game.Screens.Tooltips;

namespace Game.Dungeons.Levels;

/// The texts and values in the row of a stage, for modes whose stages must be won one after another.
public interface IStageLadderRow
{
    string Title { get; }

    /// The player's best time on this stage. Empty if he hasn't completed it.
    string StateStatusText { get; }
    ICharacter MainEnemy { get; }

    bool IsLocked { get; }
    bool IsPlayable { get; }
    bool IsCompleted { get; }
    string LockedTooltipText { get; }

    string PriceText { get; }
    string PriceIcon { get; }

    IReadOnlyList<PlayerReward> FirstTimeOnlyRewards { get; }

    /// The range of ranks that artifacts from this dungeon level can have. ArtifactSubModifiersDisplayText is the range for the number of their additional
    /// stats. Both are null if the level gives no artifacts.
    string? ArtifactRewardsDisplayText => null;
    string? ArtifactSubModifiersDisplayText => null;
    IReadOnlyCollection<ArtifactSetData> PossibleArtifactSets => [];
    bool IsForAccessories => false;

    /// The tooltip of the artifact set that can be won in this stage, if all its artifacts belong to the same set. Otherwise null.
    InfoTooltipProperties? ArtifactSetTooltip => null;
}

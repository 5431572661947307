using System.Numerics;
using Engine.Drawing;
using Game.Rewards.Looks;

namespace Game.Rewards;

/// Lets rewards fly home from where they were last seen.
public readonly record struct CompletionRewardsProxySnapshotSignal(IReadOnlyList<RewardSnapshot> snapshots);

/// Points count from the upper left corner of the stage. One without a reward is passed over.
public readonly record struct RewardSnapshot(PlayerReward? reward, Vector2 screenPoint,
    float cellScreenSize, RewardCellKind rewardCellKind = RewardCellKind.OnePiece)
{
    /// Where pass points go; whatever has no counter goes there too if that is forced.
    public Vector2? predefinedTargetScreenPoint { get; init; }
    public bool forceCustomTarget { get; init; }

    public Action? onFirstAccumulatedRewardReachedTarget { get; init; }

    /// A cell that is scrolled out of sight sets off from the edge of its list.
    public static RewardSnapshot Of(RewardCell cell)
    {
        var (min, max) = cell.PointBounds;
        var middle = (min + max) / 2;
        if (cell.Object.GetInParents<Viewport>()?.PointBounds is var (first, last)) middle = Vector2.Clamp(middle, first, last);
        return new(cell.Reward, middle, MathF.Round(max.X - min.X), cell.Kind);
    }
}

using System.Numerics;
using Engine.Drawing;
using Game.Rewards.Looks;

namespace Game.Rewards;

/// Shows rewards flying from their cells to the top panel or another target.
public readonly record struct CompletionRewardsProxySnapshotSignal(IReadOnlyList<RewardSnapshot> snapshots);

/// The position of a reward's cell, from which the received reward flies to its counter. Coordinates start at the upper left corner of the screen. Snapshots
/// without a reward are ignored.
public readonly record struct RewardSnapshot(PlayerReward? reward, Vector2 screenPoint,
    float cellScreenSize, RewardCellDesign rewardCellKind = RewardCellDesign.OnePiece)
{
    /// The position on the screen to which points for a pass, such as the Battle Pass, fly. With forceCustomTarget, other rewards that have no counter in the
    /// top panel fly there, too.
    public Vector2? predefinedTargetScreenPoint { get; init; }
    public bool forceCustomTarget { get; init; }

    public Action? onFirstAccumulatedRewardReachedTarget { get; init; }

    /// The position from which a cell's reward flies to its target. If the cell is outside of the visible part of its list, that is the nearest point at the
    /// list's edge.
    public static RewardSnapshot Of(RewardCell cell)
    {
        var (min, max) = cell.PointBounds;
        var middle = (min + max) / 2;
        if (cell.Object.GetInParents<Viewport>()?.PointBounds is var (first, last)) middle = Vector2.Clamp(middle, first, last);
        return new(cell.Reward, middle, MathF.Round(max.X - min.X), cell.Kind);
    }
}

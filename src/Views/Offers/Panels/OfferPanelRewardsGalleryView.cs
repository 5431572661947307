using System.Numerics;
using Engine;
using Engine.Building;
using Game.Rewards;

namespace Game.Offers.Panels;

/// The rewards of an offer. The fewer there are, the larger they are shown.
public sealed class OfferPanelRewardsGalleryView : Component
{
    const float CellSize = 100, Gap = 8;
    readonly List<RewardCell> cells = [];

    /// True to align the rewards to the left instead of the centre.
    public bool IsFromLeft { get; init; }

    /// The maximum width and height of a reward's cell on an offer's panel.
    public float LargestCell { get; set; } = 112;

    public static OfferPanelRewardsGalleryView Build(ISceneElement parent, bool isFromLeft = false, float largestCell = 112) =>
        parent.Child("Rewards").Add(new OfferPanelRewardsGalleryView { IsFromLeft = isFromLeft, LargestCell = largestCell });

    public void Init(IReadOnlyList<PlayerReward> rewards, RewardCellOptions? options = null)
    {
        while (cells.Count < rewards.Count) cells.Add(this.EmptyRewardCell(CellSize));
        var (rows, size) = FindRows(rewards.Count, Object.Size);
        foreach (var (index, cell) in cells.Index())
        {
            cell.Object.SetActive(index < rewards.Count);
            if (index >= rewards.Count) continue;
            cell.LoadReward(rewards[index], options);
            cell.Object.Scale = new(size / CellSize);
            cell.Object.AnchorMin = cell.Object.AnchorMax = new(IsFromLeft ? 0 : .5f, .5f);
            cell.Object.Position = PlaceOf(index, rewards.Count, rows, size + Gap);
        }
    }

    /// The position of a reward on an offer's panel, relative to the centre of all rewards. `step` is the distance between neighbouring ones. If the rows
    /// have different lengths, the upper ones are shorter.
    Vector2 PlaceOf(int index, int count, int rows, float step)
    {
        var (row, begin) = (0, 0);
        while (index >= begin + InRow(row)) begin += InRow(row++);
        var x = IsFromLeft ? step / 2 - Gap / 2 : (1 - InRow(row)) / 2f * step;
        return new(x + (index - begin) * step, ((rows - 1) / 2f - row) * step);

        int InRow(int number) => (count + number) / rows;
    }

    (int Rows, float Size) FindRows(int count, Vector2 room) => Enumerable.Range(1, Math.Max(1, count)).Select(rows =>
    {
        var columns = (Math.Max(1, count) + rows - 1) / rows;
        return (rows, Math.Min(LargestCell, Math.Min((room.X + Gap) / columns, (room.Y + Gap) / rows) - Gap));
    }).MaxBy(way => way.Item2);
}

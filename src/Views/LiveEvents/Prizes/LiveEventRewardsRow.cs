using Engine;
using Engine.Building;
using Game.Kit;

namespace Game.LiveEvents.Prizes;

/// A row of three or four rewards of an event, with a progress bar between them. Below are the additional rewards for players who buy the event's booster.
public sealed class LiveEventRewardsRow : Component
{
    const float BarTop = 112, BarHeight = 28;

    public required IReadOnlyList<PersonalLiveEventRewardView> cells { get; init; }
    public required ProgressBar barImage { get; init; }

    public static LiveEventRewardsRow Build(SceneObject row,
        IReadOnlyList<IMilestoneRewardViewModel> prizes, string currencyIcon, bool hasPaidTiers, float width)
    {
        row.Top(width, BarTop + BarHeight + (hasPaidTiers ? 112 : 6));
        var bar = row.ProgressBar(BarColor.Prize, part: 0).Top(width - 12, BarHeight, y: BarTop);
        return row.Add(new LiveEventRewardsRow
        {
            barImage = bar,
            cells =
                [.. prizes.Select((prize, index) =>
                    new PersonalLiveEventRewardView(row.Child($"Prize{index + 1}").Part(index, prizes.Count), prize, currencyIcon, BarTop + BarHeight / 2))],
        });
    }

    public void Refresh()
    {
        foreach (var cell in cells) cell.Refresh();
        barImage.Part = Filled();
    }

    /// The filled part of the progress bar in a row of event rewards. Each reward is in the centre of its section. When the last one is reached, the whole
    /// bar is filled.
    float Filled()
    {
        var (reached, count) = (0f, cells.Count);
        foreach (var cell in cells)
        {
            if (cell.Progress < 1) return (reached + cell.Progress * (reached == 0 ? .5f : 1)) / count;
            reached = reached == 0 ? .5f : reached + 1;
        }
        return 1;
    }
}

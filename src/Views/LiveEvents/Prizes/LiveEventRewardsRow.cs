using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Kit;
using Game.Passes;
using Game.Rewards;
using Infrastructure.Formatting;
using static Game.Passes.BattlePassTierRewardType;

namespace Game.LiveEvents.Prizes;

/// Three or four prizes over the bar that leads from one to the next, and those of the booster below it.
public sealed class LiveEventRewardsRow : Component
{
    const float BarTop = 112, BarHeight = 28;

    public required IReadOnlyList<MilestoneCell> cells { get; init; }
    public required ProgressBar barImage { get; init; }

    public static LiveEventRewardsRow Build(SceneObject row, IReadOnlyList<IMilestoneRewardViewModel> prizes, string currencyIcon, bool hasPaidTiers, float width)
    {
        row.Top(width, BarTop + BarHeight + (hasPaidTiers ? 112 : 6));
        var bar = row.ProgressBar(BarColor.Prize, part: 0).Top(width - 12, BarHeight, y: BarTop);
        return row.Add(new LiveEventRewardsRow
        {
            barImage = bar,
            cells = [.. prizes.Select((prize, place) => new MilestoneCell(row.Child($"Prize{place + 1}").Part(place, prizes.Count), prize, currencyIcon, BarTop + BarHeight / 2))],
        });
    }

    public void Refresh()
    {
        foreach (var cell in cells) cell.Refresh();
        barImage.Part = Filled();
    }

    /// Each prize stands in the middle of its part; what follows the last belongs to it.
    float Filled()
    {
        var (reached, count) = (0f, cells.Count);
        foreach (var cell in cells)
        {
            if (cell.Way < 1) return (reached + cell.Way * (reached == 0 ? .5f : 1)) / count;
            reached = reached == 0 ? .5f : reached + 1;
        }
        return 1;
    }
}

/// A prize with its points: violet while it is far, lit when it can be taken, then ticked.
public sealed class MilestoneCell
{
    const float PrizeSize = 98, PaidSize = 86, SignSize = 34;
    const string Far = "event-prize-far", Reached = "event-prize-reached";

    readonly IMilestoneRewardViewModel viewModel;
    readonly SimpleBadgeView points;
    readonly Slot free;
    readonly Slot? paid;

    public MilestoneCell(SceneObject place, IMilestoneRewardViewModel viewModel, string currencyIcon, float barMiddle)
    {
        this.viewModel = viewModel;
        free = new(place.Child("Free").Top(PrizeSize, PrizeSize, y: 6), PrizeSize, viewModel, viewModel.PersonalTierReward, FreeTier);
        if (viewModel.PaidPersonalTierReward is { } better) paid = new(place.Child("Paid").Top(PaidSize, PaidSize, y: barMiddle + 24), PaidSize, viewModel, better, PremiumTier);
        points = place.Tag("", Palette.Plum).Top(x: SignSize / 4, y: barMiddle - 17);
        points.Icon(currencyIcon, SignSize).Left(x: -SignSize * .6f);
    }

    /// From the prize before it to this one.
    public float Way => viewModel.SliderValue;

    public void Refresh()
    {
        points.Init(viewModel.TargetPoints.ToGameString(), Way >= 1 ? 0xF08A1E : Palette.Plum);
        free.Refresh(isLocked: false);
        paid?.Refresh(isLocked: !viewModel.IsPaidTierUnlocked);
    }

    sealed class Slot
    {
        readonly IMilestoneRewardViewModel viewModel;
        readonly PlayerReward reward;
        readonly BattlePassTierRewardType track;
        readonly RewardCell cell;
        readonly Painting completeOverlay, lockSymbol;
        readonly SimpleBadgeView doubleRewardsBadge;
        RewardStatus? shown;

        public Slot(SceneObject place, float size, IMilestoneRewardViewModel viewModel, PlayerReward reward, BattlePassTierRewardType track)
        {
            (this.viewModel, this.reward, this.track) = (viewModel, reward, track);
            cell = place.EmptyRewardCell(size);
            completeOverlay = place.ChosenRing().Hidden();
            lockSymbol = place.Icon("lock", size * .42f).TopRight(x: 10, y: -8).Hidden();
            doubleRewardsBadge = place.Tag("2x", Palette.Green).TopLeft(x: -10, y: -8).Hidden();
        }

        public void Refresh(bool isLocked)
        {
            var status = viewModel.GetRewardStatusForTrack(track);
            if (status != shown)
                cell.LoadReward(reward, new()
                {
                    shouldShowCollectedOverlay = status == RewardStatus.Claimed,
                    backgroundColorKey = status is RewardStatus.Eligible or RewardStatus.Claimed ? Reached : Far,
                    onRewardClickedAction = _ =>
                    {
                        viewModel.HandleClicked(cell, track);
                        return true;
                    },
                });
            shown = status;
            completeOverlay.Object.SetActive(status == RewardStatus.Eligible);
            lockSymbol.Object.SetActive(isLocked);
            doubleRewardsBadge.Object.SetActive(track == PremiumTier && !isLocked && viewModel.HasDoubleRewards);
        }
    }
}

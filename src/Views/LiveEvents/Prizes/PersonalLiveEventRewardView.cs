/*
 * Draws one reward of a row: the free slot above the progress bar, an optional paid slot below it,
 * and a badge with the required points on the bar. The constructor only creates the objects;
 * rewards and point text appear with the first Refresh, which the row calls again after changes.
 * Slot handles one track, reads its status from the view model and sends clicks back there.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Kit;
using Game.Passes;
using Game.Rewards;
using Infrastructure.Formatting;
using static Game.Passes.BattlePassTierRewardType;

namespace Game.LiveEvents.Prizes;

/// A reward with its points: violet until it is reached, then highlighted, then marked as collected.
public sealed class PersonalLiveEventRewardView
{
    const float PrizeSize = 98, PaidSize = 86, SignSize = 34;
    const string Far = "event-prize-far", Reached = "event-prize-reached";

    readonly IMilestoneRewardViewModel viewModel;
    readonly SimpleBadgeView points;
    readonly Slot free;
    readonly Slot? paid;

    public PersonalLiveEventRewardView(SceneObject place, IMilestoneRewardViewModel viewModel, string currencyIcon, float barMiddle)
    {
        this.viewModel = viewModel;
        free = new(place.Child("Free").Top(PrizeSize, PrizeSize, y: 6), PrizeSize, viewModel, viewModel.PersonalTierReward, FreeTier);
        // Decided once, at construction. Without a paid reward the field stays null and Refresh
        // skips it.
        if (viewModel.PaidPersonalTierReward is { } better)
            paid = new(place.Child("Paid").Top(PaidSize, PaidSize, y: barMiddle + 24), PaidSize, viewModel, better, PremiumTier);
        // The row passes 112 + 28 / 2 = 126 as `barMiddle`, so the badge starts at 109 and the
        // paid slot at 150, just under the bar's end at 140.
        points = place.Tag("", Palette.Plum).Top(x: SignSize / 4, y: barMiddle - 17);
        points.Icon(currencyIcon, SignSize).Left(x: -SignSize * .6f);
    }

    /// The progress from the previous reward to this one, from 0 to 1.
    public float Progress => viewModel.SliderValue;

    public void Refresh()
    {
        points.Init(viewModel.TargetPoints.ToGameString(), Progress >= 1 ? 0xF08A1E : Palette.Plum);
        free.Refresh(isLocked: false);
        paid?.Refresh(isLocked: !viewModel.IsPaidTierUnlocked);
    }

    sealed class Slot
    {
        readonly IMilestoneRewardViewModel viewModel;
        readonly PlayerReward reward;
        readonly BattlePassTierRewardType track;
        readonly RewardCell cell;
        readonly SpriteGraphic completeOverlay, lockSymbol;
        readonly SimpleBadgeView doubleRewardsBadge;
        /// <summary>
        /// The status with which the cell was last loaded. Null before the first Refresh, so that
        /// one loads the reward whatever its status is.
        /// </summary>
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
            // Loads the cell again only when its status changes. The lock and the 2x badge are set
            // below on every call, because buying the booster can change them while the status
            // stays InProgress.
            if (status != shown)
                cell.LoadReward(reward, new()
                {
                    shouldShowCollectedOverlay = status == RewardStatus.Claimed,
                    allowProgressBar = true,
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
            // The doubling is only advertised on a paid reward that is already unlocked.
            doubleRewardsBadge.Object.SetActive(track == PremiumTier && !isLocked && viewModel.HasDoubleRewards);
        }
    }
}

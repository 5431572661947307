using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.Rewards;
using Game.Screens.Tooltips;
using Game.Widgets.Badges;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using static Game.Passes.BattlePassTierRewardType;

namespace Game.Passes;

/// A level of a battle pass: its number, the progress to the next one, and its rewards on the free and the paid tracks.
public sealed class BattlePassRewardsTierView : Component
{
    public const float Height = 176, FirstHeight = 34;
    const float CellSize = 122, DiamondSize = 92, ThreadWidth = 24, ThreadX = -107;

    /// The horizontal centre of the pass's rewards on each track, relative to the centre of the list.
    internal static readonly IReadOnlyDictionary<BattlePassTierRewardType, float> TrackCenters =
        new Dictionary<BattlePassTierRewardType, float> { [FreeTier] = -251, [PremiumTier] = 49, [EliteTier] = 246 };

    [Inject] readonly BattlePassRewardsCollectionHandler rewardCollector = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    IBattlePassManager pass = null!;
    BattlePassLevelDefinition level = null!;

    public required SceneObject levelContainer { get; init; }
    public required Label levelText { get; init; }
    public required SpriteGraphic diamond { get; init; }
    public required SceneObject lockIcon { get; init; }
    public required SpriteGraphic levelLine { get; init; }
    public required SpriteGraphic reachedLevelLine { get; init; }
    public required IReadOnlyDictionary<BattlePassTierRewardType, RewardView> rewardViews { get; init; }

    public sealed record RewardView(RewardCell Cell, SpriteGraphic Flair, SpriteGraphic Glow, SceneObject Lock, PanelNotificationController Badges)
    {
        public RewardState? Shown { get; set; }
    }

    public static BattlePassRewardsTierView Build(SceneObject root)
    {
        root.DockTop(Height);
        var thread = root.Paint(new PassLevelLinePicture(IsReached: false));
        var reached = root.Paint(new PassLevelLinePicture(IsReached: true));
        var container = root.Child("Level").Fill();
        var diamond = container.Paint(new PassLevelMarkerPicture(IsReached: false)).Center(DiamondSize, DiamondSize, x: ThreadX);
        return root.Add(new BattlePassRewardsTierView
        {
            levelContainer = container,
            levelLine = thread,
            reachedLevelLine = reached,
            diamond = diamond,
            lockIcon = diamond.Icon("lock", 32).TopRight(x: 2, y: 2).Hidden().Object,
            levelText = diamond.Text("", TextStyles.Title(36)).Rich().AutoSize(20).Center(62, 50),
            rewardViews = TrackCenters.ToDictionary(track => track.Key, track =>
            {
                var place = container.Child($"{track.Key}").Center(CellSize, CellSize, x: track.Value);
                var flair = place.Paint(new Kit.Surfaces.Glow(Palette.Cream, .9f)).Center(CellSize * 1.5f, CellSize * 1.5f).Hidden();
                var glow = place.Paint(new Kit.Surfaces.Glow(Palette.Yellow, .8f)).Center(CellSize * 1.6f, CellSize * 1.6f).Hidden();
                glow.Pulses(pause: 0);
                var cell = place.EmptyRewardCell(CellSize);
                return new RewardView(cell, flair, glow, place.Icon("lock", 40).TopRight(x: 14, y: -14).Hidden().Object, place.Badges());
            }),
        });
    }

    public void Init(IBattlePassManager pass, BattlePassLevelDefinition level)
    {
        (this.pass, this.level) = (pass, level);
        Object.Name = level.IsFinalTier ? "LevelEndless" : $"Level{level.Level}";
        foreach (var (track, view) in rewardViews) (view.Shown, view.Cell.Face.Button.Object.Name) = (null, $"{track}-{level.Level}");
        Refresh();
    }

    /// Updates this level of a pass, such as the Battle Pass: its number, its lock and its rewards. Rewards that have become available are highlighted.
    public void Refresh()
    {
        var isFirst = level.Level == 0;
        levelContainer.SetActive(!isFirst);
        ShowLevelLine(isFirst);
        if (isFirst) return;
        levelText.RichText = level.IsFinalTier ? GameConsts.Pass.FINAL_TIER_DISPLAY_STRING ?? "" : $"{level.Level}";
        var isReached = pass.CalculatedCycleScore >= level.MinScore;
        diamond.Show(new PassLevelMarkerPicture(isReached));
        lockIcon.SetActive(!isReached);
        foreach (var (track, view) in rewardViews) Show(track, view);
    }

    protected override void OnCreate() => diamond.Clickable().Clicked += () =>
    {
        var text = level.IsFinalTier ? "Pass.RepeatingTierTooltip" : "Pass.TierLevelToolTip";
        tooltips.ShowTooltipUsingPayload(new(diamond.Object,
            new() { Title = $"{text}.Title".Translate(), Description = $"{text}.Desc".Translate(("passName", pass.PassType.Translate())) }));
    };

    /// Shows the line that connects this level of the pass with the next one, filled according to the player's progress.
    void ShowLevelLine(bool isFirst)
    {
        levelLine.Object.SetActive(!level.IsFinalTier);
        var (top, length) = isFirst ? (0, FirstHeight + Height / 2) : (Height / 2, Height);
        var part = Math.Clamp((pass.CalculatedCycleScore - level.MinScore) / (float)Math.Max(1, level.PointsForNextLevel), 0, 1);
        levelLine.Top(ThreadWidth, length, ThreadX, top);
        reachedLevelLine.Top(ThreadWidth, length * part, ThreadX, top);
        reachedLevelLine.Object.SetActive(!level.IsFinalTier && part > 0);
    }

    void Show(BattlePassTierRewardType track, RewardView view)
    {
        var (reward, state, count) = pass.GetRewardState(level, track);
        if (!view.Cell.Object.Parent!.SetActiveState(reward != null) || reward == null) return;
        view.Cell.LoadReward(reward, new()
        {
            shouldShowCollectedOverlay = state == RewardState.Collected,
            allowProgressBar = true,
            labelData = track == EliteTier ? new CustomLabelData(ILabeledData.LabelType.TopLeftBadge, "Pass.Elite".Translate(), "elite-pass-bg-color") : null,
            onRewardClickedAction = _ => RewardClicked(track),
        });
        view.Flair.Object.SetActive(track != FreeTier && state != RewardState.Collected);
        // Bonuses are highlighted even if they are locked, since they affect every battle.
        view.Glow.Object.SetActive(state == RewardState.ReadyToCollect || state == RewardState.NotEligible && reward.rewardType == RewardType.GlobalBonus);
        view.Lock.SetActive(state == RewardState.NotEligible);
        if (state == RewardState.ReadyToCollect && count > 1) view.Badges.SetNumberedNotification(count);
        else view.Badges.ShowRewardNotification(state == RewardState.ReadyToCollect);
        if (view.Shown == RewardState.NotEligible && state == RewardState.ReadyToCollect) view.Cell.PlayPremiumRewardVfx();
        view.Shown = state;
    }

    /// Collects the reward of this pass level on a track. If it is a free reward, first shows what the paid tracks would add. False if it can't be collected,
    /// so that its details are shown instead.
    bool RewardClicked(BattlePassTierRewardType track)
    {
        if (pass.GetRewardState(level, track).State != RewardState.ReadyToCollect) return false;
        if (track == FreeTier && !level.IsFinalTier && !pass.IsPremiumPassOrHigher && (WouldBring(PremiumTier) || WouldBring(EliteTier)))
        {
            signals.TryFire(new ShowBattlePassCollectRewardDialogSignal(pass.PassType, level.Level));
            return true;
        }
        foreach (var reward in rewardCollector.HandleSingleRewardCollection(pass.PassType, level.Level, track, isShown: false))
            QuickRewardCell.LoadQuickReward(reward, rewardViews[track].Cell);
        return true;
    }

    /// True if buying this track of the pass would give its reward for this level. False if that was already collected, for example before a paid track was
    /// refunded.
    bool WouldBring(BattlePassTierRewardType track) =>
        level.TryGetReward(track) != null && pass.CurrentCycleProgress?.perLevelData.GetValueOrDefault(level.Level)?.CanCollect(track) == true;
}

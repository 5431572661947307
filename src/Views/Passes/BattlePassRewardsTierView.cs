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

/// A level of the ladder: its number, the way to the next one, and a prize on each track.
public sealed class BattlePassRewardsTierView : Component
{
    public const float Height = 176, FirstHeight = 34;
    const float CellSize = 122, DiamondSize = 92, ThreadWidth = 24, ThreadX = -107;

    /// The middle of each track, from that of the ladder.
    internal static readonly IReadOnlyDictionary<BattlePassTierRewardType, float> TrackCenters =
        new Dictionary<BattlePassTierRewardType, float> { [FreeTier] = -251, [PremiumTier] = 49, [EliteTier] = 246 };

    [Inject] readonly BattlePassRewardsCollectionHandler prizes = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    IBattlePassManager pass = null!;
    BattlePassLevelDefinition level = null!;

    public required SceneObject levelContainer { get; init; }
    public required Label levelText { get; init; }
    public required SpriteGraphic diamond { get; init; }
    public required SceneObject lockIcon { get; init; }
    public required SpriteGraphic thread { get; init; }
    public required SpriteGraphic reachedThread { get; init; }
    public required IReadOnlyDictionary<BattlePassTierRewardType, RewardView> rewardViews { get; init; }

    public sealed record RewardView(RewardCell Cell, SpriteGraphic Flair, SpriteGraphic Glow, SceneObject Lock, PanelNotificationController Badges)
    {
        public RewardState? Shown { get; set; }
    }

    public static BattlePassRewardsTierView Build(SceneObject root)
    {
        root.Head(Height);
        var thread = root.Paint(new PassLevelLinePicture(IsReached: false));
        var reached = root.Paint(new PassLevelLinePicture(IsReached: true));
        var container = root.Child("Level").Fill();
        var diamond = container.Paint(new PassLevelMarkerPicture(IsReached: false)).Center(DiamondSize, DiamondSize, x: ThreadX);
        return root.Add(new BattlePassRewardsTierView
        {
            levelContainer = container,
            thread = thread,
            reachedThread = reached,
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

    /// What has just become ready lights up.
    public void Refresh()
    {
        var isFirst = level.Level == 0;
        levelContainer.SetActive(!isFirst);
        ShowThread(isFirst);
        if (isFirst) return;
        levelText.RichText = level.IsFinalTier ? GameConsts.Pass.FINAL_TIER_DISPLAY_STRING ?? "" : $"{level.Level}";
        var isReached = pass.CalculatedCycleScore >= level.MinScore;
        diamond.Show(new PassLevelMarkerPicture(isReached));
        lockIcon.SetActive(!isReached);
        foreach (var (track, view) in rewardViews) Show(track, view);
    }

    protected override void OnCreate() => diamond.Clickable().Clicked += () =>
    {
        var words = level.IsFinalTier ? "Pass.RepeatingTierTooltip" : "Pass.TierLevelToolTip";
        tooltips.ShowTooltipUsingPayload(new(diamond.Object,
            new() { Title = $"{words}.Title".Translate(), Description = $"{words}.Desc".Translate(("passName", pass.PassType.Translate())) }));
    };

    /// Down to the middle of the next level.
    void ShowThread(bool isFirst)
    {
        thread.Object.SetActive(!level.IsFinalTier);
        var (top, length) = isFirst ? (0, FirstHeight + Height / 2) : (Height / 2, Height);
        var part = Math.Clamp((pass.CalculatedCycleScore - level.MinScore) / (float)Math.Max(1, level.PointsForNextLevel), 0, 1);
        thread.Top(ThreadWidth, length, ThreadX, top);
        reachedThread.Top(ThreadWidth, length * part, ThreadX, top);
        reachedThread.Object.SetActive(!level.IsFinalTier && part > 0);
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
        // more from every battle: worth a second look
        view.Glow.Object.SetActive(state == RewardState.ReadyToCollect || state == RewardState.NotEligible && reward.rewardType == RewardType.GlobalBonus);
        view.Lock.SetActive(state == RewardState.NotEligible);
        if (state == RewardState.ReadyToCollect && count > 1) view.Badges.SetNumberedNotification(count);
        else view.Badges.ShowRewardNotification(state == RewardState.ReadyToCollect);
        if (view.Shown == RewardState.NotEligible && state == RewardState.ReadyToCollect) view.Cell.PlayPremiumRewardVfx();
        view.Shown = state;
    }

    /// False where there is nothing to take: then the prize explains itself. Who takes a free one sees once more what else the level has.
    bool RewardClicked(BattlePassTierRewardType track)
    {
        if (pass.GetRewardState(level, track).State != RewardState.ReadyToCollect) return false;
        if (track == FreeTier && !level.IsFinalTier && !pass.IsPremiumPassOrHigher && (WouldBring(PremiumTier) || WouldBring(EliteTier)))
        {
            signals.TryFire(new ShowBattlePassCollectRewardDialogSignal(pass.PassType, level.Level));
            return true;
        }
        foreach (var reward in prizes.HandleSingleRewardCollection(pass.PassType, level.Level, track, isShown: false))
            QuickRewardCell.LoadQuickReward(reward, rewardViews[track].Cell);
        return true;
    }

    /// Who gave a paid track back may have taken its prize before.
    bool WouldBring(BattlePassTierRewardType track) =>
        level.TryGetReward(track) != null && pass.CurrentCycleProgress?.perLevelData.GetValueOrDefault(level.Level)?.CanCollect(track) == true;
}

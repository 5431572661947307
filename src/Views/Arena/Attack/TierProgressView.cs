/*
 * Shows the player's tier, the next tier and the score between them, read from the arena's rules.
 * UpdateUI redraws everything from the current state, so the signals serve only as triggers and
 * their content isn't used. It runs when the component is enabled and on score or reward changes
 * of either arena. A click on the panel asks for the tiers page by a signal.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Arena.Defense;
using Game.Kit;
using Game.Widgets.Badges;
using Infrastructure.Formatting;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Arena.Attack;

/// The player's tier in the arena and the progress to the next one.
public sealed class TierProgressView : Component
{
    [Inject] readonly ArenaRules mode = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    public required Button tiersButton { get; init; }
    public required SpriteGraphic currentTier { get; init; }
    public required SpriteGraphic nextTier { get; init; }
    public required Label tierName { get; init; }
    public required Label progressBarNumbers { get; init; }
    public required ProgressBar progressBar { get; init; }
    public required PanelNotificationController tiersRewardNotification { get; init; }

    public static TierProgressView Build(SpriteGraphic panel) => panel.Object.Add(new TierProgressView
    {
        tiersButton = panel.Clickable(),
        currentTier = panel.Icon("league-bronze", 113).Left(x: 17, y: 7),
        tierName = panel.Text("", TextStyles.Title(33)).Aligned(Align.Start).AutoSize(20).TopLeft(230, 44, x: 141, y: 10),
        progressBarNumbers = Numbers(panel),
        progressBar = panel.ProgressBar(BarColor.Prize, part: 0).TopLeft(432, 37, x: 141, y: 63),
        nextTier = panel.Icon("league-bronze", 79).Right(x: -21),
        tiersRewardNotification = panel.Badges(),
    });

    public void UpdateUI()
    {
        var (tiers, score) = (mode.Stats.Tiers, mode.Stats.Score);
        // Comes before the early return below, so the badge for rewards is kept up to date even
        // when there is no tier to show.
        tiersRewardNotification.ShowRewardNotification(mode.Finalizer.HasRewardsToCollect);
        currentTier.Object.SetActive(mode.Stats.CycleStartingTier is not null);
        progressBarNumbers.Object.SetActive(mode.Stats.CycleStartingTier is not null);
        // Without a starting tier or a pair of tiers, the name, the bar and the next icon keep
        // what they showed before.
        if (mode.Stats.CycleStartingTier is null || tiers.GetPlayerTiers(score) is not ({ } current, { } next)) return;
        // At the top, the current and the next tier have the same type. The next icon is then
        // hidden, the score stands alone and the bar is full, which also avoids dividing by the
        // difference of two equal minimums.
        var isOnTop = current.Type == next.Type;
        currentTier.ShowIcon(mode.Tiers.TierConfigByType(current.Type)?.Icon ?? "league-bronze");
        nextTier.ShowIcon(mode.Tiers.TierConfigByType(next.Type)?.Icon ?? "league-bronze");
        nextTier.Object.SetActive(!isOnTop);
        tierName.Text = current.Type.ToRomanNumeralRepresentation();
        progressBarNumbers.Text = isOnTop ? score.ToGameString() : $"{score.ToGameString()}/{next.MinScore.ToGameString()}";
        // The bar measures from the current tier's minimum, while the numbers show the whole
        // score. With a score of 1300 between 1000 and 1500, it is filled to 300 / 500 = 0.6. The
        // cast prevents an integer division, which would give 0.
        progressBar.Part = isOnTop ? 1 : Math.Clamp((score - current.MinScore) / (float)(next.MinScore - current.MinScore), 0, 1);
    }

    protected override void OnCreate() => tiersButton.Clicked += () => signals.TryFire(new ShowArenaTabSignal(IRuzOriUIController.TabType.Tiers));

    protected override void OnEnable()
    {
        ListenWhileOn<RuzOriScoreChangedSignal>(UpdateUI);
        ListenWhileOn<TowersArenaScoreChangedSignal>(UpdateUI);
        ListenWhileOn<RuzOriCycleRewardsAvailabilityChangedSignal>(UpdateUI);
        ListenWhileOn<TowersArenaCycleRewardsAvailabilityChangedSignal>(UpdateUI);
        UpdateUI();
    }

    static Label Numbers(ISceneElement panel)
    {
        var row = panel.Child("Score").TopRight(210, 44, x: -115, y: 12);
        row.Icon("trophy", 37).Right();
        // The offset of 42 leaves room for the trophy, 37 wide, and a gap of 5; with the label's
        // 168 this fills the row's 210.
        return row.Text("", TextStyles.Bright(26)).Aligned(Align.End).AutoSize(16).Right(168, 40, x: -42);
    }
}

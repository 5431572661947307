/*
 * Lists the chests that a guild boss gives for each range of damage, with a summary above and
 * below, and builds the scene for it. UpdatePayload has to store the request before OnEnable,
 * which reads the damage record and rebuilds texts and rows each time the dialog appears. The
 * player's own damage decides which chest is won and which row is marked, while the total damage
 * decides whether the boss is slain.
 */
using Engine;
using Engine.Building;
using Engine.Layout;
using Engine.Typography;
using Game.GuildBosses.Services;
using Game.Kit;
using Game.Rewards.Chances;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.StaticData.Colors;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using static Game.Wording.GameConsts.GuildBoss.RewardsDialog;

namespace Game.GuildBosses.Dialogs;

/// Lists the chests for each range of damage. The current one is highlighted.
public sealed class GuildBossRewardsView : ModalPopup, IUIControllerView<GuildBossDialogRequest>
{
    const float RowHeight = 112;

    [Inject] readonly IGuildBossDataManager data = null!;
    [Inject] readonly GuildBossesDataObject bosses = null!;
    [Inject] readonly GuildBossChestFactory chests = null!;
    [Inject] readonly IColorsLibrary colors = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    GuildBossDialogRequest request = null!;

    public required Label topDynamicText { get; init; }
    public required Label bottomDynamicText { get; init; }
    public required Column rows { get; init; }

    public void UpdatePayload(GuildBossDialogRequest payload) => request = payload;

    protected override void OnEnable()
    {
        // Both lookups have to find an entry, as a request for an unknown boss or difficulty
        // throws here.
        var boss = bosses.bossesData[request.bossType]!.difficultyData[request.difficulty]!;
        var record = data.GetBossData(request.category, request.cycleId, request.bossType, request.difficulty);
        // Null if the player's damage has earned no chest, which selects the texts without one.
        var won = chests.Make(boss.GetRewardForDamage(record.playerTotalDamage), request.bossType, request.factionGroup);
        SetText(topDynamicText, won is null ? GetRewardsTopText(record.playerTotalDamage) : GetRewardsTopText(record.playerTotalDamage, won));
        // Either sign is enough: the recorded kill, or total damage that has reached the boss's
        // health exactly or passed it.
        var isSlain = record.didKill || record.totalDamage >= request.bossHealth;
        // While the boss lives, this text compares damage with health; after that it depends on
        // whether a chest was won.
        SetText(bottomDynamicText, !isSlain ? GetRewardsBottomNotKilledText(record.totalDamage, request.bossHealth) : won is null
            ? GetRewardsBottomKilledText() : GetRewardsBottomKilledText(won));

        // The dialog can be enabled repeatedly, and the old rows would pile up.
        rows.Object.Clear();
        // Each range ends where the next reward begins, so the rewards have to be in ascending
        // order of required damage.
        for (var i = 0; i < boss.rewards.Count; i++)
        {
            var from = boss.rewards[i].requiredDamage;
            // Null for the last reward, whose range is open. With thresholds 100, 500 and 2000, a
            // damage of 500 marks the second row, as the start counts and the end does not. A
            // comparison with null is false, so the negated test below lets 5000 mark the last
            // row, which a plain "less than" would not.
            var until = i + 1 < boss.rewards.Count ? boss.rewards[i + 1].requiredDamage : (int?)null;
            if (chests.Make(boss.rewards[i].reward, request.bossType, request.factionGroup) is { } chest)
                AddRow(chest, until is { } end ? GetDamageRangeText(from, end) : GetDamageRangeText(from),
                    isWon: record.playerTotalDamage >= from && !(record.playerTotalDamage >= until));
        }
    }

    /// <summary>
    /// A won row differs in its state and tick; a click on any row shows the possible contents of
    /// its own chest.
    /// </summary>
    void AddRow(ChanceReward chest, string range, bool isWon)
    {
        var row = rows.ListRow(RowHeight, isWon ? RowState.Mine : RowState.Open).Top(560, RowHeight);
        row.Icon(chest.ClosedSprite ?? "chest", 88).Left(x: 14, y: 2);
        row.Text(chest.DisplayNameLocalized, TextStyles.Strong(27)).Aligned(Align.Start).AutoSize(17).Left(370, 38, x: 118, y: 18);
        row.Text(range, TextStyles.Quiet(22)).Aligned(Align.Start).AutoSize(15).Left(370, 32, x: 118, y: -20);
        if (isWon) row.Icon("tick", 50).Right(x: -20, y: 2);
        row.Clickable().Clicked += () => signals.TryFire(new ShowChanceRewardDialogSignal(chest));
    }

    /// <summary>
    /// The colours are put into the text itself, so the label has to be set to rich text.
    /// </summary>
    void SetText(Label label, string text) => label.Says(colors.ApplyColors(text)).Rich();
}

/// <summary>
/// Creates the dialog with empty texts and an empty column that OnEnable fills. The column scrolls,
/// because the field is 520 high: four rows take 4 × 112 + 3 × 12 = 484, and a fifth no longer
/// fits.
/// </summary>
public static class GuildBossRewardsScene
{
    public const string Name = "GuildBossRewardsDialogScene";

    [SceneBuilder(Name)]
    public static GuildBossRewardsView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        var dialog = root.Dialog("General.Rewards", width: 660, height: 860);
        return root.Add(new GuildBossRewardsView
        {
            background = backdrop.Touchable(),
            topDynamicText = dialog.Text("", TextStyles.Body(26)).Wrapped().AutoSize(18).Top(580, 76, y: 84),
            rows = dialog.SunkField().Top(608, 520, y: 172).Viewport().Fill(sides: 10, ends: 6).Column(spacing: 12, ends: 8).Scrolls(),
            bottomDynamicText = dialog.DarkPanel().Bottom(608, 100, y: 42).Text("", TextStyles.Light(26)).Wrapped().AutoSize(18).Fill(sides: 18, ends: 10),
            closeButton = dialog.CloseButton(),
        });
    }
}

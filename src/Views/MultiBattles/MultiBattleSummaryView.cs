using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Battles.Costs;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Players;
using Game.Rewards;
using Game.Screens;
using Game.Screens.Controllers;
using Game.StaticData.Icons;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.MultiBattles;

/// Shown after a series of automatically repeated battles: what it has cost, and the rewards.
public sealed class MultiBattleSummaryView : PresentableScreen, IUIControllerView<SummaryData>
{
    const float CellWidth = 100, CellGap = 14;

    static readonly TemplateInstantiator<AllHeroesCellWithXpBar> heroCell =
        new(root => AllHeroesCellWithXpBar.Create(root.Center(CellWidth, 170), CellWidth).Top(y: 8));

    public required Button closeButton { get; init; }
    public required Button doneButton { get; init; }
    public required SummaryStatView battlesStat { get; init; }
    public required SummaryStatView currencyStat { get; init; }
    public required SummaryStatView xpStat { get; init; }
    public required RewardsPanel rewardsPanel { get; init; }
    public required Label noRewardsText { get; init; }
    public required SceneObject heroesXpSummary { get; init; }

    /// Notes about the series of battles: why it ended early, the player's new level, and what was sold.
    public required Label notesText { get; init; }

    public override bool IsFullScreen => false;

    public void UpdatePayload(SummaryData sum)
    {
        battlesStat.Value.Text = $"{sum.victories}/{sum.battles}";
        var spent = sum.battleCurrencyType == BattleCurrencyType.VazovidiBossKeys ? "EnergyType.Vazovidi" : "EnergyType.PVE";
        currencyStat.Title.Text = spent.Translate().FirstLetterToUpperCase();
        currencyStat.Value.Text = sum.battleCurrencySpent.ToGameString();
        currencyStat.Icon.ShowIcon(BattleCurrencySpriteIcons.GetBattleCurrencySprite(sum.battleCurrencyType) ?? "energy");
        xpStat.Field.SetActive(sum.isXpRelevant);
        xpStat.Value.Text = sum.xpEarned.ToGameString();

        rewardsPanel.ShowRewards(sum.completionRewards, sum.firstTimeOnlyRewards,
            sum.labeledRewards, new() { shouldSortRewards = true, allowProgressBar = true });
        noRewardsText.Object.SetActive(sum is { completionRewards: [], firstTimeOnlyRewards: [], labeledRewards: [] });
        notesText.Text = string.Join('\n', Notes(sum));
        ShowHeroes(sum.isXpRelevant ? sum.HeroesXpData : []);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        closeButton.Clicked += Close;
        doneButton.Clicked += Close;
    }

    IEnumerable<string> Notes(SummaryData sum)
    {
        if (sum.stopReason == StopReasons.LOST) yield return "MultiBattle.StoppedByDefeat".Translate();
        if (sum.stopReason == StopReasons.MAX_LEVEL) yield return "MultiBattle.StoppedAtLevelLimit".Translate();
        var level = LocalPlayer!.DisplayLevel;
        var gained = level - sum.startingPlayerLevel;
        if (gained != 0)
            yield return (gained > 1 ? "MultiBattle.PlayerLevelUpMultiple" : "MultiBattle.PlayerLevelUp").Translate(("currentLevel", level),
                ("levelsGained", gained));
        if (sum.artifactsSold > 0)
            yield return "MutliBattle.AutoSellFooter".Translate(("count_pluralize", sum.artifactsSold), ("gold", sum.goldFromArtifactsSold.ToGameString()));
    }

    void ShowHeroes(Dictionary<int, int> xpAtStart)
    {
        heroesXpSummary.Clear();
        foreach (var (serialId, xp) in xpAtStart)
            if (LocalPlayer!.GetCharacterBySerialId(serialId) is { } hero) heroCell.Create(heroesXpSummary).Setup(hero, xp);
        heroesXpSummary.SizeDelta = heroesXpSummary.SizeDelta with { X = Math.Max(heroesXpSummary.Parent!.Size.X, xpAtStart.Count * (CellWidth + CellGap)) };
    }
}

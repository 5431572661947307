/*
 * Fills the summary dialog from the data of a finished series of battles. UpdatePayload does this
 * in one pass: figures, notes, rewards, then heroes. The notes come before Arrange, because their
 * presence decides the layout, and Arrange comes before ShowHeroes, which reads the width of the
 * viewport that Arrange places. If experience isn't relevant to the series, both its figure and
 * the heroes are left out.
 */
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
    /// <summary>
    /// CellGap equals the spacing of the hero row in the scene, so that ShowHeroes can work out the
    /// width of the row.
    /// </summary>
    const float CellWidth = 100, CellGap = 14;

    static readonly TemplateInstantiator<AllHeroesCellWithXpBar> heroCell =
        new(root => AllHeroesCellWithXpBar.Create(root.Center(CellWidth, 170), CellWidth).Top(y: 8));

    public required Button doneButton { get; init; }
    public required SummaryStatView battlesStat { get; init; }
    public required SummaryStatView currencyStat { get; init; }
    public required SummaryStatView xpStat { get; init; }
    public required RewardsPanel rewardsPanel { get; init; }
    public required Label noRewardsText { get; init; }
    public required SceneObject heroesXpSummary { get; init; }

    /// Notes about the series of battles: why it ended early, the player's new level, and what was sold.
    public required Label notesText { get; init; }

    /// Gives the rewards the space of the notes if there are none.
    public required Action<bool> Arrange { get; init; }

    public override bool IsFullScreen => false;

    public void UpdatePayload(SummaryData summary)
    {
        battlesStat.Value.Text = $"{summary.victories}/{summary.battles}";
        var spent = summary.battleCurrencyType == BattleCurrencyType.VazovidiBossKeys ? "EnergyType.Vazovidi" : "EnergyType.PVE";
        currencyStat.Title.Text = spent.Translate().FirstLetterToUpperCase();
        currencyStat.Value.Text = summary.battleCurrencySpent.ToGameString();
        // Falls back to the energy icon for a currency that has no sprite.
        currencyStat.Icon.ShowIcon(BattleCurrencySpriteIcons.GetBattleCurrencySprite(summary.battleCurrencyType) ?? "energy");
        xpStat.Field.SetActive(summary.isXpRelevant);
        xpStat.Value.Text = summary.xpEarned.ToGameString();

        notesText.Text = string.Join('\n', Notes(summary));
        Arrange(notesText.Text != "");
        rewardsPanel.ShowRewards(summary.completionRewards, summary.firstTimeOnlyRewards,
            summary.labeledRewards, new() { shouldSortRewards = true, allowProgressBar = true });
        // The pattern needs all three lists to be empty; a single reward of any kind hides the
        // text.
        noRewardsText.Object.SetActive(summary is { completionRewards: [], firstTimeOnlyRewards: [], labeledRewards: [] });
        ShowHeroes(summary.isXpRelevant ? summary.HeroesXpData : []);
    }

    protected override void OnCreate() => doneButton.Clicked += Close;

    /// <summary>
    /// Several notes can apply at once, and each gets its own line. Stop reasons other than the two
    /// tested here, such as MANUAL, give no note.
    /// </summary>
    IEnumerable<string> Notes(SummaryData summary)
    {
        if (summary.stopReason == StopReasons.LOST) yield return "MultiBattle.StoppedByDefeat".Translate();
        if (summary.stopReason == StopReasons.MAX_LEVEL) yield return "MultiBattle.StoppedAtLevelLimit".Translate();
        var level = LocalPlayer!.DisplayLevel;
        // Compares the present level with the one at the start: from 10 to 12 gives 2 and the text
        // for several levels, from 10 to 11 the text for one, and an unchanged level gives no
        // note.
        var gained = level - summary.startingPlayerLevel;
        if (gained != 0)
            yield return (gained > 1 ? "MultiBattle.PlayerLevelUpMultiple" : "MultiBattle.PlayerLevelUp").Translate(("currentLevel", level),
                ("levelsGained", gained));
        if (summary.artifactsSold > 0)
            yield return "MutliBattle.AutoSellFooter".Translate(("count_pluralize", summary.artifactsSold),
                ("gold", summary.goldFromArtifactsSold.ToGameString()));
    }

    void ShowHeroes(Dictionary<int, int> xpAtStart)
    {
        // Removes the cells of an earlier payload, which would otherwise stay beside the new ones.
        heroesXpSummary.Clear();
        // The keys are serial ids, the values the experience at the start. An id for which the
        // player has no hero is skipped.
        foreach (var (serialId, xp) in xpAtStart)
            if (LocalPlayer!.GetCharacterBySerialId(serialId) is { } hero) heroCell.Create(heroesXpSummary).Setup(hero, xp);
        // A hero takes 100 + 14 = 114. Three need 342, so the row gets the viewport's full 580,
        // while six need 684 and make the row wide enough to scroll.
        heroesXpSummary.SizeDelta = heroesXpSummary.SizeDelta with { X = Math.Max(heroesXpSummary.Parent!.Size.X, xpAtStart.Count * (CellWidth + CellGap)) };
    }
}

/*
 * Trades heroes and tomes for a hero's experience. The experience base class adds up
 * CalculateXpFromItems and GetXpFromSacrifice, and uses that sum both for the level shown
 * beforehand and for the experience granted. The tome cells call back into the altar: they read
 * AdditionalLevels, and a change in one refreshes everything. After the upgrade,
 * ReportUpgradeComplete informs missions, live events and analytics.
 */
using Game.Characters;
using Game.Characters.Growth;
using Game.Heroes.Lists;
using Game.Missions;
using Game.Players;
using Game.StaticData.Economy;
using Infrastructure.Localization;

namespace Game.Altars;

/// The altar at which heroes gain levels from tomes and other heroes, up to the maximum of their rank.
public sealed class LevelUpAltarViewModel(AltarDependencies services) : ExperienceAltarViewModel(services)
{
    static readonly XpTomeType[] shownOrder = [XpTomeType.Mega, XpTomeType.Faith, XpTomeType.Force, XpTomeType.Wisdom, XpTomeType.Valor];

    protected override string AnalyticsGameSource => "LevelUp";
    /// <summary>
    /// The cast relies on CreateItems making cells of this type only.
    /// </summary>
    protected override int CalculateXpFromItems()
        => Items.Cast<AllHeroesXpCellViewModel>().Where(tomes => tomes.ItemsUsed > 0).Sum(tomes => tomes.TotalXpGained);

    static GameEconomyLevelUpAltarData Rates => Economy.levelUpAltarData;

    public override string? GetSpecificOverlayText(ICharacter character) => character.HasMoreLevels ? null : "Altars.LevelLimitNewLine".Translate();

    protected override bool ShouldIncludeCharacterForTarget(ICharacter character) => !character.IsPlayerAbsoluteMaxLevel;
    protected override bool ShouldIncludeCharacterForSacrifice(ICharacter character, ICharacter target) => true;

    /// <summary>
    /// The order matters: ascending is suggested only at the absolute maximum level, and before
    /// that the player is sent to gain a rank.
    /// </summary>
    protected override UpgradeUnavailableMessage? BlockReasonOf(ICharacter target) => target switch
    {
        { HasMoreLevels: true } => null,
        { IsPlayerAbsoluteMaxLevel: false } => new("Altars.DeadEndLevelLimit".Translate(), AltarType.RankUp),
        { CanAscend: true } => new("Altars.DeadEndMaxLevelCanAscend".Translate(), AltarType.Ascend),
        _ => new("Altars.DeadEndMaxLevel".Translate()),
    };

    /// <summary>
    /// This also runs on every Recount, where HeldItems drops a new cell if one with the same
    /// ItemId is already listed. Cells are bound to their target, so SetTargetCharacter empties the
    /// list first.
    /// </summary>
    protected override IEnumerable<AltarItemCellViewModel> CreateItems(ICharacter target) => shownOrder.Select(kind =>
    {
        var tomes = new AllHeroesXpCellViewModel(target, Player, kind, () => AdditionalLevels, Rates);
        tomes.OnXpGainedChanged += (_, _) => InvokeRefreshEvents();
        return tomes;
    });

    /// The experience for a sacrificed hero: a value for his rank, plus that of his complete levels.
    protected override int GetXpFromSacrifice(ICharacter hero)
    {
        var learnt = 0;
        // Counting starts at the base level of his present rank. With a base level of 10, a hero
        // at level 13 adds the steps from 10, 11 and 12, but not his progress within 13.
        for (var level = CharacterProgressionConfig.GetRankConfig(hero.Rank, hero.IsDragon).BaseLevel; level < hero.Level; level++)
            learnt += CharacterProgressionConfig.GetLevelConfig(level, hero.IsDragon).XpForNextLevel;
        // The multiplier applies to the learnt experience only, not to the value for the rank.
        // Ranks start at 1 and the array at 0, so rank 3 reads entry 2.
        return (int)MathF.Round(Rates.xpMultiplier * learnt + Rates.xpGainForSacrificedRank[hero.Rank - 1]);
    }

    protected override int GoldCostOf(ICharacter target) => SacrificedCharacters.Sum(hero => Rates.goldCostForSacrificedRank[hero.Rank - 1])
        + Items.Sum(tomes => tomes.ItemsUsed * (tomes.IsMega ? Rates.goldCostForMegaTome : Rates.goldCostPerXpTome));

    protected override void ReportUpgradeComplete(SacrificeCompletePopupViewModel result, int goldCost)
    {
        var (before, hero) = (result.CharacterBefore, result.CharacterAfter);
        // Tomes are counted before the check below, so they also count when the experience was too
        // little for a level.
        foreach (var tomes in Items) Count(MissionType.CountXpTomesUsed, tomes.ItemsUsed);
        if (result.LevelsGained is not (> 0 and var levels)) return;
        Services.Missions.PlayerHeroLevelUp(levels);
        Services.Missions.NotifyCountMission(new CountAltarLevelUpPayload(hero.Faction, levels));
        Services.LiveEvents.NotifyRankUpOrLevelUpActions(isLevelUp: true, before.DisplayLevel, hero.DisplayLevel, hero.Rank, "LevelUpAltar");
        Services.Analytics.ReportCharacterLevelUp(hero, levels, goldCost, SacrificedCharacters, Items.PlainUsed, Items.IsMegaUsed);
    }
}

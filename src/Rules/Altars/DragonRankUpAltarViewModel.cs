/*
 * Raises a dragon's rank in exchange for its own shards and gold. It lists no heroes or items to
 * give, since it leaves the base class's empty defaults for both in place, so shards alone decide
 * whether the offering is complete. RankCost is the one source of the price: the gold cost, the
 * shards removed and the shards reported come from it.
 */
using Game.Characters;
using Game.StaticData.Economy;
using Infrastructure.Localization;

namespace Game.Altars;

/// The altar at which a dragon gains a rank for its own shards, at any level.
public sealed class DragonRankUpAltarViewModel(AltarDependencies services) : BaseAltarViewModel(services)
{
    public override AltarType Type => AltarType.RankUp;

    protected override string ActionKey => "Altars.RankUpAction";
    protected override string AnalyticsGameSource => "DragonRankUp";
    protected override string OfferingText => "Altars.Dragons.Shards".Translate();

    public override bool IsReadyFor(ICharacter character) => Services.Dragons.CanRankUpDragon(character.BaseId);

    public override string? GetSpecificOverlayText(ICharacter character)
        => character.Rank < DragonUpgradeCosts.MaxRank ? null : "Altars.MaxRankNewLine".Translate();

    protected override bool IsOfferingComplete(ICharacter target) => IsReadyFor(target);
    protected override int GoldCostOf(ICharacter target) => RankCost(target).goldCost;

    protected override UpgradeUnavailableMessage? BlockReasonOf(ICharacter target)
        => target.Rank < DragonUpgradeCosts.MaxRank ? null : new("Altars.Dragons.DeadEndMaxRank".Translate());

    protected override SacrificeCompletePopupViewModel PerformMainActionWithCharacter(ICharacter before, ICharacter target)
    {
        // The shards must go before the rank-up, because RankCost reads the dragon's current rank
        // and would afterwards give the price of the following rank.
        Services.Shards.RemoveShards(target.BaseId, RankCost(target).shardsCost);
        target.RankUpCharacter();
        return new(Type, before, target);
    }

    /// <summary>
    /// The price is looked up for the dragon as it was before, since CharacterAfter already has the
    /// new rank.
    /// </summary>
    protected override void ReportUpgradeComplete(SacrificeCompletePopupViewModel result, int goldCost)
        => Services.Analytics.ReportDragonRankup(result.CharacterAfter, RankCost(result.CharacterBefore).shardsCost, goldCost);

    /// <summary>
    /// Prices are stored under the rank to be reached: a dragon of rank 2 pays the entry for rank
    /// 3.
    /// </summary>
    static DragonUpgradeCosts.CostPerRank RankCost(ICharacter dragon)
        => Economy.dragonUpgradeCosts.GetCostPerRarity(dragon.Rarity).GetCostPerRank(dragon.Rank + 1);
}

using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Summons;
using Game.Summons.Featured;
using Game.Tavern;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.News.Kinds;

/// Something is better than usual at one of the summons.
public abstract class BaseSummonBoostEventNewsDialogViewModel(SummonInstanceData summon, ISummonDefinitions definitions, ITavernUIController tavern)
    : INewsAnnouncementDialogViewModel
{
    public virtual BattleScenery TopScenery => Summon.Config.backgroundsScenery;
    public string IconImageSprite => definitions.SafelyGetIcon(Summon.Config.iconSpriteIndex);
    public abstract string TitleText { get; }
    public abstract string DescriptionText { get; }
    public (long Start, long End) Schedule => (EventDto.startTime, EventDto.endTime);
    public Action OnCtaButtonClicked => () => tavern.ShowTavern(Summon);

    protected SummonInstanceData Summon => summon;
    protected FeaturedSummonEventData Featured => Summon.featuredSummonEventData!;
    protected FeaturedSummonEventDto EventDto => Featured.eventDto!;
    protected CharacterBaseData Hero => Summon.FeaturedHero!;
    protected string HeroNameWithStyle => GameConsts.General.WrapInRarityStyle(Hero.LocalizedName, Hero.Rarity);
}

public sealed class SummonBoostExtraHeroNewsDialogViewModel(SummonInstanceData summon, ISummonDefinitions definitions, ITavernUIController tavern)
    : BaseSummonBoostEventNewsDialogViewModel(summon, definitions, tavern)
{
    public override string TitleText => "News.SummonExtraHero.Title".Translate();
    public override string DescriptionText => "News.SummonExtraHero.Desc".Translate(("summonName", Summon.DisplayName));
}

public sealed class SummonBoostMultiSummonSaleNewsDialogViewModel(SummonInstanceData summon, ISummonDefinitions definitions, ITavernUIController tavern)
    : BaseSummonBoostEventNewsDialogViewModel(summon, definitions, tavern)
{
    public int SaleBonus => Summon.MultiSummonSaleBonus;
    public int MultiSummonBaseAmount => Summon.Config.amountOfMultiSummon;

    public override string TitleText => "News.MultiSummonSale.Title".Translate(("multiSummonBaseAmount", MultiSummonBaseAmount));

    public override string DescriptionText => "News.MultiSummonSale.Body".Translate(
        ("multiSummonBaseAmount", MultiSummonBaseAmount), ("summonName", Summon.DisplayName), ("saleBonus", SaleBonus),
        ("summons", (SaleBonus == 1 ? "News.Summon" : "News.Summons").Translate()));
}

public sealed class SummonBoostRarityNewsDialogViewModel(SummonInstanceData summon, ISummonDefinitions definitions, ITavernUIController tavern)
    : BaseSummonBoostEventNewsDialogViewModel(summon, definitions, tavern)
{
    public override string TitleText => "News.SummonRarity.Title".Translate();
    public override string DescriptionText => "News.SummonRarity.Desc".Translate(("summonName", Summon.DisplayName), ("rarityString", Rarities));

    string Rarities
    {
        get
        {
            var (top, second) = BoostedSummonUtils.GetTopTwoRarities(Summon);
            if (top is null) VududuzLogger.LogError("Top rarity is null in BoostedSummon.BoostedRarityTitle()");
            var first = Styled(top ?? ObjectRarity.Legendary);
            return second is { } other ? $"{first} {"General.And".Translate()} {Styled(other)}" : first;
        }
    }

    static string Styled(ObjectRarity rarity) => GameConsts.General.WrapInRarityStyle(rarity.Translate(), rarity);
}

public sealed class SummonBoostedHeroNewsDialogViewModel(SummonInstanceData summon, ISummonDefinitions definitions, ITavernUIController tavern)
    : BaseSummonBoostEventNewsDialogViewModel(summon, definitions, tavern)
{
    readonly string kind = summon.IsDragonSummon ? ".Dragon" : "";

    public override BattleScenery TopScenery => IsPool ? base.TopScenery : Hero.faction.ToBattleScenery();

    public override string TitleText => IsPool
        ? "News.ShardPoolEvent.Title".Translate(("heroName", Hero.LocalizedName))
        : $"News.BoostedHeroEvent.Title{kind}".Translate(("chance", Featured.FeaturedHeroMultiplier));

    public override string DescriptionText
    {
        get
        {
            TextValue hero = ("heroNameWithStyle", HeroNameWithStyle);
            if (IsPool) return "News.ShardPoolEvent.Desc".Translate(hero, ("shardsAmount", Hero.ShardsCost));
            var text = $"News.BoostedHeroEvent.Desc{kind}".Translate(hero, ("weightMultiplier", Featured.FeaturedHeroMultiplier));
            return EventDto.featuredHeroData!.shouldEventContinueAfterSuccessfulSummon ? text : $"{text}\n\n{"News.BoostedHeroEvent.Description2".Translate(hero)}";
        }
    }

    bool IsPool => Summon.Config.isHeroPoolSummon;
}

public sealed class SummonGuaranteedHeroNewsDialogViewModel(SummonInstanceData summon, ISummonDefinitions definitions, ITavernUIController tavern)
    : BaseSummonBoostEventNewsDialogViewModel(summon, definitions, tavern)
{
    public override BattleScenery TopScenery => Hero.faction.ToBattleScenery();
    public override string TitleText => "News.GuranteedHero.Title".Translate();

    public override string DescriptionText => GameConsts.BoostedSummon.GuaranteedHeroTooltipDesc(
        Hero.LocalizedName, Summon.Config.cost!.currency.Translate(), Hero.Rarity, Featured.GuaranteeHeroMaxTries);
}

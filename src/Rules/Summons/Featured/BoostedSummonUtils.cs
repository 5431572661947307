/*
 * Turns the current event of a summon into the texts, icon, colour and analytics name that present
 * it. The methods that depend on the kind of event switch on TypeOf, while BoostOf and FactionOf
 * fetch the details of faction boosts. These helpers need event data with an eventDto, which
 * callers can ensure by checking IsSupportingTooltip first. GetBoostedSummonCard joins the results
 * of several other methods. A new FeaturedSummonType needs a case in each switch: most throw for
 * an unknown type, but the subtitle only logs a warning.
 */
using Game.Characters;
using Game.StaticData.Colors;
using Game.StaticData.Icons;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Logging;
using static Game.Summons.Featured.FeaturedSummonType;
using Texts = Game.Wording.GameConsts.BoostedSummon;

namespace Game.Summons.Featured;

/// The texts and icons for events of summons, such as an increased chance of a certain hero. Most methods require a summon that currently has an event.
public static class BoostedSummonUtils
{
    /// The information shown when the player clicks the icon of an event that increases the chances of a summon.
    public sealed record EventCard(string Title, string Description, string? Icon);

    /// <summary>
    /// Missing event data counts as false. IsBoostedEvent also demands that the event is running,
    /// hasn't been finished early and has a defined type.
    /// </summary>
    public static bool IsSupportingTooltip(SummonInstanceData summonData) => summonData.featuredSummonEventData?.IsBoostedEvent == true;

    /// The two highest rarities whose chance is increased by the summon's current event. Null if there are fewer.
    public static (ObjectRarity? Top, ObjectRarity? Second) GetTopTwoRarities(SummonInstanceData summonData)
    {
        // Compares the event's chances with the usual ones of the summon. If Common falls from 75
        // to 62 while Rare rises from 20 to 30 and Epic from 5 to 8, the result is Epic, then
        // Rare. Without an event the list is empty, and without usual chances each positive chance
        // counts as increased.
        ObjectRarity?[] boosted =
        [
            .. from chance in summonData.featuredSummonEventData?.eventDto?.categoryProbabilityMap ?? new()
               where chance.Value > 0 && chance.Value > (summonData.Config.categoryProbabilityMap?[chance.Key] ?? 0)
               orderby chance.Key.RarityIndex() descending
               select (ObjectRarity?)chance.Key,
        ];
        // The elements are nullable so that a missing one yields null here and not the enum's
        // default value, which would look like a real rarity.
        return (boosted.ElementAtOrDefault(0), boosted.ElementAtOrDefault(1));
    }

    /// <summary>
    /// Never returns Common: Uncommon stands in both when nothing is boosted and when Common is the
    /// highest boosted rarity.
    /// </summary>
    public static ObjectRarity GetTopRarity(SummonInstanceData summonData) =>
        GetTopTwoRarities(summonData).Top is { } top and not ObjectRarity.Common ? top : ObjectRarity.Uncommon;

    /// The icon of the event that currently improves the summon, to be shown on a background in the event's colour. Null if there is no icon for the event's
    /// faction.
    public static string? GetBoostedSummonIconSprite(SummonInstanceData summonData) => TypeOf(summonData) switch
    {
        FactionBoost => CharacterFactionIcons.GetIcon(FactionOf(summonData)),
        MultiSummonSale => TavernSprites.MultiSummonSaleIcon,
        RarityBoost or ExtraHero or BoostedHero or GuaranteedHero => (summonData.IsDragonSummon ? TavernSprites.Dragons : TavernSprites.Heroes).EmptyHero,
        var unknown => throw Unknown(unknown),
    };

    /// <summary>
    /// The BoostedHero case with the condition has to precede the general one, which would
    /// otherwise also catch hero pool summons.
    /// </summary>
    public static string GetBoostedSummonText(SummonInstanceData summonData) => TypeOf(summonData) switch
    {
        RarityBoost => Texts.BoostedRarityTitle(GetTopTwoRarities(summonData)),
        FactionBoost => FactionText(summonData, isExtended: false),
        ExtraHero => "Summon.ExtraLegendary".Translate(),
        MultiSummonSale => "Summon.MultiSummonTitle".Translate(
            ("multiSummonAmount", summonData.Config.amountOfMultiSummon), ("saleBonus", summonData.MultiSummonSaleBonus)),
        BoostedHero when summonData.Config.isHeroPoolSummon => "Summon.ShardPoolFeaturedHero".Translate(),
        BoostedHero => (summonData.IsDragonSummon ? "Summon.BoostedDragon" : "Summon.BoostedHero").Translate(),
        GuaranteedHero => "Summon.GuaranteedHero".Translate(),
        var unknown => throw Unknown(unknown),
    };

    /// <summary>
    /// Only faction boosts have a longer text. Other types get the same one as from
    /// GetBoostedSummonText.
    /// </summary>
    public static string GetBoostedSummonExtendedText(SummonInstanceData summonData) => TypeOf(summonData) == FactionBoost
        ? FactionText(summonData, isExtended: true)
        : GetBoostedSummonText(summonData);

    /// The text below the featured hero on the summon screen. Null if the summon's event has no featured hero.
    public static string? GetFeaturedHeroItemSubtitleText(SummonInstanceData summonData) =>
        summonData.Config.isHeroPoolSummon ? "Summon.ShardPoolFeatured".Translate() : GetFeaturedHeroPanelSubtitleText(summonData);

    /// The text about the featured hero in the list of summons. Null if the summon's event has no featured hero.
    public static string? GetFeaturedHeroPanelSubtitleText(SummonInstanceData summonData)
    {
        var activeEvent = summonData.featuredSummonEventData!;
        switch (TypeOf(summonData))
        {
            // Gives the summons so far and the limit, such as 3 of 10. GuaranteeHeroMaxTries is 0
            // once the event is no longer active, while TypeOf still returns its type, so check
            // the event before calling.
            case GuaranteedHero: return GetGuaranteedHeroPanelSubtitleText(summonData.summonsSinceLastGuaranteedHero, activeEvent.GuaranteeHeroMaxTries);
            case BoostedHero when summonData.Config.isHeroPoolSummon: return "Summon.ShardPoolFeaturedLegendary".Translate();
            // The multiplier is the event's base factor times the progress made: 5 times 2 gives
            // 10. It falls back to 1 when the event is no longer active.
            case BoostedHero: return GetBoostedHeroOfferText(activeEvent.FeaturedHeroMultiplier);
            // Reached by events without a featured hero. Returns null instead of throwing, so
            // callers have to cope with a missing subtitle.
            case var other:
                VududuzLogger.LogWarning($"{nameof(GetFeaturedHeroPanelSubtitleText)}: Unsupported event type: {other}");
                return null;
        }
    }

    public static string GetBoostedHeroOfferText(int weightMultiplier) => "Summon.BoostedHeroOfferText".Translate(("weightMultiplier", weightMultiplier));

    public static string GetGuaranteedHeroPanelSubtitleText(int progress, int total) =>
        "Summon.GuaranteedHeroSubtitleText".Translate(("progress", progress), ("total", total));

    /// <summary>
    /// Rarity boosts take their colour from GetTopRarity, hence at least Uncommon. Events tied to
    /// neither a rarity nor a faction use the legendary colour.
    /// </summary>
    public static RgbaColor GetBoostedSummonColor(SummonInstanceData summonData, IColorsLibrary colorsLibrary) => TypeOf(summonData) switch
    {
        RarityBoost => colorsLibrary.ColorForRarity(GetTopRarity(summonData)),
        FactionBoost => colorsLibrary.GetColor(ColorsLibraryConsts.Character.ColorKeyForFaction(FactionOf(summonData))),
        ExtraHero or MultiSummonSale or BoostedHero or GuaranteedHero => colorsLibrary.ColorForRarity(ObjectRarity.Legendary),
        var unknown => throw Unknown(unknown),
    };

    /// <summary>
    /// The first case ignores the type, so each event of a hero pool summon is reported under the
    /// pool's name. TypeOf is evaluated before it, so event data is needed even then.
    /// </summary>
    public static string GetBoostedSummonAnalyticsName(SummonInstanceData summonData) => TypeOf(summonData) switch
    {
        _ when summonData.Config.isHeroPoolSummon => Texts.SHARD_POOL_ANALYTICS_NAME,
        RarityBoost => GetRarityAnalyticsName(summonData),
        FactionBoost => Texts.FACTION_ANALYTICS_NAME,
        ExtraHero => Texts.EXTRA_HERO_ANALYTICS_NAME,
        MultiSummonSale => Texts.MULTI_SUMMON_SALE_ANALYTICS_NAME,
        BoostedHero => Texts.BOOSTED_HERO_ANALYTICS_NAME,
        GuaranteedHero => Texts.GUARANTEED_HERO_ANALYTICS_NAME,
        var unknown => throw Unknown(unknown),
    };

    public static EventCard GetBoostedSummonCard(SummonInstanceData summonData)
    {
        // The hero may be null here. Only the BoostedHero and GuaranteedHero cases use it, and
        // they require it to be set.
        var (summon, activeEvent, hero) = (summonData.Config, summonData.featuredSummonEventData!, summonData.FeaturedHero);
        // Each case yields title and description as a pair. BoostedHero outside hero pools also
        // needs featuredHeroData, and GuaranteedHero needs the summon's cost.
        var (title, description) = TypeOf(summonData) switch
        {
            RarityBoost => ("SummonEventTooltip.RarityBoost".Translate(),
                Texts.BoostedRarityTooltipText(GetTopTwoRarities(summonData), summonData.IsDragonSummon)),
            FactionBoost => ("SummonEventTooltip.FactionBoost".Translate(), Texts.BoostedFactionTooltipText(
                FactionOf(summonData), BoostOf(summonData).boostFactor, ColorsLibraryConsts.Character.ColorKeyForFaction(FactionOf(summonData)))),
            ExtraHero => ("Summon.ExtraLegendary".Translate(), "SummonEventTooltip.BoostedExtraHeroText".Translate()),
            MultiSummonSale => (Texts.MultiSummonSaleTooltipTitle(summon.amountOfMultiSummon),
                Texts.MultiSummonSaleTooltipDescription(summon.amountOfMultiSummon, activeEvent.MultiSummonSaleBonus)),
            BoostedHero => (GetBoostedSummonText(summonData), summon.isHeroPoolSummon
                ? Texts.ShardPoolTooltipDesc(hero!.LocalizedName, hero.Rarity, hero.ShardsCost)
                : Texts.BoostedHeroTooltipDesc(hero!.LocalizedName, hero.Rarity, activeEvent.FeaturedHeroMultiplier, activeEvent.MaximumFeaturedHeroMultiplier,
                    activeEvent.eventDto!.featuredHeroData!.shouldEventContinueAfterSuccessfulSummon, summonData.IsDragonSummon)),
            GuaranteedHero => ("Summon.GuaranteedHero".Translate(),
                Texts.GuaranteedHeroTooltipDesc(hero!.LocalizedName, summon.cost!.currency.Translate(), hero.Rarity, activeEvent.GuaranteeHeroMaxTries)),
            var unknown => throw Unknown(unknown),
        };
        return new(title, description, GetBoostedSummonIconSprite(summonData));
    }

    static string GetRarityAnalyticsName(SummonInstanceData summonData)
    {
        var (top, second) = GetTopTwoRarities(summonData);
        // OfType drops a missing second rarity: Epic and Rare give EPIC/RARE, Epic alone gives
        // EPIC.
        if (top != null) return string.Join('/', new[] { top, second }.OfType<ObjectRarity>().Select(rarity => rarity.ToString().ToUpperInvariant()));
        // Happens when the event raises no chance above the usual one. The fixed name lets the
        // caller go on.
        VududuzLogger.LogError("Top rarity is null in BoostedSummon.GetRarityAnalyticsName()");
        return "UNKNOWN RARITY";
    }

    static string FactionText(SummonInstanceData summonData, bool isExtended) =>
        Texts.FactionBoostTitle(FactionOf(summonData), BoostOf(summonData).boostFactor, isExtended);

    /// <summary>
    /// Still returns the type after the event has ended, unlike properties such as IsBoostedHero,
    /// which are then false.
    /// </summary>
    static FeaturedSummonType TypeOf(SummonInstanceData summonData) => summonData.featuredSummonEventData!.eventDto!.eventType;
    /// <summary>
    /// Call this, and FactionOf, only for FactionBoost events, as other types need not carry this
    /// data.
    /// </summary>
    static FactionBoostData BoostOf(SummonInstanceData summonData) => summonData.featuredSummonEventData!.eventDto!.factionBoostData!;
    static CharacterFaction FactionOf(SummonInstanceData summonData) => BoostOf(summonData).boostedFaction;
    /// <summary>
    /// Creates the exception without throwing it, so that the switch expressions can use it after
    /// throw.
    /// </summary>
    static ArgumentOutOfRangeException Unknown(FeaturedSummonType type) => new(nameof(type), type, null);
}

/*
 * Supplies the texts, scenery, schedule and button action of news dialogs about summon events. The
 * abstract base reads the event and its hero from the summon once, in its constructor, and each
 * sealed class adds the wording for one type of event. SummonEventNewsSource picks the class by
 * the event's type and creates it only for a summon whose featured event is present and active.
 * Config values and the display name are still read from the summon whenever a property is asked
 * for.
 */
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Summons;
using Game.Summons.Featured;
using Game.Wording;
using Infrastructure.Localization;
using Words = Game.Wording.GameConsts.NewsAnnouncement;

namespace Game.News.Kinds;

/// The base class for news about special events for summoning characters.
public abstract class BaseSummonBoostEventNewsDialogViewModel(SummonInstanceData summon, ISummonDefinitions definitions, ITavernUIController tavern)
    : INewsAnnouncementDialogViewModel
{
    public virtual BattleScenery TopScenery => Summon.Config.backgroundsScenery;
    public string IconImageSprite => definitions.SafelyGetIcon(Summon.Config.iconSpriteIndex);
    public virtual string? Newcomer => null;
    public abstract string TitleText { get; }
    public abstract string DescriptionText { get; }
    /// <summary>
    /// Goes through the stored event, so the times stay those of the announced event even if the
    /// summon gets another one.
    /// </summary>
    public (long Start, long End) Schedule => (EventDto.startTime, EventDto.endTime);
    /// <summary>
    /// The tavern opens only when the returned action is invoked; reading the property does nothing
    /// by itself.
    /// </summary>
    public Action OnCtaButtonClicked => () => tavern.ShowTavern(Summon);

    protected SummonInstanceData Summon => summon;

    /// The event for summoning characters that this news dialog announces. Stored here, since another event may have replaced it by the time the dialog is
    /// shown.
    protected FeaturedSummonEventData Featured { get; } = summon.featuredSummonEventData!;
    /// <summary>
    /// Relies on the event having its data. SummonEventNewsSource matches on eventDto.eventType
    /// before it creates a dialog, which rules out null there.
    /// </summary>
    protected FeaturedSummonEventDto EventDto => Featured.eventDto!;
    /// <summary>
    /// Only the boosted and guaranteed hero dialogs read this, so they need a summon with a
    /// featured hero; the other kinds work without one.
    /// </summary>
    protected CharacterBaseData Hero { get; } = summon.FeaturedHero!;
}

public sealed class SummonBoostExtraHeroNewsDialogViewModel(SummonInstanceData summon, ISummonDefinitions definitions, ITavernUIController tavern)
    : BaseSummonBoostEventNewsDialogViewModel(summon, definitions, tavern)
{
    public override string TitleText => "News.SummonExtraHero.Title".Translate();
    public override string DescriptionText => Words.SummonExtraHero.GetDescription(Summon.DisplayName);
}

public sealed class SummonBoostMultiSummonSaleNewsDialogViewModel(SummonInstanceData summon, ISummonDefinitions definitions, ITavernUIController tavern)
    : BaseSummonBoostEventNewsDialogViewModel(summon, definitions, tavern)
{
    public override string TitleText => Words.MultiSummonSale.TITLE(Summon.Config.amountOfMultiSummon);
    public override string DescriptionText
        => Words.MultiSummonSale.DESCRIPTION(Summon.Config.amountOfMultiSummon, Summon.DisplayName, Featured.MultiSummonSaleBonus);
}

public sealed class SummonBoostRarityNewsDialogViewModel(SummonInstanceData summon, ISummonDefinitions definitions, ITavernUIController tavern)
    : BaseSummonBoostEventNewsDialogViewModel(summon, definitions, tavern)
{
    /// <summary>
    /// Computed once at construction. It takes the constructor parameter because a field
    /// initializer can't read the inherited Summon property.
    /// </summary>
    readonly (ObjectRarity? Top, ObjectRarity? Second) rarities = BoostedSummonUtils.GetTopTwoRarities(summon);

    public override string TitleText => "News.SummonRarity.Title".Translate();
    public override string DescriptionText => Words.SummonRarity.GetDescription(Summon.DisplayName, rarities, Summon.IsDragonSummon);
}

public sealed class SummonBoostedHeroNewsDialogViewModel(SummonInstanceData summon, ISummonDefinitions definitions, ITavernUIController tavern)
    : BaseSummonBoostEventNewsDialogViewModel(summon, definitions, tavern)
{
    /// <summary>
    /// A hero pool keeps the scenery from the summon's config, while a single boosted hero is shown
    /// before the scenery of its own faction.
    /// </summary>
    public override BattleScenery TopScenery => IsPool ? base.TopScenery : Hero.faction.ToBattleScenery();
    public override string Newcomer => Hero.CharClass;

    public override string TitleText => IsPool
        ? Words.ShardPoolEvent.GetTitle(Hero.LocalizedName)
        : Words.BoostedHeroEvent.GetTitle(Featured.FeaturedHeroMultiplier, Summon.IsDragonSummon);

    /// <summary>
    /// Only the branch for a boosted hero reads featuredHeroData, so a pool event may lack it, but
    /// a boosted hero event must have it.
    /// </summary>
    public override string DescriptionText => IsPool
        ? Words.ShardPoolEvent.GetDescription(Hero.LocalizedName, Hero.Rarity, Hero.ShardsCost)
        : Words.BoostedHeroEvent.GetDescription(
            Hero.LocalizedName, Hero.Rarity, Featured.FeaturedHeroMultiplier,
            EventDto.featuredHeroData!.shouldEventContinueAfterSuccessfulSummon, Summon.IsDragonSummon);

    bool IsPool => Summon.Config.isHeroPoolSummon;
}

public sealed class SummonGuaranteedHeroNewsDialogViewModel(SummonInstanceData summon, ISummonDefinitions definitions, ITavernUIController tavern)
    : BaseSummonBoostEventNewsDialogViewModel(summon, definitions, tavern)
{
    public override BattleScenery TopScenery => Hero.faction.ToBattleScenery();
    public override string Newcomer => Hero.CharClass;
    public override string TitleText => "News.GuranteedHero.Title".Translate();

    /// <summary>
    /// Needs a cost in the summon's config, since the text names the currency in which the tries
    /// are paid.
    /// </summary>
    public override string DescriptionText => Words.GuaranteedHeroEvent.GetDescription(
        Hero.LocalizedName, Hero.Rarity, Featured.GuaranteeHeroMaxTries, Summon.Config.cost!.currency.Translate());
}

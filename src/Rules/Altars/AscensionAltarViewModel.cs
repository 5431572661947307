/*
 * Ascends a hero in exchange for potions, without gold or sacrificed heroes. BaseAltarViewModel
 * drives the upgrade: it asks BlockReasonOf and IsOfferingComplete whether the button works, then
 * calls PerformMainActionWithCharacter and ReportUpgradeComplete within one transaction. The
 * required potions aren't stored but calculated from the target's current ascension level, so they
 * change as soon as he ascends.
 */
using Game.Characters;
using Game.GetMore;
using Game.LiveEvents;
using Game.Players;
using Game.Rewards.Items;
using Infrastructure.Localization;
using static Game.Wording.GameConsts.Characters;

namespace Game.Altars;

/// The altar at which two kinds of potions ascend a hero, which improves the colour of one star.
public sealed class AscensionAltarViewModel(AltarDependencies services) : BaseAltarViewModel(services)
{
    public override AltarType Type => AltarType.Ascend;

    /// The potions required for the hero's ascension: the one of his class, then the potion of courage.
    public IReadOnlyList<PotionRequirement> Potions
        => TargetCharacter is { } target && AscensionPotionsUtils.GetPotionItemRefs(target) is var (classPotion, couragePotion)
            ? [classPotion, couragePotion] : [];

    protected override string ActionKey => "Altars.AscendAction";
    protected override string AnalyticsGameSource => "Ascension";
    protected override string OfferingText => "GetMore.PotionTitle".Translate();

    public override bool IsReadyFor(ICharacter character) => character.CanAscend && Player.HasEnoughResourcesToAscend(character);

    /// <summary>
    /// The maximum is tested first. A hero below it gets the limit text only if he has no further
    /// ascension for now.
    /// </summary>
    public override string? GetSpecificOverlayText(ICharacter character)
        => character.AscensionLevel >= MAX_ASCENSION_LEVEL ? "Altars.MaxAscendNewLine".Translate() : character.HasMoreAscendLevels
            ? null : "Altars.AscendLimitNewLine".Translate();

    public int Held(PotionRequirement potion) => Player.itemAmount(PurchaseableItemTypes.Potion, potion.ItemId);

    /// How many of the missing potions could be made by mixing smaller ones.
    public int Mixable(PotionRequirement potion) => potion.Type == PotionType.Lesser || potion.IsHeldBy(Player) ? 0
        : Held(potion with { Type = potion.Type - 1 }) / ItemMergeService.RateOf((ExchangeMixerItemType)potion.Type - 1).Items;

    /// <summary>
    /// Heroes who can't ascend at the moment are still listed; BlockReasonOf then tells the player
    /// why.
    /// </summary>
    protected override bool ShouldIncludeCharacterForTarget(ICharacter character) => character.AscensionLevel < MAX_ASCENSION_LEVEL;
    /// <summary>
    /// Replaces the base rule of at least one sacrifice. BlockReasonOf ignores potions, so this is
    /// what keeps the button inactive while some are missing.
    /// </summary>
    protected override bool IsOfferingComplete(ICharacter target) => Player.HasEnoughResourcesToAscend(target);
    /// <summary>
    /// With a price of 0, the base class skips spending gold.
    /// </summary>
    protected override int GoldCostOf(ICharacter target) => 0;

    /// <summary>
    /// The first matching case wins. A hero whose data forbids ascension must be caught before the
    /// test of his level, or he would get the text about a limit. Only the last case, with neither
    /// ascensions nor levels left, points to no other altar.
    /// </summary>
    protected override UpgradeUnavailableMessage? BlockReasonOf(ICharacter target) => target switch
    {
        { CanAscend: true } => null,
        { BaseData.ShouldAllowAscension: false } => new("Altars.NoCommonAscend".Translate(), AltarType.RankUp),
        { AscensionLevel: < MAX_ASCENSION_LEVEL } => new("Altars.LimitCanRank".Translate(), AltarType.RankUp),
        { HasMoreLevels: true } => new("Altars.LimitCanLevel".Translate(), AltarType.LevelUp),
        _ => new("Altars.MaxAscendReached".Translate()),
    };

    protected override SacrificeCompletePopupViewModel PerformMainActionWithCharacter(ICharacter before, ICharacter target)
    {
        // The potions must be taken before the hero ascends. Afterwards, Potions would name those
        // for the next ascension, or be empty at the maximum.
        foreach (var potion in Potions) Player.SubtractItemFromInventory(PurchaseableItemTypes.Potion, potion.ItemId, potion.Amount);
        target.AscendCharacter();
        return new(Type, before, target);
    }

    protected override void ReportUpgradeComplete(SacrificeCompletePopupViewModel result, int goldCost)
    {
        var hero = result.CharacterAfter;
        // This runs after the ascension, so the level sent is the new one.
        Services.LiveEvents.NotifyUpgradeHeroesTournamentAction(new AscendPayload(hero.AscensionLevel, hero.Rarity, "AscendAltar"));
        Services.Missions.PlayerHeroAscended(hero);
        Services.Analytics.ReportCharacterAscended(hero);
    }
}

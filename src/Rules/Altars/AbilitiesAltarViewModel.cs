using Game.Characters;
using Game.LiveEvents;
using Game.Players;
using Game.Rewards.Items;
using Infrastructure.Chance;
using Infrastructure.Localization;

namespace Game.Altars;

/// The altar at which a scroll, or another copy of the hero, upgrades one of his abilities. Which one is determined by a seed, so restarting the game doesn't
/// change it.
public class AbilitiesAltarViewModel(AltarDependencies services) : BaseAltarViewModel(services)
{
    int chosenIndex;

    public override AltarType Type => AltarType.Abilities;
    public override int SacrificesCount => base.SacrificesCount + (ChosenScroll is null ? 0 : 1);
    public override bool IsSacrificeAllowed => SacrificesCount < 1;
    public override string SacrificeNotAllowedMessage => "Altars.SelectionFull".Translate();

    public ObjectRarity? ChosenScroll { get; private set; }

    /// The lowest rarity of scrolls that can upgrade the selected hero.
    public ObjectRarity RarityForSkillScrolls => TargetCharacter?.Rarity is { } rarity && rarity.IsRarerOrEqual(ObjectRarity.Rare) ? rarity : ObjectRarity.Rare;

    public int RelevantScrollsCount => HeldScrolls.Sum(held => held.Amount);

    protected override string ActionKey => "Altars.AbilitiesAction";
    protected override string AnalyticsGameSource => "Skills";
    protected override string SpendGoldDescription => "UpgradeSkills";
    protected virtual string NotEnoughText => "Altars.DeadEndNotEnoughScrolls".Translate();

    IEnumerable<(ObjectRarity Rarity, int Amount)> HeldScrolls => TargetCharacter is not { } target ? []
        : ObjectRarityExtension.OBJECT_RARITY_ORDER.Where(rarity => rarity.IsRarerOrEqual(RarityForSkillScrolls))
            .Select(rarity => (rarity, Player.GetInventoryAbilityUpgradeItemAmount(target, rarity)));

    /// The rarity of a scroll for upgrading the hero's abilities. The index counts all such scrolls that the player has, from the lowest rarity to the
    /// highest. Null if he has fewer.
    public ObjectRarity? GetRarityForScrollIndex(int index)
    {
        foreach (var (rarity, amount) in HeldScrolls)
            if ((index -= amount) < 0) return rarity;
        return null;
    }

    public bool IsScrollSelected(int index) => ChosenScroll is not null && index == chosenIndex;

    /// Selects a scroll with which the hero's ability will be upgraded, or deselects it. False if the player has already selected something else for the
    /// upgrade.
    public bool OnScrollPressed(int index)
    {
        if (IsScrollSelected(index)) ChosenScroll = null;
        else if (IsSacrificeAllowed) (chosenIndex, ChosenScroll) = (index, GetRarityForScrollIndex(index));
        else return false;
        InvokeRefreshEvents();
        return true;
    }

    public override bool IsReadyFor(ICharacter character) => character.CanUpgradeAnyAbility() && Player.HasEnoughResourcesToUpgradeAbility(character);
    public override string? GetSpecificOverlayText(ICharacter character) => character.CanUpgradeAnyAbility() ? null : "Altars.MaxLevel".Translate();

    protected override bool ShouldIncludeCharacterForTarget(ICharacter character) => character.CanUpgradeAnyAbility();
    protected override bool ShouldIncludeCharacterForSacrifice(ICharacter character, ICharacter target)
        => !target.IsDragon && character.BaseId == target.BaseId;
    protected override int GoldCostOf(ICharacter target) => Economy.abilityUpgradeCostPerCharacterRarity[target.Rarity];

    protected override UpgradeUnavailableMessage? BlockReasonOf(ICharacter target)
        => IsReadyFor(target) ? null : new(target.CanUpgradeAnyAbility() ? NotEnoughText : "Altars.DeadEndAllAbilitiesUpgraded".Translate());

    protected override void ClearOffering()
    {
        base.ClearOffering();
        ChosenScroll = null;
    }

    /// Deselects the scroll for upgrading an ability if the player no longer has one of this kind. It isn't replaced by a rarer one.
    protected override void RemoveUnavailable()
    {
        base.RemoveUnavailable();
        if (GetRarityForScrollIndex(chosenIndex) != ChosenScroll) ChosenScroll = null;
    }

    protected virtual void SacrificeCurrency(ObjectRarity rarity)
        => Player.SubtractItemFromInventory(PurchaseableItemTypes.SkillScroll, ConsumableItemSystem.SkillScrollRarityToItemId(rarity), 1);

    protected override SacrificeCompletePopupViewModel PerformMainActionWithCharacter(ICharacter before, ICharacter target)
    {
        if (ChosenScroll is { } rarity) SacrificeCurrency(rarity);
        using (GameRandom.ScopedOverride(RollSeed.For(Player.RandomSeedId, RollDomain.AbilityUpgrade, target.SerialId, target.TotalAbilityUpgrades)))
            return new(Type, before, target) { UpgradedAbility = target.UpgradeRandomAbility() };
    }

    protected override void ReportUpgradeComplete(SacrificeCompletePopupViewModel result, int goldCost)
    {
        if (ChosenScroll is { } rarity) Services.LiveEvents.NotifyUpgradeHeroesTournamentAction(new UpgradeAbilityPayload(rarity, 1, "SkillsAltar"));
        Services.Analytics.ReportCharacterAbilityUpgraded(result.CharacterAfter, goldCost, ChosenScroll);
    }
}

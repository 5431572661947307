using Game.Characters;
using Game.Missions;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Infrastructure.Localization;

namespace Game.Altars;

/// One tooth or one twin sharpens a dragon's ability.
public sealed class DragonAbilitiesAltarViewModel(AltarDependencies services) : AbilitiesAltarViewModel(services)
{
    protected override string AnalyticsGameSource => "DragonUpgradeSkills";
    protected override string SpendGoldDescription => AnalyticsGameSource;
    protected override string NotEnoughText => "Altars.Dragons.DeadEndNotEnoughSkillItems".Translate();

    /// Offers listen for this signal. Null while the player has a tooth, or no use for one.
    public InventoryItemDepletedSignal? MissingTooth => TargetCharacter is { } dragon && dragon.CanUpgradeAnyAbility() && RelevantScrollsCount == 0
        ? new(RewardType.item, PurchaseableItemTypes.DragonSkillCurrency, ConsumableItemSystem.DragonsSkillCurrencyRarityToItemId(RarityForSkillScrolls))
        : null;

    protected override int GoldCostOf(ICharacter target) => Economy.dragonAbilityUpgradeCostPerCharacterRarity[target.Rarity];

    protected override void SacrificeCurrency(ObjectRarity rarity)
        => Player.SubtractItemFromInventory(PurchaseableItemTypes.DragonSkillCurrency, ConsumableItemSystem.DragonsSkillCurrencyRarityToItemId(rarity), 1);

    protected override void ReportUpgradeComplete(SacrificeCompletePopupViewModel result, int goldCost)
    {
        Count(MissionType.CountUpgradeDragonSkills, 1);
        Services.Analytics.ReportDragonAbilityUpgraded(result.CharacterAfter, goldCost, ChosenScroll);
    }
}

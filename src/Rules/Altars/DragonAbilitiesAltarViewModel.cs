using Game.Characters;
using Game.Missions;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Infrastructure.Localization;

namespace Game.Altars;

/// The altar at which a dragon tooth, or another copy of the dragon, upgrades an ability.
public sealed class DragonAbilitiesAltarViewModel(AltarDependencies services) : AbilitiesAltarViewModel(services)
{
    protected override string AnalyticsGameSource => "DragonUpgradeSkills";
    protected override string SpendGoldDescription => AnalyticsGameSource;
    protected override string NotEnoughText => "Altars.Dragons.DeadEndNotEnoughSkillItems".Translate();

    /// The signal that triggers offers for dragon teeth, the items for upgrading dragons' abilities. Null unless an ability of the selected dragon could be
    /// upgraded and the player has no suitable tooth.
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

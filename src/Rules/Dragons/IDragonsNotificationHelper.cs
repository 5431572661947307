using Game.Characters;

namespace Game.Dragons;

/// For badges: whether something can be done with a dragon right now.
public interface IDragonsNotificationHelper
{
    bool CanPurchaseAnyDragon();
    bool CanRankUpDragon(int baseId);
    bool CanPurchaseDragon(int baseId);
    bool CanLevelUpDragon(ICharacter dragon);
    bool CanUpgradeAbilityForDragon(ICharacter dragon);
}

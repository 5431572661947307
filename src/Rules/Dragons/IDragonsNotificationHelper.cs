using Game.Characters;

namespace Game.Dragons;

/// Determines whether a badge is shown because the player can buy or upgrade a dragon.
public interface IDragonsNotificationHelper
{
    bool CanPurchaseAnyDragon();
    bool CanRankUpDragon(int baseId);
    bool CanPurchaseDragon(int baseId);
    bool CanLevelUpDragon(ICharacter dragon);
    bool CanUpgradeAbilityForDragon(ICharacter dragon);
}

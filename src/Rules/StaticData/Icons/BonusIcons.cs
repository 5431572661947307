/*
 * Names the icons for global bonuses and the premium pass.
 */
namespace Game.StaticData.Icons;

public static class BonusIcons
{
    public const string GlobalGoldAndXpBonusIcon = "bonus", GlobalDragonFoodBonusIcon = "meat", LiveEventPremiumPassIcon = "crown";
}

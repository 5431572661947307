/*
 * Selects an offer's bubble icon. Saved as a number, so the order matters.
 */
namespace Game.Offers;

public enum OfferBubbleIconType
{
    Default,
    KingAndValorBrews,
    SupremeValorKingBrews,
    SupremeAndValorBrews,
    CoolChest,
    FestiveSack,
    Present,
    TwoPresents,
    TryCharacterHeadImage,
    PlayerLevelUp,
    CastleLevelUp,
}

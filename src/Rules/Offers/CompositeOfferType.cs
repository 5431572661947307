/*
 * A CompositeOfferDto without a type gets the first value, SideBySideUnlimited, so the order
 * matters.
 */
namespace Game.Offers;

public enum CompositeOfferType
{
    SideBySideUnlimited,
    SideBySideBuyOne,
    SideBySideBuyOneOrAll,
    SideBySideBuyChain,
    StringOffer,
    StackedUnlimited,
    StackedBuyOne,
    StackedBuyChain,
    GridBuyAny,
    GridBuyChain,
}

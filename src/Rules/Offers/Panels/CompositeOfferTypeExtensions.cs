/*
 * Splits a composite offer's type into two separate answers, where its parts lie and which of them
 * can be bought, so that CompositeOfferViewModel can switch on these instead of on the type.
 */
namespace Game.Offers.Panels;

/// How the parts of a composite offer, several packs in one panel, are arranged.
public enum CompositeOfferLayoutKind { Row, Column, Grid, Pages }

/// <summary>
/// After one purchase, One and OneOrAll leave nothing else to buy, while Chain unlocks the next
/// part.
/// </summary>
public enum CompositeOfferPurchaseKind { Any, One, OneOrAll, Chain }

/// The separator between two parts of a composite offer.
public enum CompositeOfferSeparatorKind { None, Or, Arrow }

public static class CompositeOfferTypeExtensions
{
    extension(CompositeOfferType type)
    {
        // A type that isn't listed lands in Row, such as SideBySideBuyOne.
        public CompositeOfferLayoutKind Arrangement => type switch
        {
            CompositeOfferType.StringOffer => CompositeOfferLayoutKind.Pages,
            CompositeOfferType.StackedUnlimited or CompositeOfferType.StackedBuyOne or CompositeOfferType.StackedBuyChain => CompositeOfferLayoutKind.Column,
            CompositeOfferType.GridBuyAny or CompositeOfferType.GridBuyChain => CompositeOfferLayoutKind.Grid,
            _ => CompositeOfferLayoutKind.Row,
        };

        // Unlisted types count as Any: GridBuyAny gives Grid and Any, GridBuyChain gives Grid and
        // Chain.
        public CompositeOfferPurchaseKind Rule => type switch
        {
            CompositeOfferType.SideBySideBuyOne or CompositeOfferType.StackedBuyOne => CompositeOfferPurchaseKind.One,
            CompositeOfferType.SideBySideBuyOneOrAll => CompositeOfferPurchaseKind.OneOrAll,
            CompositeOfferType.SideBySideBuyChain or CompositeOfferType.StackedBuyChain or CompositeOfferType.GridBuyChain or CompositeOfferType.StringOffer =>
                CompositeOfferPurchaseKind.Chain,
            _ => CompositeOfferPurchaseKind.Any,
        };
    }
}

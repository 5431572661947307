namespace Game.Offers.Panels;

/// How the parts of a composite offer, several packs in one panel, are arranged.
public enum CompositeOfferLayout { Row, Column, Grid, Pages }

public enum CompositeOfferPurchaseRule { Any, One, OneOrAll, Chain }

/// The separator between two parts of a composite offer.
public enum CompositeOfferSeparatorKind { None, Or, Arrow }

public static class CompositeOfferTypeExtensions
{
    extension(CompositeOfferType type)
    {
        public CompositeOfferLayout Arrangement => type switch
        {
            CompositeOfferType.StringOffer => CompositeOfferLayout.Pages,
            CompositeOfferType.StackedUnlimited or CompositeOfferType.StackedBuyOne or CompositeOfferType.StackedBuyChain => CompositeOfferLayout.Column,
            CompositeOfferType.GridBuyAny or CompositeOfferType.GridBuyChain => CompositeOfferLayout.Grid,
            _ => CompositeOfferLayout.Row,
        };

        public CompositeOfferPurchaseRule Rule => type switch
        {
            CompositeOfferType.SideBySideBuyOne or CompositeOfferType.StackedBuyOne => CompositeOfferPurchaseRule.One,
            CompositeOfferType.SideBySideBuyOneOrAll => CompositeOfferPurchaseRule.OneOrAll,
            CompositeOfferType.SideBySideBuyChain or CompositeOfferType.StackedBuyChain or CompositeOfferType.GridBuyChain or CompositeOfferType.StringOffer =>
                CompositeOfferPurchaseRule.Chain,
            _ => CompositeOfferPurchaseRule.Any,
        };
    }
}

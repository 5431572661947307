namespace Game.Offers.Panels;

/// How the parts of a panel lie, and which of them can be had. Each type is a pair of these.
public enum CompositeArrangement { Row, Column, Grid, Pages }

public enum CompositeRule { Any, One, OneOrAll, Chain }

/// What stands between a part and the one before it.
public enum CompositeJoint { None, Or, Arrow }

public static class CompositeOfferTypes
{
    extension(CompositeOfferType type)
    {
        public CompositeArrangement Arrangement => type switch
        {
            CompositeOfferType.StringOffer => CompositeArrangement.Pages,
            CompositeOfferType.StackedUnlimited or CompositeOfferType.StackedBuyOne or CompositeOfferType.StackedBuyChain => CompositeArrangement.Column,
            CompositeOfferType.GridBuyAny or CompositeOfferType.GridBuyChain => CompositeArrangement.Grid,
            _ => CompositeArrangement.Row,
        };

        public CompositeRule Rule => type switch
        {
            CompositeOfferType.SideBySideBuyOne or CompositeOfferType.StackedBuyOne => CompositeRule.One,
            CompositeOfferType.SideBySideBuyOneOrAll => CompositeRule.OneOrAll,
            CompositeOfferType.SideBySideBuyChain or CompositeOfferType.StackedBuyChain or CompositeOfferType.GridBuyChain or CompositeOfferType.StringOffer =>
                CompositeRule.Chain,
            _ => CompositeRule.Any,
        };
    }
}

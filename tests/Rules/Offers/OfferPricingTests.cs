/*
 * Checks what OfferPricingUtils reads from an offer id alone: the tier from the number that ends
 * it, and a bonus text. A bare number such as "7" yields neither tier nor bonus.
 */
using Game.Offers;
using Xunit;

namespace Tests.Offers;

public class OfferPricingTests
{
    [Theory]
    [InlineData("server.bundle.20", 20, "200")]
    [InlineData("subs12", 12, "150")]
    [InlineData("client.starter.1", 1, "50")]
    [InlineData("server.bundle.10-x", null, "100")]              // the part after the dash only doesn't count for the bonus
    [InlineData("server.bundle.dear", null, "")]
    [InlineData("7", null, "")]
    [InlineData("", null, "")]
    public void An_id_tells_the_price_and_the_bonus(string id, int? tier, string bonus) =>
        Assert.Equal((tier, bonus), (OfferPricingUtils.GetOfferTier(id), OfferPricingUtils.CalculateBonusDiamondsAmount(id)));
}

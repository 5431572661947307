/*
 * Pairs the shop's featured offer with its list of sections.
 */
namespace Game.Shop;

public sealed record ShopPayload(FeaturedOffer Featured, IReadOnlyList<ShopSection> Sections);

/*
 * Carries the server's answer about offers to BackendOfferService, which skips ids it already
 * knows, converts single offers to OfferData and builds panels from composite ones. A composite
 * offer contains its parts as complete offers of the same format.
 */
using Game.Rewards.Personalized;

namespace Game.Offers;

/// The server's offers for a player.
public sealed record AllBackendOffersDto
{
    /// <summary>
    /// If this is null, BackendOfferService ignores compositeOffers too; an empty list doesn't have
    /// that effect.
    /// </summary>
    public IReadOnlyList<BackendOfferDTO>? offers { get; init; }
    public IReadOnlyList<CompositeOfferDto>? compositeOffers { get; init; }
    /// <summary>
    /// Null or empty leaves the player's current segment unchanged.
    /// </summary>
    public string? userCoreSegment { get; init; }
}

public sealed record BackendOfferDTO
{
    /// <summary>
    /// Shares one set of known ids with composite offers in BackendOfferService, so an id used by
    /// both would make the later one be ignored.
    /// </summary>
    public required string id { get; init; }
    public required string bundleId { get; init; }
    public string analyticsId { get; init; } = "";
    public string? groupName { get; init; }
    public string? displayName { get; init; }
    public string? subtitle { get; init; }
    public string? ribbon { get; init; }
    public string? description { get; init; }
    public int tier { get; init; }
    public IReadOnlyList<UnadjustedPlayerRewardDTO> rewards { get; init; } = [];
    public PackBuilderDataDTO? packBuilderData { get; init; }
    public long startTime { get; init; }
    public long endTime { get; init; }
    public int maxPurchaseAmount { get; init; }
    public int purchasedAmount { get; init; }
    public OfferLayoutDto? layout { get; init; }
    public bool isPromoted { get; init; }
    public int sort { get; init; }
}

/// Several offers that are shown together in one panel, in the server's format.
public sealed record CompositeOfferDto
{
    public required string id { get; init; }
    public string analyticsId { get; init; } = "";
    public string? title { get; init; }
    public string? subtitle { get; init; }
    public string? description { get; init; }
    public CompositeOfferType type { get; init; }
    public long startTime { get; init; }
    public long endTime { get; init; }
    /// <summary>
    /// The ids of these parts aren't checked against the known ones; only the composite's own id
    /// is.
    /// </summary>
    public IReadOnlyList<BackendOfferDTO> offers { get; init; } = [];
    public CompositeOfferLayoutDto? layout { get; init; }
    public bool isPromoted { get; init; }
    public int sort { get; init; }
}

public sealed record CompositeOfferLayoutDto(string? background, OfferBubbleIconType bubbleIconId = OfferBubbleIconType.Default);

namespace Game.Campaign;

/// An episode, the stars of its stages that are won, and who stands before the next one.
public sealed record CampaignPayload(Episode Episode, IReadOnlyList<int> Stars, string Hero);

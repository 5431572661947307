using Game.Characters;

namespace Game.Explore;

/// The land to explore, and the party.
public sealed record ExploreInfo(ExploreZoneData exploreZoneData, IReadOnlyList<ICharacter> partyCharacters);

using Game.Characters;

namespace Game.Explore;

/// One visit: where, and who comes along.
public sealed record ExploreInfo(ExploreZoneData exploreZoneData, IReadOnlyList<ICharacter> partyCharacters);

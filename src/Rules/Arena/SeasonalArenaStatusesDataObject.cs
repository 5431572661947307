using Game.Characters.Statuses;
using Infrastructure.Content;

namespace Game.Arena;

/// What the favourites of a season get in both arenas. Without a status, its rule is off.
[Table("arena/seasonal-statuses.json")]
public sealed class SeasonalArenaStatusesDataObject
{
    public CharacterStatusBaseData? heroFactionStatus { get; init; }
    public CharacterStatusBaseData? dragonFactionStatus { get; init; }
    public CharacterStatusBaseData? specificHeroesStatus { get; init; }
    public CharacterStatusBaseData? specificDragonsStatus { get; init; }
}

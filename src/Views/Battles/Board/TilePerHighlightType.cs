/*
 * Turns each board highlight type into the data that its tile is drawn with. Make runs once for
 * every declared enum value when the class is initialised, and the results stay in one array that
 * GetData and All only read. Several types may share an appearance, and types without one have a
 * null entry. An undefined value makes GetData throw instead of returning null.
 */
using Game.Art.Board;
using Game.Battles.Map;
using static Game.Art.Board.TileHighlightStrength;
using static Game.Battles.Map.BattleTileHighlightType;

namespace Game.Battles.Board;

/// The appearance of each tile highlight.
public static class TilePerHighlightType
{
    /// <summary>
    /// Filled in the ascending order of Enum.GetValues, but read in GetData with the enum's number
    /// as index. This only fits while the values run from 0 without gaps or duplicates: with 0, 1
    /// and 3, the entry for 3 would sit at index 2.
    /// </summary>
    static readonly TileHighlight?[] marks = [.. Enum.GetValues<BattleTileHighlightType>().Select(Make)];

    /// <summary>
    /// OfType skips the null entries. Equal appearances aren't merged, so Attack with AtOnce comes
    /// up for InstantHarmfulAbility and again for ActionHighlightNegative.
    /// </summary>
    public static IEnumerable<TileHighlight> All => marks.OfType<TileHighlight>();

    /// How a tile with this highlight is drawn. Null for None.
    public static TileHighlight? GetData(BattleTileHighlightType enumValue) => Enum.IsDefined(enumValue)
        ? marks[(int)enumValue]
        : throw new ArgumentOutOfRangeException(nameof(enumValue), enumValue, null);

    /// <summary>
    /// A type without its own arm ends in the last one and gets null, just like None, without an
    /// error.
    /// </summary>
    static TileHighlight? Make(BattleTileHighlightType type) => type switch
    {
        ActingCharacterSelected => new(TileHighlightKind.Acting, Chosen),
        PossibleHarmfulAbility => new(TileHighlightKind.Attack, Possible),
        InstantHarmfulAbility or ActionHighlightNegative => new(TileHighlightKind.Attack, AtOnce),
        ConfirmHarmfulAbility => new(TileHighlightKind.Attack, Chosen),
        PossibleSupportAbility or ActionHighlightPositive => new(TileHighlightKind.Support, Possible),
        InstantSupportAbility or ActionHighlightHeal => new(TileHighlightKind.Support, AtOnce),
        ConfirmSupportAbility or ActingCharacterSelectedSupport => new(TileHighlightKind.Support, Chosen),
        PossibleSpawnAbility => new(TileHighlightKind.Summon, Possible),
        InstantSpawnAbility => new(TileHighlightKind.Summon, AtOnce),
        ConfirmSpawnAbility => new(TileHighlightKind.Summon, Chosen),
        PossibleMovement => new(TileHighlightKind.Move, AtOnce),
        ConfirmMovement => new(TileHighlightKind.Move, Chosen),
        Fly => new(TileHighlightKind.Move, AtOnce, Sign: "up"),
        Teleport => new(TileHighlightKind.Move, AtOnce, Sign: "portal"),
        InfoSelected => new(TileHighlightKind.Info, Chosen),
        SelectActingCharacter => new(TileHighlightKind.Acting, AtOnce),
        SwitchActingCharacter => new(TileHighlightKind.Acting, Faint),
        ActiveCharacterNoActions => new(TileHighlightKind.Spent, AtOnce),
        DangerZone => new(TileHighlightKind.Danger, Possible),
        NotInSight => new(TileHighlightKind.Unseen, Possible),
        _ => null,
    };
}

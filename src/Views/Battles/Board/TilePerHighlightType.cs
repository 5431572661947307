using Game.Art.Board;
using Game.Battles.Map;
using static Game.Art.Board.MarkStrength;
using static Game.Battles.Map.BattleTileHighlightType;

namespace Game.Battles.Board;

/// How each highlight looks.
public static class TilePerHighlightType
{
    static readonly TileMark?[] marks = [.. Enum.GetValues<BattleTileHighlightType>().Select(Make)];

    public static IEnumerable<TileMark> All => marks.OfType<TileMark>();

    /// Null for None.
    public static TileMark? GetData(BattleTileHighlightType enumValue) => Enum.IsDefined(enumValue)
        ? marks[(int)enumValue]
        : throw new ArgumentOutOfRangeException(nameof(enumValue), enumValue, null);

    static TileMark? Make(BattleTileHighlightType type) => type switch
    {
        ActingCharacterSelected => new(TileUse.Acting, Chosen),
        PossibleHarmfulAbility => new(TileUse.Attack, Possible),
        InstantHarmfulAbility or ActionHighlightNegative => new(TileUse.Attack, AtOnce),
        ConfirmHarmfulAbility => new(TileUse.Attack, Chosen),
        PossibleSupportAbility or ActionHighlightPositive => new(TileUse.Support, Possible),
        InstantSupportAbility or ActionHighlightHeal => new(TileUse.Support, AtOnce),
        ConfirmSupportAbility or ActingCharacterSelectedSupport => new(TileUse.Support, Chosen),
        PossibleSpawnAbility => new(TileUse.Summon, Possible),
        InstantSpawnAbility => new(TileUse.Summon, AtOnce),
        ConfirmSpawnAbility => new(TileUse.Summon, Chosen),
        PossibleMovement => new(TileUse.Move, AtOnce),
        ConfirmMovement => new(TileUse.Move, Chosen),
        Fly => new(TileUse.Move, AtOnce, Sign: "up"),
        Teleport => new(TileUse.Move, AtOnce, Sign: "portal"),
        InfoSelected => new(TileUse.Info, Chosen),
        SelectActingCharacter => new(TileUse.Acting, AtOnce),
        SwitchActingCharacter => new(TileUse.Acting, Faint),
        ActiveCharacterNoActions => new(TileUse.Spent, AtOnce),
        DangerZone => new(TileUse.Danger, Possible),
        NotInSight => new(TileUse.Unseen, Possible),
        _ => null,
    };
}

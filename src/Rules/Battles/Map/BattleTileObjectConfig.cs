/*
 * Holds the effects of an object on a tile and builds its translated texts from the name of its
 * type, so renaming an enum member also changes the text keys.
 */
using Game.Characters.Statuses;
using Game.Wording;
using Infrastructure.Content;
using Infrastructure.Localization;

namespace Game.Battles.Map;

public enum BattleTileObjectType { Ascender, Bridge, Mud, Portal, Spikes, TallGrass }

[Rows("battles/tile-objects")]
public sealed class BattleTileObjectConfig
{
    public BattleTileObjectType tileObjectType { get; init; }

    /// The status that characters on this tile have.
    public CharacterStatusBaseData? statusToApply { get; init; }

    /// True if walking onto this tile ends the move.
    public bool doesStopMovement { get; init; }

    /// <summary>
    /// Spikes use the key "Battle.Tile.SpikesTitle", but tall grass has no suffix:
    /// "Battle.Tile.TallGrass".
    /// </summary>
    public string Title => $"Battle.Tile.{tileObjectType}{(tileObjectType == BattleTileObjectType.TallGrass ? "" : "Title")}".Translate();
    /// <summary>
    /// Without a status, the placeholder is filled with an empty text.
    /// </summary>
    public string TileInfoDescriptionParsed => $"Battle.Tile.{tileObjectType}Desc".Translate(
        ("statusToSet", statusToApply == null ? "" : GameConsts.AbilityDesc.GetStatusDescription(statusToApply, addType: false, showInlineSprites: false)));
}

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

    /// The status of whoever stands on the tile.
    public CharacterStatusBaseData? statusToApply { get; init; }

    /// True if a walker who enters the tile has to stop there.
    public bool doesStopMovement { get; init; }

    public string Title => $"Battle.Tile.{tileObjectType}{(tileObjectType == BattleTileObjectType.TallGrass ? "" : "Title")}".Translate();
    public string TileInfoDescriptionParsed => $"Battle.Tile.{tileObjectType}Desc".Translate(
        ("statusToSet", statusToApply == null ? "" : GameConsts.AbilityDesc.GetStatusDescription(statusToApply, addType: false, showInlineSprites: false)));
}

using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Battles.Map;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.StaticData.Colors;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Game.Wording.GameConsts.InfoTooltips;

namespace Game.Battles.Hud.Info;

/// The panel for a tile and its effects on characters on it or behind it.
public sealed class BattleTileInfoPanel : Component
{
    [Inject] readonly IInfoTooltipManager tooltipManager = null!;
    [Inject] readonly IMutableTooltipContextProvider tooltipContext = null!;
    [Inject] readonly IColorsLibrary colors = null!;
    (string Title, string Description) effect;

    public required Label title { get; init; }
    public required Label description { get; init; }
    public required Button additionalEffectButton { get; init; }
    public required SpriteGraphic additionalEffectIndicator { get; init; }

    /// Describes a tile of the battle's board: what stands on it, and whether it is elevated or blocks the sight. isPortal is true if enemies come out of a
    /// portal there.
    public void Init(BattleMapTileData infoTile, bool isPortal)
    {
        Object.SetActive(true);
        var (config, isHigh) = (infoTile.TileConfig, infoTile.Elevation >= 1);
        additionalEffectButton.Object.SetActive(isHigh || config.doesBlockSight);
        additionalEffectIndicator.ShowIcon(isHigh ? "up" : "eye");
        effect = isHigh ? (HIGH_GROUND, HIGH_GROUND_DESCRIPTION) : (BLOCK_SIGHT, BLOCK_SIGHT_DESCRIPTION);

        var thing = isPortal ? null : config.tileObjectConfig;
        var kind = config.canBeOccupied && !isPortal ? "Normal" : "Blocked";
        title.Text = thing?.Title ?? $"Battle.Tile.{(isPortal ? "Portal" : kind)}Title".Translate();
        var own = thing?.TileInfoDescriptionParsed ?? $"Battle.Tile.{kind}Desc".Translate();
        description.RichText = TooltipCardBuilder.OnDarkPanel(colors, additionalEffectButton.Object.ActiveSelf ? $"{own}\n{effect.Description}" : own);
        if (thing != null) tooltipContext.SetCurrentTileName(title.Text);
    }

    protected override void OnCreate() => additionalEffectButton.Clicked += () =>
        tooltipManager.ShowTooltipUsingPayload(additionalEffectIndicator.GetInfoTooltipPayload(effect.Title, effect.Description));

    protected override void OnDisable() => tooltipContext.SetCurrentTileName("");
}

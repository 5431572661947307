using Engine;
using Engine.Building;
using Game.Characters;
using Game.Heroes.Displays;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;
using Game.StaticData.Colors;
using Game.StaticData.Icons;
using Game.Wording;
using Infrastructure.Wiring;
using static Game.Characters.CharacterStatType;

namespace Game.Heroes.Panels;

/// The most important stats of a character, such as health and attack. A click explains them.
public sealed class CharacterInfoPanelStats : Component
{
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly IColorsLibrary colors = null!;

    public required (CharacterStatType Type, CharacterInfoPanelStatCell Cell)[] cells { get; init; }

    /// Creates the cells for these stats of a character. Without arguments, shows the most important ones, such as health and attack.
    public static CharacterInfoPanelStats Build(ISceneElement parent, params CharacterStatType[] stats)
    {
        var grid = parent.Grid(columns: 3, spacing: 11).Center(628, 134);
        return grid.Object.Add(new CharacterInfoPanelStats
        {
            cells = [.. from stat in stats is [] ? [MaxHealth, Attack, Defense, Pierce, MovementRange, SkillRange] : stats
                        select (stat, grid.StatCell(CharacterStatsConfig.GetStatSprite(stat)!, GameConsts.InfoTooltips.StatTooltipTitle(stat)))],
        });
    }

    /// Shows the stats. shouldShowHealthAmount shows the current health instead of the maximum, and shouldShowContextDiffIndicator highlights values that the
    /// battle has changed.
    public void Setup(ICharacter character, bool shouldShowHealthAmount = false, bool shouldShowContextDiffIndicator = false)
    {
        foreach (var (stat, cell) in cells)
        {
            var value = character.GetStatValueByType(stat);
            var change = shouldShowContextDiffIndicator ? value - character.GetStatValueByType(stat, StatFilter.PreContext) : 0;
            cell.Init(stat == MaxHealth && shouldShowHealthAmount ? character.CurrHealth : value, stat,
                createTooltipPayload: (type, icon, owner) => tooltips.CreatePayloadForStatOf(character, type, icon, owner),
                customIcon: stat == MovementRange ? new IconPicture(CharacterStatsConfig.GetMovementSprite(character.MovementType)) : null,
                customColor: change == 0 ? null : colors.GetColor(change > 0 ? "battle-class-advantage" : "battle-class-disadvantage").ToSkColor());
        }
    }
}

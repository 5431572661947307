using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;
using Game.Widgets.Badges;

namespace Game.Fusion;

/// A required hero of a fusion. Grey until a hero is selected.
public sealed class AllHeroesFusionCell : Component
{
    public required HeroCell Cell { get; init; }
    public required SpriteGraphic factionImage { get; init; }
    public required SceneObject addedIndicator { get; init; }
    public required PanelNotificationController notification { get; init; }

    public Button Button => Cell.Button;

    public static AllHeroesFusionCell Build(ISceneElement parent, float width)
    {
        var cell = parent.HeroCell(character: null, width).Named();
        return cell.Object.Add(new AllHeroesFusionCell
        {
            Cell = cell,
            factionImage = cell.Icon("valor", width * .56f).Move(y: width * .04f).Hidden(),
            addedIndicator = cell.Paint(new CheckmarkBadge()).BottomRight(width * .36f, width * .36f, x: 4, y: width * .2f).Hidden().Object,
            notification = cell.Badges().Move(y: width * -.37f),                   // the badges are below the level
        });
    }

    /// Shows the requirement, or the hero who was selected for it. `sign` is the icon of the required class or faction.
    public void Init(FusionScreenViewModel fusion, IFusionRequirementConfig requirement, string sign)
    {
        var added = fusion.GetAddedCharacter(requirement);
        Cell.IsAway = added is null;
        Cell.Show(added ?? fusion.GetRequiredCharacter(requirement));
        if (factionImage.Object.SetActiveState(Cell.Character is null))
        {
            Cell.Show(fusion.DisplayLevelFor(requirement), requirement.Rank, requirement.Rank, requirement.Rarity);
            factionImage.ShowIcon(sign);
        }
        addedIndicator.SetActive(added is not null);
        notification.SetExclamationNotification(fusion.ShouldShowNotification(requirement));
    }
}

using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;

namespace Game.Empire.Land;

static class BuildingNamePlateElements
{
    /// The name below a building on the map. Hidden while the HUD covers it.
    public static SpriteGraphic BuildingNamePlate(this ISceneElement signs, string name, Action onClicked, out Label label)
    {
        var plate = signs.Plate(name, out label).Move(y: -30);
        plate.Object.Add(new HudOverlapLabelFader());
        plate.Child("TouchArea").Add(new TouchArea()).Fill(sides: 0, ends: -8).Clickable().Clicked += onClicked;
        return plate;
    }
}

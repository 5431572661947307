using Engine.Building;
using Engine.Drawing;
using Game.Kit;

namespace Game.Artifacts.Picking;

static class SelectionTickExtensions
{
    /// Shows a check mark for all, a grey one for some, and none for no selected items.
    public static void Show(this SpriteGraphic tick, SelectionState state)
    {
        tick.Object.SetActive(state != SelectionState.None);
        tick.ShowIcon("tick");
        tick.Grey(state == SelectionState.Partial);
    }
}

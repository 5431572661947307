using Engine.Building;
using Engine.Drawing;
using Game.Kit;

namespace Game.Artifacts.Picking;

static class SelectionTickExtensions
{
    /// In a field to tick: all, some or none.
    public static void Show(this SpriteGraphic tick, SelectionState state)
    {
        tick.Object.SetActive(state != SelectionState.None);
        tick.ShowIcon("tick");
        tick.Grey(state == SelectionState.Partial);
    }
}

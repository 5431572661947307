using Engine;
using Game.Battles.Board;
using Game.Battles.Hud;

namespace Game.Battles;

/// The visible parts of a battle, where installers find their components.
public sealed class BattleScreenVisuals : Component
{
    public required BattleMapVisuals battleMapVisuals { get; init; }
    public required BattleUI battleUI { get; init; }
}

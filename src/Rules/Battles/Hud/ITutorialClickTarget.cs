using Game.Characters.Abilities;

namespace Game.Battles.Hud;

/// A control of the HUD that a tutorial can point at and click.
public interface ITutorialClickTarget
{
    /// The ability that this button uses. Null for other controls.
    CharacterAbility? Ability => null;

    void SimulatedClick();
}

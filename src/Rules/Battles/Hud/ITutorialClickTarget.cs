using Game.Characters.Abilities;

namespace Game.Battles.Hud;

/// A control of the HUD that a tutorial can point at and click.
public interface ITutorialClickTarget
{
    /// The ability that is selected by clicking this control of the battle's HUD. Null if it isn't an ability's button.
    CharacterAbility? Ability => null;

    void SimulatedClick();
}

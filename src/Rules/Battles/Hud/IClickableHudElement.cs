using Game.Characters.Abilities;

namespace Game.Battles.Hud;

/// Something in the HUD that can be pointed at, and pressed in the player's place.
public interface IClickableHudElement
{
    /// The ability whose button this is, if it is one.
    CharacterAbility? Ability => null;

    void SimulatedClick();
}

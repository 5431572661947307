using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Characters;

namespace Game.Stages.AfterBattle;

/// A card with one way to grow, and the hero who could go it.
public sealed class DefeatImprovementItem : Component
{
    public required DefeatPopup.ImprovementAction action { get; init; }
    public required Button actionButton { get; init; }
    public required Painting templateImage { get; init; }

    public void ShowHero(ICharacter hero) => templateImage.Show(new CardPortrait(hero.CharClass));
}

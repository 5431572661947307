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
    public required SpriteGraphic templateImage { get; init; }

    /// Without anybody who could go it now, it can only be seen.
    public void Show(IReadOnlyList<ICharacter> ready, ICharacter otherwise)
    {
        templateImage.Show(new CardPortrait((ready.Count > 0 ? ready[0] : otherwise).CharClass));
        actionButton.Interactable = ready.Count > 0;
    }
}
